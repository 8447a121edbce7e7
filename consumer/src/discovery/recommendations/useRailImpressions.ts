/*
 * Reports an offer once its card is viewable in the list and the rail lies wholly between the top
 * and bottom of the window. The list calls back only when its own viewable cards change, so a
 * timer measures the frame again to notice the page being scrolled. Everything is kept in refs, so
 * a check causes no new draw.
 */
import { useCallback, useEffect, useRef } from 'react';
import { Dimensions, type FlatListProps, type View } from 'react-native';
import { reportHomeRecommendationEvent } from '../../api/calls/recommendations';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';

const CHECK_MS = 1000;

type Viewable = FlatListProps<DiscoveryOffer>;

/**
 * Kept outside the hook because FlatList does not accept a config that changes between draws.
 */
const VIEWABILITY: Viewable['viewabilityConfig'] = { itemVisiblePercentThreshold: 50, minimumViewTime: 500 };

/** Reports each offer of a rail once, when it has been seen: its card in the list, and the whole rail on the screen. */
export function useRailImpressions(isActive: boolean) {
  const frame = useRef<View>(null);
  const viewable = useRef<DiscoveryOffer[]>([]);
  const reported = useRef(new Set<string>());
  // A measurement answers later, so its callback needs this to see that the rail has been hidden
  // meanwhile.
  const active = useRef(false);

  const check = useCallback(() => {
    frame.current?.measureInWindow((_x, y, _width, height) => {
      // In a window 800 high, a rail of 300 is whole at y 500 but not at 501.
      const isWhole = height > 0 && y >= 0 && y + height <= Dimensions.get('window').height;
      if (!active.current || !isWhole) return;
      for (const offer of viewable.current) {
        if (!offer.analyticsToken || reported.current.has(offer.analyticsToken)) continue;
        reported.current.add(offer.analyticsToken);
        reportHomeRecommendationEvent(offer, 'impression');
      }
    });
  }, []);

  useEffect(() => {
    if (!isActive) return undefined;
    active.current = true;
    const timer = setInterval(check, CHECK_MS);
    return () => {
      clearInterval(timer);
      active.current = false;
      viewable.current = [];
    };
  }, [isActive, check]);

  // FlatList does not accept a change of this function either, so it rests on `check`, which stays
  // the same.
  const onViewableItemsChanged = useCallback<NonNullable<Viewable['onViewableItemsChanged']>>(
    ({ viewableItems }) => {
      viewable.current = viewableItems.map(({ item }) => item);
      check();
    },
    [check],
  );
  return { frame, list: { onViewableItemsChanged, viewabilityConfig: VIEWABILITY } };
}
