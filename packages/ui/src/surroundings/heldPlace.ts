import type { ScrollView, View } from 'react-native';
import type { PageScrolling } from './PageScrollContext';
import { whenAtRest } from './whenAtRest';

/** The platform's types leave the view inside out. */
export type Scroller = ScrollView & { getInnerViewRef: () => View | null };

/** Browsers and phones tell in the same way where it stands. */
type Part = Pick<View, 'isConnected' | 'getBoundingClientRect'> & { children: ArrayLike<Part> };

interface HeldPlaceProps {
  scroller: () => Scroller | null;
  watch: PageScrolling['watch'];
  /** The page was scrolled by so much, and shows what it has shown before. */
  onHeld: (by: number) => void;
}

export const REST_MS = 200;
/** Android scrolls before it has drawn what is new, and near the end of a page falls short of it. */
const RETRY_MS = 50;

/**
 * Holds what is in view where it stands while something above it comes or goes. Browsers do so by themselves, Android
 * doesn't. A page that moves is left alone, since a step of ours would end the swipe; so is one at its very top, where
 * people see what is new.
 */
export function heldPlace({ scroller, watch, onHeld }: HeldPlaceProps) {
  /** What began in view when the page came to rest, from above, and how far the page had to scroll to show it there. */
  let parts: { part: Part; lead: number }[] = [];
  let restsAt = 0;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let stopWaiting: (() => void) | undefined;

  /** Nothing while the page is hidden. */
  function measure() {
    const page = scroller()?.getNativeScrollRef()?.getBoundingClientRect();
    const content = scroller()?.getInnerViewRef();
    if (!page?.height || !content) return undefined;
    const { top } = content.getBoundingClientRect();
    return { page, content, y: page.top - top, depthOf: (part: Part) => part.getBoundingClientRect().top - top };
  }

  function remember() {
    stopWaiting = undefined;
    const now = measure();
    if (!now) return;
    restsAt = now.y;
    const inView = restsAt > 0 ? partsWithin(now.content, now.page) : [];
    parts = inView.map((part) => ({ part, lead: restsAt - now.depthOf(part) }));
  }

  function rememberAtRest() {
    stopWaiting?.();
    stopWaiting = whenAtRest(watch, REST_MS, remember);
  }

  function hold() {
    const now = measure();
    const first = parts.find(({ part }) => part.isConnected && part.getBoundingClientRect().height > 0);
    if (!now || !first) return;
    const y = Math.max(0, now.depthOf(first.part) + first.lead);
    onHeld(y - restsAt);
    restsAt = y;
    if (Math.abs(now.y - y) >= 1) scroller()?.scrollTo({ y, animated: false });
  }

  /** The page goes elsewhere. */
  function release() {
    parts = [];
    clearTimeout(retry);
    retry = undefined;
    rememberAtRest();
  }

  return {
    release,
    onMove: (y: number) => {
      // Our own steps are told, too.
      if (retry === undefined && Math.abs(y - restsAt) > 1 && (parts.length > 0 || !stopWaiting)) release();
    },
    onResize: () => {
      clearTimeout(retry);
      retry = setTimeout(() => {
        retry = undefined;
        hold();
      }, RETRY_MS);
      hold();
      rememberAtRest();
    },
  };
}

/** The parts that begin in view, without what is in them. */
function partsWithin(whole: Part, page: { top: number; bottom: number }): Part[] {
  return Array.from(whole.children).flatMap((part) => {
    const { top, bottom, height } = part.getBoundingClientRect();
    if (height === 0 || bottom <= page.top || top >= page.bottom) return [];
    return top >= page.top ? [part] : partsWithin(part, page);
  });
}
