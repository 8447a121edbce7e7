import { readNow } from '@marevo/ui/client';
import { arrivedAnyway } from '@marevo/ui/writes';
import type { QueryClient } from '@tanstack/react-query';
import { deleteMyData } from '../../api/calls/memory';
import { forgetOnPhone } from './forgetOnPhone';
import { memoryQuery } from './memoryQuery';

/** The first parts of the query keys whose answers may show deleted data. */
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
    // An empty memory proves a deletion only if it held something before.
    arrivedAnyway(error, async () => Boolean(had) && (await readNow(queries, memoryQuery)).items.length === 0),
  );
  await forgetOnPhone();
  // Drops the old answers before reading again: if that failed, they would stay on screen.
  void queries.resetQueries({ predicate: ({ queryKey }) => FORGOTTEN.includes(queryKey[0]) });
}
