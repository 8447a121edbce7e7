import { getAssetLead } from '../../api/calls/assetLeads';
import type { AssetLeadMessage, AssetLeadThread } from '../../records/assets/AssetLead';

/** A conversation as far as it has been read, without a gap. */
export interface LeadHistory {
  /** The newest answer. */
  thread: AssetLeadThread;
  /** Oldest first. */
  messages: AssetLeadMessage[];
  /** Reads the page before them; null at the beginning. */
  olderCursor: string | null;
}

/**
 * Reads the newest page. When so much is new that it does not reach back to what is held, the pages between are read,
 * too. `getHeld` is asked again at the end: an earlier page may have come in meanwhile.
 */
export async function readLead(leadId: string, getHeld: () => LeadHistory | undefined): Promise<LeadHistory> {
  const thread = await getAssetLead(leadId);
  let messages = thread.messages ?? [];
  let cursor = thread.older_cursor ?? null;
  const known = idsOf(getHeld()?.messages);
  while (known.size > 0 && cursor && !messages.some(({ message_id }) => known.has(message_id))) {
    const page = await getAssetLead(leadId, cursor);
    messages = [...(page.messages ?? []), ...messages];
    cursor = page.older_cursor ?? null;
  }
  const held = getHeld();
  const reachesBack = !!held && held.messages.length > 0;
  return {
    thread,
    messages: merged(held?.messages, messages),
    olderCursor: reachesBack ? held.olderCursor : cursor,
  };
}

/** Adds the page that was read with the history's cursor. */
export const withEarlierPage = (history: LeadHistory, page: AssetLeadThread): LeadHistory => ({
  ...history,
  messages: merged(page.messages, history.messages),
  olderCursor: page.older_cursor ?? null,
});

const idsOf = (messages: AssetLeadMessage[] = []) => new Set(messages.map(({ message_id }) => message_id));

/** Both in the order of time; of a message that stands in both, the newer record. */
function merged(older: AssetLeadMessage[] = [], newer: AssetLeadMessage[] = []): AssetLeadMessage[] {
  const taken = idsOf(newer);
  const all = [...older.filter(({ message_id }) => !taken.has(message_id)), ...newer];
  return all.sort(
    (one, other) => compare(one.created_at, other.created_at) || compare(one.message_id, other.message_id),
  );
}

const compare = (one: string, other: string) => (one === other ? 0 : one < other ? -1 : 1);
