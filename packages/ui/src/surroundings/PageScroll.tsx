import { type ComponentProps, useEffect, useMemo, useRef } from 'react';
import { ScrollView, useWindowDimensions, type ViewStyle } from 'react-native';
import type { Scroller } from './heldPlace';
import { PageScrollContext } from './PageScrollContext';
import { pageScrolling } from './pageScrolling';
import { useScrollFollower } from './useScrollFollower';

interface PageScrollProps extends Omit<ComponentProps<typeof ScrollView>, 'ref'> {
  /** How much of its lowest part lies under something that floats over it, such as a button. */
  covered?: number;
}

/**
 * Scrolls a page or a dialog that has a form or answers to taps. It brings parts into view that ask for it, and tells
 * those who follow it how far it is. What is in view stays there when something above it comes or goes.
 */
export function PageScroll({ covered = 0, style, children, ...props }: PageScrollProps) {
  const scroller = useRef<Scroller>(null);
  const { page, onDrag, onMove, onResize, onTurn } = useMemo(() => pageScrolling(scroller, covered), [covered]);
  const following = useScrollFollower((place) => onMove(place.contentOffset.y));
  const { height } = useWindowDimensions();
  // biome-ignore lint/correctness/useExhaustiveDependencies: The keyboard changes only the page's own height.
  useEffect(onTurn, [height]);
  return (
    <ScrollView
      ref={scroller}
      keyboardShouldPersistTaps="handled"
      {...following}
      onScrollBeginDrag={onDrag}
      onContentSizeChange={onResize}
      style={[style, HELD_BY_US]}
      {...props}
    >
      <PageScrollContext value={page}>{children}</PageScrollContext>
    </ScrollView>
  );
}

// Keeps browsers from holding the view themselves: developers would not see there what a phone does.
const HELD_BY_US = { overflowAnchor: 'none' } as ViewStyle;
