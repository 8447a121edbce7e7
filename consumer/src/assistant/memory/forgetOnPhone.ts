import { share } from '@marevo/device';
import { discardOfflineActionsWhere, forgetCopies, loadOfflineQueue } from '@marevo/ui';
import { getCustomerScope } from '../../api/clientSession';
import { forgetUsedSaved } from '../../discovery/usedSaved';
import { forgetTalks } from '../talk/talks';

/**
 * Removes what this phone keeps of the customer: copies of answers, what was written to the assistant, saved second-hand
 * listings, and an exported file. What can't be removed now doesn't hold up the rest.
 */
export async function forgetOnPhone(): Promise<void> {
  const scope = getCustomerScope() ?? '';
  forgetTalks();
  share.removeFiles();
  await Promise.allSettled([forgetCopies(), forgetWaitingMessages(), forgetUsedSaved(scope)]);
}

async function forgetWaitingMessages(): Promise<void> {
  await loadOfflineQueue();
  await discardOfflineActionsWhere(({ kind }) => kind === 'SEND_CHAT_DRAFT');
}
