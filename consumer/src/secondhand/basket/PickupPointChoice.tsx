/*
 * Lets the customer pick the point where a second-hand order is collected. The points, their town
 * and its note come from the checkout's points query, and a pick goes back through choose, after
 * which the checkout asks the price for that point. Parts orders get a card for each point, other
 * orders a drop-down, and both hand on the same station id. Loading, failure and a town without
 * points have their own texts, and a button leads to the saved places.
 */
import { Button, ChoiceCard, failureOf, LoadError, Select, Stack, Text, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { joined } from '../../texts/joined';
import type { UsedCheckout } from './useUsedCheckout';

interface PickupPointChoiceProps {
  checkout: UsedCheckout;
  disabled: boolean;
}

/** Where the customer collects the things. */
export function PickupPointChoice({ checkout, disabled }: PickupPointChoiceProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { points, choices, choose, isOffered, isPartsOrder } = checkout;
  // Until the points query has answered there is no data, so town and note are undefined, the
  // options are empty, and neither list appears.
  const { town, note } = points.data ?? {};
  const options = points.data?.options ?? [];
  // The station id in choices outlives a change of town. If it is s1 and the new options hold only
  // s2, isOffered is false and nothing is marked as chosen, so the customer has to pick again.
  const chosen = isOffered ? choices.stationId : undefined;
  return (
    <>
      {points.isError && <LoadError compact {...failureOf(points)} title="Couldn't load pickup points" />}
      {points.isFetching && !points.data && <ThemedText tone="muted">Finding pickup points…</ThemedText>}
      {(town || note) && (
        <Stack gap={1}>
          {town && (
            <ThemedText>
              Collect in <Text style={styles.town}>{town}</Text>
            </ThemedText>
          )}
          {note && <ThemedText tone="muted">{note}</ThemedText>}
        </Stack>
      )}
      {points.data && (
        <>
          <ThemedText>
            {options.length > 0
              ? 'To collect in another town, choose a place there.'
              : 'There is no pickup point here yet. Choose a place in another town.'}
          </ThemedText>
          <Button variant="secondary" disabled={disabled} onPress={() => navigation.navigate('SavedLocations')}>
            My places
          </Button>
        </>
      )}
      {isPartsOrder && options.length > 0 && (
        <Stack gap={2}>
          <ThemedText variant="heading">Choose where to collect</ThemedText>
          {options.map(({ station_id, name, address }) => (
            <ChoiceCard
              key={station_id}
              icon="warehouse"
              label={joined([name, address], ' · ')}
              selected={station_id === chosen}
              disabled={disabled}
              onPress={() => choose({ stationId: station_id })}
            />
          ))}
        </Stack>
      )}
      {!isPartsOrder && options.length > 0 && (
        <Select
          label="Where will you collect?"
          icon="warehouse"
          value={chosen}
          options={options.map(({ station_id, name, address, town: place }) => ({
            value: station_id,
            label: joined([place, joined([name, address], ' - ')], ' · '),
          }))}
          searchable={options.length > LONG_LIST}
          disabled={disabled}
          onValueChange={(stationId) => choose({ stationId })}
        />
      )}
    </>
  );
}

/**
 * Eight points still come without a search field, nine bring it.
 */
const LONG_LIST = 8;

const styles = StyleSheet.create({ town: { fontWeight: '700' } });
