import { useCallback, useEffect, useRef } from 'react';
import { useWindowDimensions, type View } from 'react-native';
import { reportHomeRecommendationEvent } from '../../api/calls/recommendations';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';

const CHECK_MS = 500;
/** How long a card must be in view to count as seen. */
const SEEN_MS = 500;

const isHalfWithin = (start: number, length: number, limit: number) =>
  length > 0 && Math.min(start + length, limit) - Math.max(start, 0) >= length / 2;

/**
 * Reports each offer once, when half of its card has been on the screen for a while. Put `cardOf(id)` as `ref` on the
 * frame of each card.
 */
export function useGridImpressions(isActive: boolean, offers: readonly DiscoveryOffer[]) {
  const window = useWindowDimensions();
  const cards = useRef(new Map<string, Pick<View, 'measureInWindow'>>());
  const reported = useRef(new Set<string>());

  useEffect(() => {
    if (!isActive) return undefined;
    let isChecking = true;
    const firstSeen = new Map<string, number>();

    const look = (offer: DiscoveryOffer, token: string) => {
      const card = cards.current.get(offer.id);
      if (!card) firstSeen.delete(token); // far from the screen, cards are not drawn
      card?.measureInWindow((x, y, width, height) => {
        if (!isChecking || reported.current.has(token)) return;
        if (!isHalfWithin(y, height, window.height) || !isHalfWithin(x, width, window.width)) {
          firstSeen.delete(token);
          return;
        }
        const since = firstSeen.get(token) ?? Date.now();
        firstSeen.set(token, since);
        if (Date.now() - since < SEEN_MS) return;
        reported.current.add(token);
        reportHomeRecommendationEvent(offer, 'impression');
      });
    };
    const check = () => {
      for (const offer of offers) {
        const { analyticsToken: token } = offer;
        if (token && !reported.current.has(token)) look(offer, token);
      }
    };
    check();
    const timer = setInterval(check, CHECK_MS);
    return () => {
      isChecking = false;
      clearInterval(timer);
    };
  }, [isActive, offers, window.width, window.height]);

  return useCallback(
    (id: string) => (card: Pick<View, 'measureInWindow'> | null) => {
      if (card) cards.current.set(id, card);
      else cards.current.delete(id);
    },
    [],
  );
}
