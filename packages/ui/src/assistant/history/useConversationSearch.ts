import { useEffect, useState } from 'react';
import type { AssistantApi, AssistantThreadEntry } from '../../chat/assistantApi';
import { useOneAction } from '../../writes/useOneAction';

const PAUSE_MS = 250;

/** An object, so that each search is a new one, even with the words of the one before. */
interface Search {
  words: string;
}

interface Found {
  search?: Search;
  entries: AssistantThreadEntry[];
  cursor: string | null;
  error?: unknown;
}

/** Past conversations: a page at a time, and searched once the typing pauses. */
export function useConversationSearch(api: AssistantApi) {
  const [search, setSearch] = useState<Search>({ words: '' });
  const [found, setFound] = useState<Found>({ entries: [], cursor: null });
  const more = useOneAction();
  const isCurrent = found.search === search;

  useEffect(() => {
    let wanted = true;
    const read = async () => {
      const result = await readPage(api, search.words).catch((error: unknown) => ({
        entries: [],
        cursor: null,
        error,
      }));
      if (wanted) setFound({ search, ...result });
    };
    const timer = setTimeout(() => void read(), search.words ? PAUSE_MS : 0);
    return () => {
      wanted = false;
      clearTimeout(timer);
    };
  }, [api, search]);

  const readMore = () =>
    more.run('read', async () => {
      if (!isCurrent || !found.cursor) return;
      const result = await readPage(api, search.words, found.cursor).catch((error: unknown) => ({ error }));
      setFound((now) => {
        if (now.search !== search) return now;
        if ('error' in result) return { ...now, ...result };
        return { search, ...result, entries: merged(now.entries, result.entries) };
      });
    });

  return {
    words: search.words,
    setWords: (words: string) => setSearch({ words }),
    tryAgain: () => setSearch({ words: search.words }),
    loading: !isCurrent,
    entries: isCurrent ? found.entries : [],
    hasMore: isCurrent && found.cursor !== null,
    readMore,
    readingMore: more.busy,
    /** Why the last search failed. Stays until one succeeds. */
    error: found.error,
  };
}

async function readPage(api: AssistantApi, words: string, cursor?: string) {
  if (!api.threadPage) return { entries: await api.threads(words || undefined), cursor: null };
  const { entries, next_cursor } = await api.threadPage(words || undefined, cursor);
  return { entries, cursor: next_cursor ?? null };
}

/** A conversation that comes again keeps its place and takes its newer values. */
function merged(held: AssistantThreadEntry[], added: AssistantThreadEntry[]): AssistantThreadEntry[] {
  return [...new Map([...held, ...added].map((entry) => [entry.conversation_id, entry])).values()];
}
