import { type ComponentProps, useEffect, useMemo, useRef } from 'react';
import { ScrollView, useWindowDimensions, type ViewStyle } from 'react-native';
import type { Scroller } from './heldPlace';
import { PageScrollContext } from './PageScrollContext';
import { pageScrolling } from './pageScrolling';
import { useScrollFollower } from './useScrollFollower';

interface PageScrollProps extends Omit<ComponentProps<typeof ScrollView>, 'ref'> {
  /** So much of its lowest part lies under something that floats over it, such as a button. */
  covered?: number;
}

/**
 * What a page, or a dialog, with a form or answers to taps scrolls in: it brings into view what asks for it, and tells
 * those who follow it how far it is. What is in view stays there when something above it comes or goes.
 */
export function PageScroll({ covered = 0, style, children, ...props }: PageScrollProps) {
  const scroller = useRef<Scroller>(null);
  const { page, onDrag, onMove, onResize, onTurn } = useMemo(() => pageScrolling(scroller, covered), [covered]);
  const following = useScrollFollower(({ contentOffset }) => onMove(contentOffset.y));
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

// Browsers would hold it, too, and nobody would see here what a phone does.
const HELD_BY_US = { overflowAnchor: 'none' } as ViewStyle;
