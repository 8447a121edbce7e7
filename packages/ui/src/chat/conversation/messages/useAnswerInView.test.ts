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
