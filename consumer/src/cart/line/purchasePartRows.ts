import type { PartCompatibility } from '../../records/goods/partCompatibility';
import { type PartRow, partDetail } from '../../texts/partDetail';

/** What a line of a cart or an order says of a vehicle part. */
export type PartPurchase = { compatibility?: PartCompatibility | null } | null;

export const purchasePartRows = (purchase?: PartPurchase): PartRow[] => partDetail(purchase?.compatibility).rows;

/** These rows as texts, such as "Part number: D2118-02". */
export const purchasePartLines = (purchase?: PartPurchase): string[] =>
  purchasePartRows(purchase).map(({ label, value }) => `${label}: ${value}`);
