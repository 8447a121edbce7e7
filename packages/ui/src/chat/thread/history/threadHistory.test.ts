import type { HumanChatMessage, HumanChatThread } from '../../humanChatThread';
import { messagesOf, type ThreadHistory, withAnswer, withOlderPage, withoutOlder, withPhoto } from './threadHistory';

const minute = (number: number) => new Date(Date.UTC(2026, 2, 1, 8, number)).toISOString();

const message = (number: number) =>
  ({ message_id: `${number}`, created_at: minute(number), body: '', mine: false }) as HumanChatMessage;

/** An answer of the server, with a message for each of these minutes. */
function page(first: number, last: number, more: Partial<HumanChatThread> = {}) {
  const messages = Array.from({ length: last - first + 1 }, (_, index) => message(first + index));
  const cursor = first > 1 ? `before ${first}` : null;
  return {
    messages,
    has_older: cursor !== null,
    older_cursor: cursor,
    history_after: null,
    ...more,
  } as HumanChatThread;
}

const shown = (history: ThreadHistory) => messagesOf(history).map(({ message_id }) => Number(message_id));
const readBack = (history: ThreadHistory, older: HumanChatThread) => withOlderPage(history, older, history) ?? history;

const start = withAnswer(undefined, page(7, 9));
const back = readBack(start, page(4, 6));

it.each([
  ['the newest page', start, [7, 8, 9], 'before 7'],
  ['with the page before it', back, [4, 5, 6, 7, 8, 9], 'before 4'],
  ['back to the beginning', readBack(back, page(1, 4)), [1, 2, 3, 4, 5, 6, 7, 8, 9], null],
  ['newer messages', withAnswer(start, page(8, 10)), [7, 8, 9, 10], 'before 7'],
  [
    'a message that came while an older page was read',
    withOlderPage(withAnswer(start, page(8, 10)), page(4, 6), start) ?? start,
    [4, 5, 6, 7, 8, 9, 10],
    'before 4',
  ],
  [
    'the first messages of an empty chat',
    withAnswer(withAnswer(undefined, page(1, 0)), page(7, 9)),
    [7, 8, 9],
    'before 7',
  ],
  ['newer messages after reading back', withAnswer(back, page(9, 11)), [4, 5, 6, 7, 8, 9, 10, 11], 'before 4'],
  ['more news than a page holds', withAnswer(back, page(20, 22)), [20, 21, 22], 'before 20'],
  ['a chat that was deleted', withAnswer(back, page(9, 9, { history_after: minute(8) })), [9], 'before 9'],
  ['a fresh start', withoutOlder(back), [7, 8, 9], 'before 7'],
])('%s', (_, history, messages, cursor) => {
  expect(shown(history)).toEqual(messages);
  expect(history.olderCursor).toBe(cursor);
});

it('takes times written in another way for the same, and hides what lies before them', () => {
  const history = withAnswer(undefined, page(7, 9, { history_after: minute(5) }));
  const same = page(4, 6, { history_after: minute(5).replace('.000Z', '+00:00') });
  expect(shown(readBack(history, same))).toEqual([6, 7, 8, 9]);
});

it.each([
  ['the history has started over', withAnswer(start, page(20, 22)), page(4, 6)],
  ['the user now sees another part', start, page(4, 6, { history_after: minute(3) })],
])('drops an older page when %s', (_, now, older) => {
  expect(withOlderPage(now, older, start)).toBeNull();
});

it('renews a photo wherever it stands, unless it was taken down', () => {
  const photos = [
    { photo_id: 'p', url: '/old' },
    { photo_id: 'q', url: '/q' },
  ];
  const down = { photo_id: 'p', taken_down: true };
  const withPhotos = (number: number, list: HumanChatMessage['photos']) => ({ ...message(number), photos: list });
  const history = {
    ...back,
    older: [withPhotos(4, photos)],
    thread: { ...back.thread, messages: [withPhotos(7, photos), withPhotos(8, [down])] },
  };
  const links = messagesOf(withPhoto(history, { photo_id: 'p', url: '/new' })).map(({ photos: list }) =>
    list?.map(({ url }) => url),
  );
  expect(links).toEqual([['/new', '/q'], ['/new', '/q'], [undefined]]);
});
