interface OrderPackagesSectionProps {
  orderId: string;
}

/** The parcels of an order. */
export const OrderPackagesSection = (_: OrderPackagesSectionProps) => null;
