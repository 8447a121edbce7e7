interface OrderPrivacy0155Props {
  orderId: string;
}

/** Who delivers an order, and what its shops cancelled. */
export const OrderPrivacy0155 = (_: OrderPrivacy0155Props) => null;
