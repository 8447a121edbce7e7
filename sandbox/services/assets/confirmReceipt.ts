import type { AssetDeal } from '../../records/assetDeal';
import { Refusal } from '../../server/Refusal';
import { changeDeal, RECEIPT } from './deals';
import { canConfirmReceipt } from './dealView';

/** The buyer says that all was handed over; Marevo then looks at the sale once more. */
export function confirmReceipt(deal: AssetDeal): void {
  if (!canConfirmReceipt(deal)) throw new Refusal(409, 'The checks of this sale are not complete.');
  for (const step of deal.steps) if (step.code === RECEIPT) step.state = 'ACCEPTED';
  changeDeal(deal, { settlementState: 'AWAITING_REVIEW' });
}
