import { type RefObject, useCallback, useLayoutEffect, useRef } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { scrollAgain } from '../../../surroundings/scrollAgain';

/**
 * Shows a new answer from the start of its question, even if both do not fit into the list. `keys` names their rows,
 * newest first. A question that goes out is shown wherever the user was reading. An answer that `renews` the one before
 * it, such as a list with another quantity, takes its place, so that the next tap meets the same line.
 */
export function useAnswerInView(
  list: RefObject<FlatList | null>,
  keys: readonly string[],
  isWaiting: boolean,
  renews = false,
) {
  const heights = useRef(new Map<string, number>());
  const viewHeight = useRef(0);
  const offset = useRef(0);
  const shown = useRef<{ newest: string | undefined; at: number }>(undefined);
  const stopScrolling = useRef<() => void>(undefined);
  /**
   * The rows that were drawn already. If a question gets no answer, its row goes, and the answer before it is the
   * newest again: the list must not scroll to that.
   */
  const seen = useRef(new Set([keys[0]]));
  const latest = useRef(keys);
  const isRenewed = useRef(renews);
  useLayoutEffect(() => {
    latest.current = keys;
    isRenewed.current = renews;
  });

  const readAt = useRef(0);
  useLayoutEffect(() => {
    if (!isWaiting) return;
    readAt.current = offset.current;
    shown.current = undefined;
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [list, isWaiting]);

  const show = useCallback(() => {
    const rows = latest.current.map((one) => heights.current.get(one) ?? Number.NaN);
    const length = rows.reduce((sum, one) => sum + one, 0);
    if (Number.isNaN(length)) return;
    // A long question leaves half of the list to its answer.
    const question = rows.length > 1 ? (rows.at(-1) ?? 0) : 0;
    const hidden = Math.max(0, question - viewHeight.current / 2);
    const [newest] = latest.current;
    seen.current.add(newest);
    const start = Math.max(0, Math.round(length - hidden - viewHeight.current));
    const target = isRenewed.current ? readAt.current : start;
    offset.current = target;
    shown.current = { newest, at: target };
    stopScrolling.current?.();
    stopScrolling.current = scrollAgain(() => list.current?.scrollToOffset({ offset: target, animated: false }));
  }, [list]);
  const noteRow = useCallback(
    (key: string, height: number) => {
      heights.current.set(key, height);
      const [newest] = latest.current;
      if (key !== newest) seen.current.add(key);
      if (!seen.current.has(newest)) show();
    },
    [show],
  );
  const noteView = useCallback(
    (height: number) => {
      const hasGrown = height > viewHeight.current;
      viewHeight.current = height;
      // The keyboard has gone, which leaves room for the rest of the answer. The list stays where it is if there is a
      // newer answer, or if the user has scrolled since.
      const { newest, at } = shown.current ?? {};
      if (hasGrown && newest === latest.current[0] && offset.current === at) show();
    },
    [show],
  );
  const noteScroll = useCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = Math.round(nativeEvent.contentOffset.y);
  }, []);
  const noteDrag = useCallback(() => stopScrolling.current?.(), []);
  return { noteRow, noteView, noteScroll, noteDrag };
}
