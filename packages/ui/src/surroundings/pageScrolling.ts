import type { RefObject } from 'react';
import type { View } from 'react-native';
import { followReducedMotion, isMotionReduced } from '../theme/useReducedMotion';
import { heldPlace, REST_MS, type Scroller } from './heldPlace';
import type { PageScrolling } from './PageScrollContext';
import { whenAtRest } from './whenAtRest';

/** Room that stays above a part, so that the page's next control is seen too, and below it. */
const MARGIN = { above: 88, below: 16 };

/**
 * How long a part is kept in view while the page around it changes, such as by the read after a write, or by all that a
 * page with many parts has yet to read. It ends when the user scrolls.
 */
const KEPT_MS = { usually: 3000, whileRead: 30_000 };

interface Shown {
  part: View;
  comesLate: boolean;
  reach?: number;
  atMost: number;
  keptMs: number;
  since: number;
  /** How far the page was scrolled to show the part. */
  y?: number;
}

/** What a page that scrolls gives to the parts in it, and what it calls when it moves or changes its size. */
export function pageScrolling(scroller: RefObject<Scroller | null>, covered: number) {
  followReducedMotion();
  /** Each with whether it is a list. */
  const watchers = new Map<() => void, boolean>();
  let at = 0;
  let shown: Shown | undefined;
  let stopWaiting: (() => void) | undefined;

  const watch: PageScrolling['watch'] = (onScroll, isList = false) => {
    watchers.set(onScroll, isList);
    return () => void watchers.delete(onScroll);
  };

  const held = heldPlace({
    scroller: () => scroller.current,
    watch,
    onHeld: (by) => {
      if (shown?.y !== undefined) shown.y += by;
    },
  });

  function bring(one: Shown) {
    const page = scroller.current;
    page?.getNativeScrollRef()?.measureInWindow((_x, top, _width, full) => {
      page.getInnerViewRef()?.measureInWindow((_contentX, contentTop, _contentWidth, contentHeight) => {
        one.part.measureInWindow((_left, partTop, _partWidth, height) => {
          const end = Math.max(0, contentHeight - full);
          const now = Math.min(held.soonAt(top - contentTop), end);
          const isScrolledByOthers = one.y !== undefined && Math.abs(now - Math.min(one.y, end)) > 2;
          if (shown !== one || isScrolledByOthers) return;
          // Places are counted from the top of the content, since the page may be on its way to somewhere else.
          const room = full - covered;
          const wantedHeight = one.reach === undefined ? height : Math.min(one.reach, room - MARGIN.below);
          const wanted = placeFor({ now, room, top: partTop - contentTop, height: wantedHeight });
          if ((one.comesLate && wanted < now) || wanted - now > one.atMost) {
            shown = undefined;
            return;
          }
          one.y = Math.max(0, Math.min(wanted, end));
          if (wanted === now) return;
          if (isMotionReduced()) return held.goTo(one.y);
          held.release();
          page.scrollTo({ y: one.y, animated: true });
        });
      });
    });
  }

  function keepInView() {
    const one = shown;
    stopWaiting?.();
    if (one && Date.now() - one.since < one.keptMs) stopWaiting = whenAtRest(watch, REST_MS, () => bring(one));
  }

  const page: PageScrolling = {
    watch,
    now: () => at,
    goTo: (y, leftAt = Number.POSITIVE_INFINITY) => {
      held.goTo(y);
      if (!shown || shown.since < leftAt) return;
      Object.assign(shown, { since: Date.now(), y: undefined });
      bring(shown);
    },
    show: (part, { comesLate = false, reach, isReadAround, atMost = Number.POSITIVE_INFINITY } = {}) => {
      const keptMs = isReadAround ? KEPT_MS.whileRead : KEPT_MS.usually;
      const one: Shown = { part, comesLate, reach, atMost, keptMs, since: Date.now() };
      shown = one;
      bring(one);
      return () => {
        if (shown === one) shown = undefined;
      };
    },
  };
  return {
    page,
    onDrag: held.release,
    onMove: (now: number) => {
      at = now;
      held.onMove();
      for (const onScroll of watchers.keys()) onScroll();
    },
    onResize: () => {
      held.onResize();
      keepInView();
      // A long list may have moved into view without a scroll, when something above it was closed. Others wait for the page
      // to rest: a shield would stay up for longer.
      for (const [onScroll, isList] of watchers) if (isList) onScroll();
    },
    /** The window got higher or lower, as when a tablet is turned. */
    onTurn: () => {
      if (shown) shown.since = Date.now();
      keepInView();
    },
  };
}

/** How far the page scrolls to have the part in view. */
function placeFor({ now, room, top, height }: { now: number; room: number; top: number; height: number }) {
  const toSeeItsEnd = top + height + MARGIN.below - room;
  if (top < now) return toSeeItsEnd > top ? top - MARGIN.above : Math.max(top - MARGIN.above, toSeeItsEnd);
  // If the part is higher than the page, its beginning counts.
  if (height > room) return top > now + room / 2 ? top - MARGIN.above : now;
  return top + height > now + room ? toSeeItsEnd : now;
}
