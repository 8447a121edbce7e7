import { typedCount } from '@marevo/ui';
import type { ReturnPreview } from '../../records/orders/returnRecords';

const AMOUNT = /^\d+(?:\.\d+)?$/;

const MIN_DETAILS = 3;
const MAX_REASON = 1000;

/** The typed number of pieces to return, if it is possible; a single piece needs no typing. */
export function returnQuantity(typed: string, bought: number): number | null {
  if (!Number.isSafeInteger(bought) || bought < 1) return null;
  if (bought === 1) return 1;
  const quantity = Number(typedCount(typed));
  return quantity >= 1 && quantity <= bought ? quantity : null;
}

/** The text of a return's reason: the details if they say something, otherwise the reason's own label. */
export function returnReason(code: string, label: string | undefined, details: string): string | null {
  const text = details.trim();
  const isDetailed = text.length >= MIN_DETAILS;
  if (!code || !label || (code === 'OTHER' && !isDetailed)) return null;
  return (isDetailed ? text : label).slice(0, MAX_REASON);
}

/** The return fee that the customer has seen and accepts, as the server wrote it. */
export function reviewedReturnFee(preview?: ReturnPreview | null): string | null {
  if (preview?.can_request !== true) return null;
  const fee = preview.decision?.cost?.customer_part;
  return isAmount(fee) && isAmount(preview.refund?.estimated_refund) ? fee : null;
}

const isAmount = (text: unknown): text is string =>
  typeof text === 'string' && AMOUNT.test(text) && Number.isFinite(Number(text));
