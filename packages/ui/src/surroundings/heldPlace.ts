import type { ScrollView, View } from 'react-native';
import type { PageScrolling } from './PageScrollContext';
import { AGAIN_MS } from './scrollAgain';
import { whenAtRest } from './whenAtRest';

/** A scroll view that also gives the view inside it, which the platform's types leave out. */
export type Scroller = ScrollView & { getInnerViewRef: () => View | null };

/** A part of the page. Browsers and phones tell in the same way where it stands. */
type Part = Pick<View, 'isConnected' | 'getBoundingClientRect'> & { children: ArrayLike<Part> };

interface HeldPlaceProps {
  scroller: () => Scroller | null;
  watch: PageScrolling['watch'];
  /** Told how far the page was scrolled to go on showing what it has shown before. */
  onHeld: (by: number) => void;
}

export const REST_MS = 200;

/**
 * Holds what is in view where it stands while something above it comes or goes. Browsers do so by themselves, Android
 * doesn't, and `maintainVisibleContentPosition` compares only direct children, of which one may be the whole page. A page
 * that moves is left alone, since a step of ours would end the swipe; so is one at its very top, where people see what is
 * new.
 */
export function heldPlace({ scroller, watch, onHeld }: HeldPlaceProps) {
  /**
   * The parts that began in view when the page came to rest, from top to bottom. `lead` is how far the page had
   * scrolled past the beginning of each.
   */
  let parts: { part: Part; lead: number }[] = [];
  /** Where the page was last seen, and where it belongs. */
  let seenAt = 0;
  let place = 0;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let stopWaiting: (() => void) | undefined;

  /** Returns nothing while the page is hidden. */
  function measure() {
    const page = scroller()?.getNativeScrollRef()?.getBoundingClientRect();
    const content = scroller()?.getInnerViewRef();
    if (!page?.height || !content) return undefined;
    const { top, height } = content.getBoundingClientRect();
    const depthOf = (part: Part) => part.getBoundingClientRect().top - top;
    return { page, content, y: page.top - top, end: height - page.height, depthOf };
  }

  /**
   * Whether somebody has moved the page, even if only the phone, to show what is being typed. Our own steps end between
   * `seenAt` and `place`, and a page that gets shorter goes back to its end by itself.
   */
  const isElsewhere = ({ y, end }: { y: number; end: number }) =>
    y > Math.max(seenAt, place) + 1 || y < Math.min(seenAt, place, end) - 1;

  function remember() {
    stopWaiting = undefined;
    const now = measure();
    if (!now) return;
    seenAt = now.y;
    place = now.y;
    const inView = place > 0 ? partsToHold(now.content, now.page) : [];
    parts = inView.map((part) => ({ part, lead: place - now.depthOf(part) }));
  }

  function rememberAtRest() {
    stopWaiting?.();
    stopWaiting = whenAtRest(watch, REST_MS, remember);
  }

  /** Holds nothing any more, since the page goes elsewhere. */
  function release() {
    parts = [];
    place = seenAt;
    clearTimeout(retry);
    retry = undefined;
    rememberAtRest();
  }

  function scrollTo(y: number) {
    place = y;
    const step = () => scroller()?.scrollTo({ y, animated: false });
    step();
    clearTimeout(retry);
    retry = undefined;
    if (y <= seenAt) return;
    retry = setTimeout(() => {
      retry = undefined;
      const now = measure();
      if (now && !isElsewhere(now)) step();
    }, AGAIN_MS);
  }

  function hold() {
    const now = measure();
    if (!now || parts.length === 0) return;
    if (isElsewhere(now)) return release();
    const first = parts.find(({ part }) => part.isConnected && part.getBoundingClientRect().height > 0);
    // A page that was short for a moment is no longer at `place`: what appears next would seem to be in view there.
    if (!first) return release();
    const y = Math.max(0, now.depthOf(first.part) + first.lead);
    const by = y - place;
    seenAt = now.y;
    if (Math.abs(by) < 1 && Math.abs(y - now.y) < 1) return;
    onHeld(by);
    scrollTo(y);
  }

  return {
    release,
    /** Where a page that was measured at `y` will be after our last step: Android tells of that step later. */
    soonAt: (y: number) => (seenAt === place ? y : place),
    /** Scrolls without an animation. */
    goTo: (y: number) => {
      release();
      seenAt = measure()?.y ?? y;
      scrollTo(y);
    },
    onMove: () => {
      const isReleased = parts.length === 0 && retry === undefined && stopWaiting;
      const now = isReleased ? undefined : measure();
      if (!now) return;
      if (isElsewhere(now)) release();
      else seenAt = now.y;
    },
    onResize: () => {
      hold();
      rememberAtRest();
    },
  };
}

/**
 * The parts that are held: those in the upper half of the view. If all of these are replaced, such as by the next page
 * of a list, people read on from the top, not at the button that remains below. The lower half counts only under a
 * photo that fills the upper one.
 */
function partsToHold(content: Part, { top, bottom, height }: { top: number; bottom: number; height: number }): Part[] {
  const upper = partsBetween(content, top, top + height / 2);
  return upper.length > 0 ? upper : partsBetween(content, top, bottom);
}

/** The parts that begin between two edges, without what is in them. */
function partsBetween(whole: Part, from: number, to: number): Part[] {
  return Array.from(whole.children).flatMap((part) => {
    const { top, bottom, height } = part.getBoundingClientRect();
    if (height === 0 || bottom <= from || top >= to) return [];
    return top >= from ? [part] : partsBetween(part, from, to);
  });
}
