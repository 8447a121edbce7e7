import type { PayoutSummary } from './PayoutSummary';

/** The calls for one wallet, given by whoever shows its money. */
export interface PayoutApi {
  /**
   * Names whose money this is, such as the workspace and the path. A withdrawal without a known outcome is remembered
   * under it, so two people or businesses must never share a name.
   */
  wallet: string;
  /** The owner of the accounts that it pays to, where they are changed here: no money leaves while one is being saved. */
  accountsOf?: string;
  /** Who adds a number for receiving money, where whoever reads this can't. */
  noAccount?: string;
  get: () => Promise<PayoutSummary>;
  /** The same key always means the same withdrawal, however often it is sent. */
  request: (amount: string, idempotencyKey: string) => Promise<PayoutSummary>;
  setPolicy?: (option: string) => Promise<PayoutSummary>;
}
