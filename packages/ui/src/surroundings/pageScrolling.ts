import type { RefObject } from 'react';
import type { ScrollView, View } from 'react-native';
import { followReducedMotion, isMotionReduced } from '../theme/useReducedMotion';
import type { PageScrolling } from './PageScrollContext';
import { whenAtRest } from './whenAtRest';

/** The platform's types leave the view inside out. */
export type Scroller = ScrollView & { getInnerViewRef: () => View | null };

/** Room that stays above a part, so that the page's next control is seen too, and below it. */
const MARGIN = { above: 88, below: 16 };

/** What came up on the way may have moved the part: it is looked for again, unless somebody else has scrolled. */
const LOOKS = 3;
const REST_MS = 200;

/** For the page that scrolls: what it gives to those in it, and how it is told where it is. */
export function pageScrolling(scroller: RefObject<Scroller | null>, covered: number) {
  followReducedMotion();
  const watchers = new Set<() => void>();
  let at = 0;
  let stopLooking: (() => void) | undefined;

  const watch: PageScrolling['watch'] = (onScroll) => {
    watchers.add(onScroll);
    return () => void watchers.delete(onScroll);
  };

  function look(part: View, looks: number, expected?: number) {
    const page = scroller.current;
    page?.getNativeScrollRef()?.measureInWindow((_x, top, _width, full) => {
      page.getInnerViewRef()?.measureInWindow((_contentX, contentTop, _contentWidth, contentHeight) => {
        part.measureInWindow((_left, partTop, _partWidth, height) => {
          const now = top - contentTop;
          const isMovedByOthers = expected !== undefined && Math.abs(now - expected) > 2;
          if (isMovedByOthers) return;
          // Counted from the top of the content: the page may be on its way to somewhere else.
          const wanted = placeFor({ now, room: full - covered, top: partTop - contentTop, height });
          const y = Math.max(0, Math.min(wanted, contentHeight - full));
          if (wanted !== now) page.scrollTo({ y, animated: !isMotionReduced() });
          if (looks > 1) stopLooking = whenAtRest(watch, REST_MS, () => look(part, looks - 1, y));
        });
      });
    });
  }

  const page: PageScrolling = {
    watch,
    now: () => at,
    goTo: (y) => scroller.current?.scrollTo({ y, animated: false }),
    show: (part) => {
      stopLooking?.();
      look(part, LOOKS);
      return () => stopLooking?.();
    },
  };
  const follow = (now: number) => {
    at = now;
    for (const onScroll of watchers) onScroll();
  };
  return { page, follow };
}

/** How far the page scrolls to have the part in view. */
function placeFor({ now, room, top, height }: { now: number; room: number; top: number; height: number }) {
  if (top < now || height > room) return top - MARGIN.above;
  return top + height > now + room ? top + height + MARGIN.below - room : now;
}
