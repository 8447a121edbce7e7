interface OrderTrust0154Props {
  orderId: string;
  lines: readonly { order_line_id: string; merchant_name?: string | null }[];
}

/** Refund decisions, warranty, disputes and ratings of an order. */
export const OrderTrust0154 = (_: OrderTrust0154Props) => null;
