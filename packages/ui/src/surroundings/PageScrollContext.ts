import { createContext } from 'react';
import type { View } from 'react-native';

interface ShowOptions {
  comesLate?: boolean;
  reach?: number;
  isReadAround?: boolean;
  atMost?: number;
}

/** What the page that scrolls around a control can do for it. */
export interface PageScrolling {
  /**
   * Calls back whenever the page has scrolled, and for a list also when it has changed its size. Returns a function that
   * stops that.
   */
  watch: (onScroll: () => void, isList?: boolean) => () => void;
  /** How far the page has scrolled. */
  now: () => number;
  /**
   * Scrolls to a place. `leftAt` is when the user left the page there: what has appeared on it since comes into view
   * instead.
   */
  goTo: (y: number, leftAt?: number) => void;
  /**
   * Scrolls to a part of the page, unless it is in view. To a part that `comesLate`, the page scrolls only down. With a
   * `reach`, only so many points from the top of the part have to be in view. If the page `isReadAround` it, the part
   * is kept in view for longer. The page does not scroll to a part that is more than `atMost` further down. Returns a
   * function that gives the part up, such as when it goes.
   */
  show: (part: View, how?: ShowOptions) => () => void;
}

/** For parts that stand in no such page. */
export const NO_SCROLLING: PageScrolling = {
  watch: () => () => undefined,
  now: () => 0,
  goTo: () => undefined,
  show: () => () => undefined,
};

export const PageScrollContext = createContext(NO_SCROLLING);
