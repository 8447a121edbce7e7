interface OrderReturnsSectionProps {
  orderId: string;
  /** Bought from people. */
  personalSale?: boolean;
  /** Shows the returns that there are, and offers no new one. */
  existingOnly?: boolean;
  healthOnly?: boolean;
  /** The items that are vehicle parts. */
  partItemIds?: readonly string[];
}

/** What of an order can go back, and where its returns stand. */
export const OrderReturnsSection = (_: OrderReturnsSectionProps) => null;
