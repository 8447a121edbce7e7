/*
 * Shows either a prompt to search or the results for the words in the route. A new search writes
 * the words to the route, from which the screen derives `q` and the search that `useExplore` runs.
 * The box, a clarification and the choice of a town all come back through this screen, so the
 * route remains the one source of what is searched for.
 */
import { Button, Screen, Stack, ThemedText } from '@marevo/ui';
import { useMemo, useReducer } from 'react';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { searchText } from '../searchText';
import type { Search } from './ExploreGroup';
import { ExploreResults } from './ExploreResults';
import { ExploreSearch } from './ExploreSearch';
import { useExplore } from './useExplore';

/** One search over all marketplaces. What is searched for stands in the route. */
export function Explore({ route: { params }, navigation }: ConsumerScreenProps<'Explore'>) {
  // Anything that is not a text becomes '', which leads to the prompt instead of a search.
  const q = searchText(textOf(params?.q));
  const cityId = textOf(params?.cityId);
  // Keeps the same object until the words or the town change. Without a town the key is left out.
  const search = useMemo<Search>(() => ({ q, ...(cityId && { cityId }) }), [q, cityId]);
  const explored = useExplore(search);

  // Counts repeated searches too, which `q` alone cannot show.
  const [searches, searchAgain] = useReducer((count: number) => count + 1, 0);
  const runSearch = (text: string) => {
    searchAgain();
    // Setting the same words in the route would change nothing, so they are read again directly.
    if (text === q) explored.readAgain();
    else navigation.setParams({ q: text });
  };
  const goHome = () => {
    // Cleared first, so that the old results don't stand here on the next visit.
    navigation.setParams({ q: undefined, cityId: undefined });
    navigation.navigate('Home');
  };

  return (
    <Screen title="Search" subtitle="Search all of Marevo" testID="explore-screen">
      <ExploreSearch q={q} onSearch={runSearch} />
      {q === '' ? (
        <Stack testID="explore-search-ready">
          <ThemedText>Search for something, or go to Home to choose what to buy or sell.</ThemedText>
          <Button variant="secondary" testID="search-back-home" onPress={goHome}>
            Back to Home
          </Button>
        </Stack>
      ) : (
        <ExploreResults
          search={search}
          explored={explored}
          searches={searches}
          navigation={navigation}
          onSearch={runSearch}
          onTown={(town) => navigation.setParams({ cityId: town })}
          onHome={goHome}
        />
      )}
    </Screen>
  );
}

/** The parameters may come from a link. */
const textOf = (param: unknown): string => (typeof param === 'string' ? param : '');
