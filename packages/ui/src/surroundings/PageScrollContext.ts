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
  /** Tells when the page has scrolled; answers how to stop. */
  watch: (onScroll: () => void) => () => void;
  /** How far the page has scrolled. */
  now: () => number;
  /** With the time when its user has left it there: what has appeared on it since comes into view instead. */
  goTo: (y: number, leftAt?: number) => void;
  /**
   * Scrolls to a part of the page, unless it is in view; where it comes late, only down to it. With a reach, so many points
   * from its top count, however high it is. Where the page around it is still being read, it is kept in view for longer.
   * With `atMost`, the page scrolls down no further than that. Answers how to give it up, such as when the part goes.
   */
  show: (part: View, how?: ShowOptions) => () => void;
}

/** For what stands in no such page. */
export const NO_SCROLLING: PageScrolling = {
  watch: () => () => undefined,
  now: () => 0,
  goTo: () => undefined,
  show: () => () => undefined,
};

export const PageScrollContext = createContext(NO_SCROLLING);
