export interface ClaimsCardProps {
  side: 'BUYER' | 'SELLER';
  /** Only the problems of this order. */
  orderId?: string;
}

/** The reported problems, and where each stands. */
export const ClaimsCard = (_: ClaimsCardProps) => null;
