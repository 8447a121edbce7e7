import { type RefObject, useCallback, useLayoutEffect, useRef } from 'react';
import type { FlatList } from 'react-native';

/**
 * Shows a new answer from its question on, also where it is longer than the list is high. A question that goes out is
 * shown wherever the user was reading. `keys` names the rows, newest first.
 */
export function useAnswerInView(list: RefObject<FlatList | null>, keys: readonly string[], isWaiting: boolean) {
  const heights = useRef(new Map<string, number>());
  const viewHeight = useRef(0);
  const [answer = '', question = ''] = keys;
  const seen = useRef(answer);
  const latest = useRef({ answer, question });
  useLayoutEffect(() => {
    latest.current = { answer, question };
  });

  useLayoutEffect(() => {
    if (isWaiting) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [list, isWaiting]);

  const noteRow = useCallback(
    (key: string, height: number) => {
      heights.current.set(key, height);
      const newest = latest.current;
      const [answerHeight, questionHeight] = [newest.answer, newest.question].map((one) => heights.current.get(one));
      if (seen.current === newest.answer || answerHeight === undefined || questionHeight === undefined) return;
      seen.current = newest.answer;
      const offset = Math.max(0, answerHeight + questionHeight - viewHeight.current);
      list.current?.scrollToOffset({ offset, animated: false });
    },
    [list],
  );
  const noteView = useCallback((height: number) => {
    viewHeight.current = height;
  }, []);
  return { noteRow, noteView };
}
