/*
 * Lists past chats in four states: in pages, empty, loading and failed. Each sample has an API
 * made from sampleAssistant with one method replaced, and all four report the opened chat to one
 * line at the top. The paged one does its own searching and paging over ENTRIES.
 */
import { type AssistantApi, StaffChatHistory, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';
import { answerSoon, assistantEntry, sampleAssistant } from '../../frame/sampleAssistant';

const LONG = 'The rider stands at the gate of the school behind the market, but nobody is there.';

/**
 * Covers the edge cases of a row: a long preview, a long label, an unread count of three digits
 * and an empty preview.
 */
const ENTRIES = [
  assistantEntry('1', { unread_count: 2, preview: LONG }),
  assistantEntry('2', { label: 'MRV-104197', context_type: 'ORDER', preview: 'It takes up to 3 days.' }),
  assistantEntry('3', { label: LONG, context_type: 'REFUND', unread_count: 140 }),
  assistantEntry('4', { label: LONG, preview: '' }),
];

const PAGED: AssistantApi = {
  ...sampleAssistant(),
  // Filters first and pages afterwards, so the same search must come with the cursor. Without a
  // search, the first call returns chats 1 and 2 with the cursor '2', and the second returns 3 and
  // 4 with null. A search that finds two or fewer gets null at once. The text is lowercased before
  // comparing, so the search has to be in lower case already.
  threadPage: async (search = '', cursor) => {
    const found = ENTRIES.filter(({ label, preview }) => `${label} ${preview}`.toLowerCase().includes(search));
    const [entries, next_cursor] = cursor ? [found.slice(2), null] : [found.slice(0, 2), found[2] ? '2' : null];
    return answerSoon({ entries, next_cursor });
  },
};
const EMPTY: AssistantApi = { ...sampleAssistant(), threads: async () => [] };
/**
 * Never settles, which keeps the list in its loading state.
 */
const LOADING: AssistantApi = { ...sampleAssistant(), threads: () => new Promise(() => undefined) };
const FAILED: AssistantApi = {
  ...sampleAssistant(),
  // Fails after answerSoon and not at once, so the loading state comes before the error.
  threads: async () => {
    await answerSoon(undefined);
    throw new Error('The assistant is being updated.');
  },
};

export function Page() {
  const [opened, setOpened] = useState('');
  return (
    <>
      {opened !== '' && <ThemedText variant="label">Opened: {opened}</ThemedText>}
      {[
        { name: 'In pages', api: PAGED },
        { name: 'None', api: EMPTY },
        { name: 'Loading', api: LOADING },
        { name: 'Failed', api: FAILED },
      ].map(({ name, api }) => (
        <Sample key={name} name={name}>
          <StaffChatHistory api={api} onOpen={({ label }) => setOpened(label)} />
        </Sample>
      ))}
    </>
  );
}
