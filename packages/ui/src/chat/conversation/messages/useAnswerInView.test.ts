import { renderHook } from '@testing-library/react-native';
import type { FlatList } from 'react-native';
import { useAnswerInView } from './useAnswerInView';

it.each([
  ['shows more of the answer once the keyboard has gone', 50, undefined, [150, 0]],
  ['leaves a reader alone who has scrolled since', 50, 90, [150]],
  ['shows the start of an answer below a long question', 250, undefined, [150, 50]],
])('%s', async (_, question, scrolledTo, expected) => {
  const sent: number[] = [];
  const list = { current: { scrollToOffset: ({ offset }: { offset: number }) => sent.push(offset) } };
  const { result, rerender } = await renderHook(
    ({ keys }: { keys: string[] }) => useAnswerInView(list as unknown as { current: FlatList }, keys, false),
    { initialProps: { keys: ['earlier'] } },
  );
  const { noteView, noteRow, noteScroll } = result.current;
  noteView(100);
  await rerender({ keys: ['answer', 'question'] });
  noteRow('question', question);
  noteRow('answer', 200);
  if (scrolledTo) noteScroll({ nativeEvent: { contentOffset: { y: scrolledTo } } } as Parameters<typeof noteScroll>[0]);
  noteView(300);
  expect(sent).toEqual(expected);
});

it('puts a list that was tapped and comes anew where it stood', async () => {
  const sent: number[] = [];
  const list = { current: { scrollToOffset: ({ offset }: { offset: number }) => sent.push(offset) } };
  const { result, rerender } = await renderHook(
    ({ keys, isWaiting }: { keys: string[]; isWaiting: boolean }) =>
      useAnswerInView(list as unknown as { current: FlatList }, keys, isWaiting, keys.length > 1),
    { initialProps: { keys: ['list'], isWaiting: false } },
  );
  const { noteView, noteRow, noteScroll } = result.current;
  const scrolledTo = (y: number) =>
    noteScroll({ nativeEvent: { contentOffset: { y } } } as Parameters<typeof noteScroll>[0]);
  noteView(100);
  scrolledTo(70);
  await rerender({ keys: ['list'], isWaiting: true });
  scrolledTo(0);
  await rerender({ keys: ['list again', 'tap'], isWaiting: false });
  noteRow('tap', 0);
  noteRow('list again', 400);
  expect(sent).toEqual([0, 70]);
});

it('stays with a question that got no answer, while older rows are drawn and once the keyboard has gone', async () => {
  const sent: number[] = [];
  const list = { current: { scrollToOffset: ({ offset }: { offset: number }) => sent.push(offset) } };
  const { result, rerender } = await renderHook(
    ({ keys, isWaiting }: { keys: string[]; isWaiting: boolean }) =>
      useAnswerInView(list as unknown as { current: FlatList }, keys, isWaiting),
    { initialProps: { keys: ['answer', 'question'], isWaiting: false } },
  );
  const { noteView, noteRow } = result.current;
  noteView(100);
  noteRow('answer', 400);
  noteRow('question', 50);
  await rerender({ keys: ['lost'], isWaiting: true });
  noteRow('lost', 50);
  // The lost question stands below the rows now, with its "Retry".
  await rerender({ keys: ['answer', 'question'], isWaiting: true });
  noteRow('older', 50);
  noteView(300);
  expect(sent).toEqual([0, 0]);
});

it('shows an answer that Android draws only after it has scrolled to it', async () => {
  jest.useFakeTimers();
  let at = 0;
  const scrollToOffset = ({ offset }: { offset: number }) => {
    at = offset;
  };
  const list = { current: { scrollToOffset } } as unknown as { current: FlatList };
  const { result, rerender } = await renderHook(({ keys }: { keys: string[] }) => useAnswerInView(list, keys, false), {
    initialProps: { keys: ['earlier'] },
  });
  result.current.noteView(400);
  await rerender({ keys: ['answer', 'question'] });
  result.current.noteRow('question', 50);
  result.current.noteRow('answer', 300);
  // Android keeps the older rows in their place, which moves the list away from the answer.
  at += 300;
  jest.advanceTimersByTime(500);
  expect(at).toBe(0);
  jest.useRealTimers();
});
