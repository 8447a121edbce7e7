import { type RefObject, useCallback, useLayoutEffect, useRef } from 'react';
import type { FlatList } from 'react-native';

/**
 * Shows a new answer from its question on, also where it is longer than the list is high; `keys` names their rows, newest
 * first. A question that goes out is shown wherever the user was reading.
 */
export function useAnswerInView(list: RefObject<FlatList | null>, keys: readonly string[], isWaiting: boolean) {
  const heights = useRef(new Map<string, number>());
  const viewHeight = useRef(0);
  const seen = useRef(keys[0]);
  const latest = useRef(keys);
  useLayoutEffect(() => {
    latest.current = keys;
  });

  useLayoutEffect(() => {
    if (isWaiting) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [list, isWaiting]);

  const noteRow = useCallback(
    (key: string, height: number) => {
      heights.current.set(key, height);
      const [newest] = latest.current;
      const rows = latest.current.map((one) => heights.current.get(one) ?? Number.NaN);
      const length = rows.reduce((sum, one) => sum + one, 0);
      if (seen.current === newest || Number.isNaN(length)) return;
      seen.current = newest;
      list.current?.scrollToOffset({ offset: Math.max(0, length - viewHeight.current), animated: false });
    },
    [list],
  );
  const noteView = useCallback((height: number) => {
    viewHeight.current = height;
  }, []);
  return { noteRow, noteView };
}
