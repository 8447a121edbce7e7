import { readNow } from '@marevo/ui/client';
import { arrivedAnyway } from '@marevo/ui/writes';
import type { QueryClient } from '@tanstack/react-query';
import { deleteMyData } from '../../api/calls/memory';
import { forgetOnPhone } from './forgetOnPhone';
import { memoryQuery } from './memoryQuery';

/** The first parts of the keys under which something of it may stand on screen. */
const FORGOTTEN: unknown[] = [
  'memory',
  'missions',
  'mission',
  'mission-plan',
  'saved-items',
  'browse-used-saved-device',
  'reminders',
  'preferences',
  'assistant-seen-cards',
  'assistant-thread',
  'assistant-context-thread',
  'assistant-feed',
  'chats',
];

/** Deletes what the customer told and the assistant noticed, on the server, on this phone and on screen. */
export async function deleteData(queries: QueryClient): Promise<void> {
  const had = queries.getQueryData(memoryQuery.queryKey)?.items.length;
  await deleteMyData().catch((error) =>
    // An empty memory proves a deletion only where it held something before.
    arrivedAnyway(error, async () => Boolean(had) && (await readNow(queries, memoryQuery)).items.length === 0),
  );
  await forgetOnPhone();
  // Not merely read again: if that failed, the old answers would stay.
  void queries.resetQueries({ predicate: ({ queryKey }) => FORGOTTEN.includes(queryKey[0]) });
}
