import { needsArea, useNetworkStatus } from '@marevo/ui';
import { useQueries, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { classifySearchIntent } from '../../api/calls/search';
import { discoveryReadOptions } from '../../search/discoveryReads';
import { ACTIVE_CONSUMER_VERTICAL_KEYS as ALL_VERTICALS } from '../../verticals/activeVerticals';
import { searchClarification } from '../clarification/clarificationPrompt';
import { useRefreshOnReconnect } from '../useRefreshOnReconnect';
import type { Search } from './ExploreGroup';
import { EXPLORE_GROUPS } from './exploreGroups';
import { type FoundGroup, foundGroup } from './foundGroup';
import { homeDiscoveryState } from './homeDiscoveryState';
import { selectedVerticals } from './selectedVerticals';

const LONGEST_FOR_INTENT = 120;

/** Searches the marketplaces that the words are about, and all others when those have nothing. */
export function useExplore(search: Search) {
  const { q } = search;
  const { online } = useNetworkStatus();
  useRefreshOnReconnect();

  const [asked, setAsked] = useState({ q, all: false });
  if (asked.q !== q) setAsked({ q, all: false });
  const searchAll = asked.q === q && asked.all;

  const intent = useQuery({
    queryKey: ['search-intent', q],
    queryFn: () => classifySearchIntent(q),
    enabled: online && q !== '' && q.length <= LONGEST_FOR_INTENT && !searchAll,
    staleTime: 300_000,
    retry: false,
    refetchOnMount: false,
    refetchOnReconnect: false,
    refetchOnWindowFocus: false,
  });
  const verticals = selectedVerticals(q, searchAll, intent.data?.verticals);
  const groups = verticals.flatMap((vertical) => EXPLORE_GROUPS.filter(({ key }) => key === vertical));
  const reads = useQueries({
    queries: groups.map((group) => ({
      ...discoveryReadOptions,
      staleTime: 30_000,
      ...group.query(search),
      select: group.preview,
      enabled: q !== '',
    })),
  });

  const found = reads.flatMap((read, index) => {
    const group = groups[index];
    return group ? [foundGroup(group, read)] : [];
  });
  const { settled, loading } = homeDiscoveryState(found.map(({ state }) => state));
  const failed = found.filter(({ state }) => state.status === 'error');
  const withoutArea = failed.filter(({ error }) => needsArea(error));
  const hasCards = found.some(({ cards }) => cards.length > 0);
  const asksIn = (['SHOP', 'BUILD'] as const).find((key) => verticals.includes(key));
  const unclear = found.find(({ group }) => group.key === asksIn)?.products;
  const prompt = searchClarification(unclear, q);
  const isEmpty = settled && !hasCards && !prompt;
  const allSearched = searchAll || verticals.length === ALL_VERTICALS.length;

  const mustWiden = online && isEmpty && !allSearched && !intent.isFetching;
  useEffect(() => {
    if (mustWiden) setAsked({ q, all: true });
  }, [mustWiden, q]);

  return {
    online,
    found,
    /** The server's question, the marketplace it is about, and the answer that it came with. */
    clarification: prompt && asksIn && { prompt, presentation: asksIn, reply: unclear },
    isLoading: loading || (isEmpty && !allSearched),
    isEmpty: isEmpty && online && allSearched && !intent.isFetching,
    canSearchAll: !allSearched && (hasCards || prompt !== undefined || failed.length > 0),
    searchAllVerticals: () => {
      setAsked({ q, all: true });
      // Has the app ask for the customer's area again: without one, the tap would bring nothing.
      readEach(withoutArea);
    },
    // A search that has lost its connection has not failed yet: it waits for the connection.
    hasFailed: failed.some((group) => (online || !group.isCutOff) && !withoutArea.includes(group)),
    /** How the server refuses a search as long as the customer has no area. */
    areaRefusal: withoutArea[0]?.error,
    isRetrying: failed.some(({ state }) => state.fetchStatus === 'fetching'),
    readAgain: () => readEach(found),
    retryFailed: () => readEach(failed),
  };
}

function readEach(groups: readonly FoundGroup[]) {
  for (const { readAgain } of groups) readAgain();
}

export type Explored = ReturnType<typeof useExplore>;
