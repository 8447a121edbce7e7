import { useContext, useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { PageScrollContext } from '../surroundings/PageScrollContext';

/**
 * How far the page had scrolled when the user left a part of it. Keep it outside of that part, which is gone meanwhile.
 */
export interface LeftPlace {
  /** Names what was shown, such as a search: the next search begins at its top. */
  of?: string;
  y?: number;
  at?: number;
}

/** How long the place is kept. Later, what is new at the top matters more. */
export const KEPT_PLACE_MS = 60 * 60_000;

/**
 * For a part that is drawn anew whenever the user comes back: scrolls the page to where they have left it. A part that
 * `isThere` only later begins at the top, since nothing may move under a finger.
 */
export function useLeftPlace(place: LeftPlace, { of, isThere }: { of?: string; isThere: boolean }): void {
  const page = useContext(PageScrollContext);
  const comeBack = useEffectEvent(() => {
    const { y, at = 0 } = place;
    if (isThere && y && place.of === of && Date.now() - at < KEPT_PLACE_MS) page.goTo(y, at);
  });
  const leave = useEffectEvent(() => {
    if (isThere) Object.assign(place, { of, y: page.now(), at: Date.now() });
  });
  useEffect(() => comeBack(), []);
  useLayoutEffect(() => () => leave(), []);
}
