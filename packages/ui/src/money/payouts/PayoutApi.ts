import type { PayoutSummary } from './PayoutSummary';

/** The calls for one wallet, given by the screen that shows its money. */
export interface PayoutApi {
  /**
   * Names whose money this is, such as the workspace and the path. A withdrawal without a known outcome is remembered
   * under it, so two people or businesses must never share a name.
   */
  wallet: string;
  /**
   * The owner of the accounts that the wallet pays to, if they are changed in this app: no money leaves while one is
   * being saved.
   */
  accountsOf?: string;
  /** Tells who adds a number for receiving money, if the user can't. */
  noAccount?: string;
  get: () => Promise<PayoutSummary>;
  /** The same key always means the same withdrawal, however often it is sent. */
  request: (amount: string, idempotencyKey: string) => Promise<PayoutSummary>;
  setPolicy?: (option: string) => Promise<PayoutSummary>;
}
