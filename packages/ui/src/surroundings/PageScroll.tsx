import { type ComponentProps, useMemo, useRef } from 'react';
import { ScrollView } from 'react-native';
import { PageScrollContext } from './PageScrollContext';
import { pageScrolling, type Scroller } from './pageScrolling';
import { scrollFollower } from './scrollFollower';

interface PageScrollProps extends Omit<ComponentProps<typeof ScrollView>, 'ref'> {
  /** So much of its lowest part lies under something that floats over it, such as a button. */
  covered?: number;
}

/**
 * What a page, or a dialog, with a form or answers to taps scrolls in: it brings into view what asks for it, and tells
 * those who follow it how far it is.
 */
export function PageScroll({ covered = 0, children, ...props }: PageScrollProps) {
  const scroller = useRef<Scroller>(null);
  const { page, onMove, onResize } = useMemo(() => pageScrolling(scroller, covered), [covered]);
  return (
    <ScrollView
      ref={scroller}
      keyboardShouldPersistTaps="handled"
      {...scrollFollower(({ nativeEvent }) => onMove(nativeEvent.contentOffset.y))}
      scrollEventThrottle={SCROLL_MS}
      onContentSizeChange={onResize}
      {...props}
    >
      <PageScrollContext value={page}>{children}</PageScrollContext>
    </ScrollView>
  );
}

// Often enough for a list that draws what comes near the screen.
const SCROLL_MS = 64;
