/*
 * Reads one page per call, the newest when `before` is undefined, and turns a missing list or
 * cursor into `[]` or `null`.
 */
import { getAssetLead } from '../../api/calls/assetLeads';
import { useMessageHistory } from '../../chats/people/useMessageHistory';

/** A conversation about a listing. */
export const useLead = (leadId: string) =>
  useMessageHistory(['asset-lead-live', leadId], async (before) => {
    const thread = await getAssetLead(leadId, before);
    return { thread, messages: thread.messages ?? [], olderCursor: thread.older_cursor ?? null };
  });
