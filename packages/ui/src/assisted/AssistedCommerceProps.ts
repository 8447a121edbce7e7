import type { AssistanceContext } from './AssistanceContext';

/** What the root of an assisted feature set gets; it is made anew for each `context.id`. */
export interface AssistedCommerceProps {
  context: AssistanceContext;
  /** The customer's name, as shown. */
  name: string;
  agentToken: string;
  apiBase: string;
  /** The numbers that the agent's own pages show for the customer's orders, by order id. */
  orderNumbers?: Readonly<Record<string, string>>;
  /** Reads `orderNumbers` again: a new order has no number there yet. */
  readOrderNumbers?: () => unknown;
  /** The order that the shop opens at, in place of its Home. */
  orderId?: string;
  onExit: () => void;
}
