interface OrderStructureCardProps {
  orderId: string;
}

/** How an order is made up, with its taxes and customs notes. */
export const OrderStructureCard = (_: OrderStructureCardProps) => null;
