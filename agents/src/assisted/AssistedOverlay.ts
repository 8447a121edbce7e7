import type { AssistanceContext } from '@marevo/ui';

/** An open assisted session: what the customer directory hands to the workspace. */
export interface AssistedOverlay {
  context: AssistanceContext;
  /** The customer's name, as shown. */
  name: string;
  /** Addresses the context on the server. */
  tab: string;
  mode: 'consumer' | 'wholesale';
  /** The order that the shop opens at. */
  orderId?: string;
  /** The session ended because its time was over. */
  onTimeOver: () => void;
}
