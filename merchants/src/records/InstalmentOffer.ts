import type { MoneyString } from './MoneyString';

/** Terms on which goods can be paid bit by bit; they are handed over after the last payment. */
export interface InstalmentOffer {
  groups: InstalmentPreviewGroup[];
}

interface InstalmentPreviewGroup {
  /** What the goods cost. */
  total: MoneyString;
  /** The least first payment. */
  initialMinimum: MoneyString;
  completionDays: number;
}
