interface OrderHelp0157Props {
  orderId: string;
  deliveries: readonly { id: string; label: string }[];
  foodOrder?: boolean;
}

/** Help with the delivery of an order. */
export const OrderHelp0157 = (_: OrderHelp0157Props) => null;
