export interface PoReceivingCardProps {
  orderId: string;
}

/** Counts what arrived, line by line. */
export const PoReceivingCard = (_: PoReceivingCardProps) => null;
