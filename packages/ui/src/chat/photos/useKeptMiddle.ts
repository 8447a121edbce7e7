import { type ComponentRef, useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { scrollAgain } from '../../surroundings/scrollAgain';

/**
 * Keeps what is in the middle of a scroll view there while the content changes its size. Spread the result on the view.
 */
export function useKeptMiddle(direction: 'across' | 'down') {
  const ref = useRef<ComponentRef<typeof ScrollView>>(null);
  const now = useRef({ offset: 0, view: 0, content: 0 });
  const stopScrolling = useRef<() => void>(undefined);
  const [axis, length] = direction === 'across' ? (['x', 'width'] as const) : (['y', 'height'] as const);
  return {
    ref,
    scrollEventThrottle: 16,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      now.current.view = nativeEvent.layout[length];
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      now.current.offset = nativeEvent.contentOffset[axis];
    },
    onContentSizeChange: (width: number, height: number) => {
      const content = direction === 'across' ? width : height;
      const { offset, view, content: before } = now.current;
      const middle = before > 0 ? ((offset + view / 2) * content) / before : 0;
      now.current = { view, content, offset: Math.max(0, middle - view / 2) };
      const target = { [axis]: now.current.offset, animated: false };
      stopScrolling.current?.();
      stopScrolling.current = scrollAgain(() => ref.current?.scrollTo(target));
    },
  };
}
