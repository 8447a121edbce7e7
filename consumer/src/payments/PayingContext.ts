import type { QueryClient } from '@tanstack/react-query';
import { createContext, type ReactNode } from 'react';

interface Paying {
  /** What speaks against paying, above the ways to pay. */
  doubt?: ReactNode;
  /** How the buttons that pay look: "secondary" where the doubt advises against it, since people go by colour. */
  variant?: 'primary' | 'secondary';
  /** The order can't be paid yet. `doubt` says why. */
  isHeld?: boolean;
  /** Tells right before a payment whether its order was cancelled on another phone meanwhile. */
  isCancelledElsewhere: (queries: QueryClient, orderId: string) => Promise<boolean>;
}

/** What an order tells the parts that pay it, which know nothing else of the order. */
export const PayingContext = createContext<Paying>({ isCancelledElsewhere: async () => false });
