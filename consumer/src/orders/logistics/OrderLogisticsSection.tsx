interface OrderLogisticsSectionProps {
  orderId: string;
}

/** News of an order's delivery that need an answer. */
export const OrderLogisticsSection = (_: OrderLogisticsSectionProps) => null;
