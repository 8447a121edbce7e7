import { useState } from 'react';
import { useOneAction } from '../../../writes/useOneAction';
import type { HumanChatApi } from '../../humanChatApi';
import { withOlderPage, withoutOlder } from './threadHistory';
import type { ShownHistory } from './useThread';

interface OlderMessages {
  api: HumanChatApi;
  threadId: string;
  history: ShownHistory;
  /** Called if the history has changed while the page was read. */
  onOutdated: () => unknown;
}

/** Reads back through the thread, a page at a time. */
export function useOlderMessages({ api, threadId, history, onOutdated }: OlderMessages) {
  const { busy, run } = useOneAction();
  const [failed, setFailed] = useState(false);

  async function readPage() {
    const asked = history.get();
    if (!asked?.olderCursor) return;
    setFailed(false);
    const page = await api.thread(threadId, { before: asked.olderCursor }).catch(() => setFailed(true));
    const now = history.get();
    if (!page || !now) return;
    const next = withOlderPage(now, page, asked);
    history.set(next ?? withoutOlder(now));
    if (!next) void onOutdated();
  }
  return { loading: busy, failed, load: () => void run('older', readPage) };
}
