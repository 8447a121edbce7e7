import type { AssistanceContext } from './AssistanceContext';

/** What the root of an assisted feature set gets; it is made anew for each `context.id`. */
export interface AssistedCommerceProps {
  context: AssistanceContext;
  /** The customer's name, as shown. */
  name: string;
  agentToken: string;
  apiBase: string;
  /** How the agent's own pages name the customer's orders, by id. */
  orderNumbers?: Readonly<Record<string, string>>;
  /** A new order has no number there yet. */
  readOrderNumbers?: () => unknown;
  /** The order that the shop opens at, in place of its Home. */
  orderId?: string;
  onExit: () => void;
}
