import type { MoneyString } from './MoneyString';

/** On which terms a shop lets its buyers pay bit by bit. */
export interface InstalmentSettings {
  instalment_enabled: boolean;
  /** The first payment, in hundredths of a percent of the price. */
  instalment_initial_bps: number;
  /** How many days the buyer has to pay the rest. */
  instalment_completion_days: number | null;
  instalment_settings_version: number;
}

/** Whether one product is sold for full payment only. */
export interface InstalmentExclusion {
  instalment_excluded: boolean;
  instalment_exclusion_version: number;
}

/** Goods that somebody pays bit by bit. */
export interface MerchantInstalmentAgreement {
  id: string;
  version: number;
  /** An `InstalmentState`, or a newer word. */
  state: string;
  /** The shop has said that it can't supply the goods. */
  stockProblem: boolean;
  /** The first few goods; `itemCount` counts all. */
  items: { quantity: number; name: string }[];
  itemCount: number;
  total: MoneyString;
  paid: MoneyString;
  remaining: MoneyString;
  deadline: string | null;
  activatedAt: string | null;
  /** The first few. A "SELLER_COMMITMENT" is a promise without counted stock. */
  reservations: { quantity: number; name: string; kind: string }[];
  reservationCount: number;
  canManage: boolean;
  /** Set if the business buys the goods. */
  purchaseOrderId: string | null;
  /** Set if the business sells the goods. */
  orderId: string | null;
}

export interface InstalmentAgreementsPage {
  agreements: MerchantInstalmentAgreement[];
  next: string | null;
}
