/*
 * Lists a recommendation rail for each marketplace on Home, in the order of homeVerticalRows. The
 * rails share one scope and one handler for offers, while the way to a full list is made for each
 * marketplace.
 */
import { useNetworkStatus } from '@marevo/ui';
import { useCallback } from 'react';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { openScreen } from '../../navigation/openScreen';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import { homeVerticalRows } from '../../verticals/homeVerticalRows';
import { homeOfferRoute } from '../discoveryOffer';
import { HomeRecommendationRail } from '../recommendations/HomeRecommendationRail';
import { useFeedScope } from '../useFeedScope';

/** What is recommended to a customer who shops alone, marketplace by marketplace. Leave it out behind other screens. */
export function HomeRails({ navigation }: { navigation: Pick<ConsumerNavigation, 'navigate'> }) {
  const { online } = useNetworkStatus();
  const scope = useFeedScope();
  // The handler stays the same until navigation or connection changes. Offline, or without a route
  // for the offer, a tap does nothing.
  const open = useCallback(
    (offer: DiscoveryOffer) => {
      const target = homeOfferRoute(offer);
      if (target && online) openScreen(navigation, target);
    },
    [navigation, online],
  );
  if (!scope) return null;
  // The connection and the scope are part of each key, so a change in either mounts new rails and
  // drops the state of the old ones.
  return homeVerticalRows()
    .flat()
    .map(({ vertical }) => (
      <HomeRecommendationRail
        key={`${online}:${scope}:${vertical.key}`}
        vertical={vertical}
        online={online}
        focused
        scope={scope}
        onOpen={() => navigation.navigate('HomeRecommendationList', { vertical: vertical.key })}
        onOffer={open}
      />
    ));
}
