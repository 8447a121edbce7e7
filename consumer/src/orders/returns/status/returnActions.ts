import type { ReturnCase } from '../../../records/orders/returnRecords';

/** What the customer can do about a return with one tap. */
export type ReturnAction = 'payout' | 'collectionPin' | 'cancel';

export function isOffered(action: ReturnAction, { state, available_choices: choices }: ReturnCase): boolean {
  if (action === 'payout') return choices?.includes('REFUND') ?? false;
  return state === (action === 'cancel' ? 'RETURN_REQUESTED' : 'AWAITING_SECOND_HANDOVER');
}
