import type { AssistanceContext } from '@marevo/ui';

/** An open assisted session: what the customer directory hands to the workspace. */
export interface AssistedOverlay {
  context: AssistanceContext;
  /** The customer's name, as shown. */
  name: string;
  /** Names the context's place on the server. */
  tab: string;
  mode: 'consumer' | 'wholesale';
  /** The order that the shop opens at. */
  orderId?: string;
  /** Called if the session ends because its time is over. */
  onTimeOver: () => void;
  /** Called if the server could not be told that the session is over. */
  onNotEnded?: () => void;
}
