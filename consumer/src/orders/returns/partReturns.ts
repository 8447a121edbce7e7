import type { ReturnCondition, ReturnReason } from '../../api/calls/returns';
import type { ReturnCase } from '../../records/orders/returnRecords';
import { firstMissing, missingInReturn } from './request/missingInReturn';

type Choices<Code = string> = readonly (readonly [code: Code, text: string])[];

// What a customer chooses from after buying vehicle parts, in the order of the buttons.

export const PART_RETURN_REASONS: Choices<ReturnReason> = [
  ['WRONG_ITEM', 'Wrong part received'],
  ['NOT_AS_DESCRIBED', 'Different from the listing'],
  ['DEFECTIVE', 'Part does not work'],
  ['DAMAGED_ON_ARRIVAL', 'Arrived damaged'],
  ['MISSING_PARTS', 'Pieces missing'],
  ['WRONG_SIZE_OR_VARIANT', 'I chose the wrong size or part'],
  ['CHANGED_MIND', 'I changed my mind'],
  ['OTHER', 'Another problem'],
];

export const PART_CONDITIONS: Choices<ReturnCondition> = [
  ['UNOPENED', 'Still sealed'],
  ['OPENED_UNUSED', 'Opened, not fitted or used'],
  ['USED_GOOD', 'Fitted or used, not damaged'],
  ['USED_DAMAGED', 'Used and damaged'],
  ['DAMAGED', 'Arrived damaged'],
  ['INCOMPLETE', 'Pieces missing'],
];

/** The text itself is sent. */
export const PART_ORDER_PROBLEMS = [
  'Wrong part received',
  'Part is damaged',
  'Part does not work',
  'Pieces missing',
  'I did not receive my part',
  'Problem with payment',
] as const;

/** The chosen text with the typed details; empty while the choice is not complete. */
export function selectedReason(choices: Choices, chosen: string, details: string): string {
  const text = choices.find(([code]) => code === chosen)?.[1];
  const added = details.trim();
  if (!text || (chosen === 'OTHER' && added.length < 3)) return '';
  return added ? `${text}: ${added}` : text;
}

/** Where the refund stands. Only a confirmed payout is called paid. */
export function returnMoneyLabel(returned: Pick<ReturnCase, 'refund_payout_status' | 'money_state' | 'state'>): string {
  const { refund_payout_status: payout, money_state: money, state } = returned;
  if (payout === 'PAID') return 'Refund paid';
  if (payout === 'FAILED') return 'Refund payment needs attention — contact Marevo';
  if (payout || money === 'REFUNDED' || money === 'REFUND_IN_PROGRESS' || state === 'REFUND_COMPLETED') {
    return 'Refund being processed — payment not yet confirmed';
  }
  if (money === 'REFUNDABLE') return 'Refund approved — waiting for payment';
  if (state === 'HANDOVER_EXPIRED' || state === 'RETURN_CANCELLED') return 'No refund for this closed request';
  return 'Refund not yet approved';
}

interface PartReturn {
  reason: string;
  condition: string;
  packaging: string;
  /** The chosen return point. */
  destination: string;
  /** The preview belongs to what is chosen now. */
  fresh: boolean;
  canRequest: boolean;
  feeKnown: boolean;
  pending: boolean;
}

/** @public */
export const canSendPartReturn = ({ fresh, canRequest, feeKnown, pending, ...answers }: PartReturn): boolean =>
  !firstMissing(missingInReturn({ quantity: 1, reasonCode: answers.reason, ...answers })) &&
  fresh &&
  canRequest &&
  feeKnown &&
  !pending;
