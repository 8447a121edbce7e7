import { Button, IntoView } from '@marevo/ui';
import { queryOptions, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getShoppingCities } from '../../api/calls/areas';
import { TownCard } from './TownCard';
import type { TownChoice } from './townChoice';

const townsQuery = queryOptions({
  queryKey: ['shopping-cities'],
  queryFn: getShoppingCities,
  staleTime: 60_000,
  retry: false,
});

interface ShoppingAreaProps {
  value: TownChoice;
  onChange: (town?: TownChoice) => void;
  /** Takes the place of the chosen town's name on the button. */
  areaLabel?: string;
  /**
   * Told whether the list of towns is open: results that come meanwhile must not scroll the page away from it. The
   * caller gives each new search another `key`, which closes the list.
   */
  onChoosing?: (isChoosing: boolean) => void;
}

/** Says where a search looks, and lets the customer choose another town. */
export function ShoppingArea({ value, onChange, areaLabel, onChoosing }: ShoppingAreaProps) {
  const [open, setOpen] = useState(false);
  useEffect(() => {
    if (!open || !onChoosing) return;
    onChoosing(true);
    return () => onChoosing(false);
  }, [open, onChoosing]);
  // If a town is chosen, the towns are read even while their list is closed: the button names the chosen one.
  const towns = useQuery({ ...townsQuery, enabled: open || value !== undefined });
  const named = towns.data?.cities?.find(({ city_id }) => city_id === value)?.name;
  const label = value === undefined ? 'Near me' : value === 'NEARBY' ? 'My town' : (named ?? 'Chosen town');
  const choose = (town?: TownChoice) => {
    setOpen(false);
    onChange(town);
  };
  return (
    <View style={styles.column}>
      <View style={styles.button}>
        <Button
          variant="secondary"
          size="sm"
          icon="location"
          testID="shopping-area"
          expanded={open}
          onPress={() => setOpen(!open)}
        >
          {areaLabel ?? label}
        </Button>
      </View>
      {open && (
        <IntoView>
          <TownCard towns={towns} onChoose={choose} onClose={() => setOpen(false)} />
        </IntoView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // In a row that wraps, the open card would run over the edge.
  column: { gap: 8, maxWidth: '100%' },
  button: { alignItems: 'flex-start' },
});
