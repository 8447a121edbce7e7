/*
 * Shows the card on which a customer picks where to search: the automatic area, their own town or
 * one from the list. The query result comes from the caller, while the filter text and the folding
 * live here and start afresh with each mount. The visible towns are worked out on every render
 * from that result and these two values. A choice is only reported through `onChoose`; closing the
 * card is up to the caller.
 */
import { Button, Card, failureOf, LoadError, TextInput, ThemedText, useBackCloses, useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import type { UseQueryResult } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { getShoppingCities, ShoppingCity } from '../../api/calls/areas';
import type { TownChoice } from './townChoice';

/** More than these stay folded away until they are asked for. */
const FOLDED_TOWNS = 8;

interface TownCardProps {
  towns: UseQueryResult<Awaited<ReturnType<typeof getShoppingCities>>>;
  onChoose: (town?: TownChoice) => void;
  onClose: () => void;
}

/** The areas and towns to choose from. */
export function TownCard({ towns, onChoose, onClose }: TownCardProps) {
  // Gives `false` instead of the callback while the screen isn't focused, since a back press then
  // belongs to another screen.
  useBackCloses(useIsFocused() && onClose);
  const { online } = useNetworkStatus();
  const [filter, setFilter] = useState('');
  const [folded, setFolded] = useState(true);
  // A failed refetch can leave earlier data beside the error. The list is emptied then, so the
  // error stands alone, while "My town" still goes by the earlier `home_city_id`.
  const all = towns.isError ? [] : (towns.data?.cities ?? []);
  const shown = shownTowns(all, filter, folded);
  const typed = filter.trim() !== '';
  return (
    <Card padding="md" style={styles.card}>
      <ThemedText variant="subheading">Where do you want to search?</ThemedText>
      <View style={styles.row}>
        <Button variant="secondary" size="sm" onPress={() => onChoose()}>
          Automatic area
        </Button>
        <Button
          variant="secondary"
          size="sm"
          disabled={!online || !towns.data?.home_city_id}
          onPress={() => onChoose('NEARBY')}
        >
          My town
        </Button>
      </View>
      {towns.isError && <LoadError {...failureOf(towns)} />}
      {towns.isLoading && <ThemedText tone="muted">Loading towns…</ThemedText>}
      {all.length > FOLDED_TOWNS && (
        <TextInput
          id="town-filter"
          label="Find a town"
          placeholder="Type a town name"
          value={filter}
          onChangeText={setFilter}
        />
      )}
      <View style={styles.row}>
        {shown.map(({ city_id, name, country }) => (
          <Button key={city_id} variant="secondary" size="sm" disabled={!online} onPress={() => onChoose(city_id)}>
            {country ? `${name}, ${country}` : name}
          </Button>
        ))}
      </View>
      {folded && !typed && all.length > FOLDED_TOWNS && (
        <Button variant="secondary" size="sm" onPress={() => setFolded(false)}>
          {`See all towns (${all.length})`}
        </Button>
      )}
      {typed && shown.length === 0 && !towns.isError && (
        <ThemedText tone="muted">No matching town. Try another name.</ThemedText>
      )}
    </Card>
  );
}

/** The towns under a typed name or country; a folded list without a filter shows only the first ones. */
function shownTowns(towns: readonly ShoppingCity[], filter: string, folded: boolean): readonly ShoppingCity[] {
  // " Kenya " becomes "kenya", so spaces around the word and capitals don't matter.
  const wanted = filter.trim().toLowerCase();
  // Folding counts only without a filter: of nine towns eight are shown, while a typed word
  // searches all nine.
  if (wanted === '') return folded ? towns.slice(0, FOLDED_TOWNS) : towns;
  // Name and country are joined by a space, so "8 ken" finds Town 8 in Kenya; without a country
  // only the name can match.
  return towns.filter(({ name, country }) => `${name} ${country ?? ''}`.toLowerCase().includes(wanted));
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
