/*
 * Lists the chosen listings from the market's shared state and opens the comparison with their
 * ids. It keeps no state of its own: a button dispatches, and the tray is drawn again from what
 * results.
 */
import { Button, Card, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { MarketSearch } from './useMarketSearch';

/** The listings chosen for a comparison, and the way to it. */
export function CompareTray({ search: { market, state, dispatch, online } }: { search: MarketSearch }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { choices } = state;
  // The choices a and c travel to the next screen as the text `a,c`.
  const ids = choices.map(({ listingId }) => listingId).join(',');
  const compare = () =>
    navigation.navigate('AssetCompare', {
      ids,
      ...(market.vertical === 'MOTORS' ? { motors: true } : { property: true }),
    });
  // Removing sends the same `chosen` action as a tap on a card, and relies on it to take out a
  // listing that is already in.
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText>{`${market.words.tapToCompare} (${choices.length}/4).`}</ThemedText>
        {choices.map((choice) => (
          <Button
            key={choice.listingId}
            variant="secondary"
            size="sm"
            icon="close"
            onPress={() => dispatch({ type: 'chosen', choice })}
          >
            {`Remove ${choice.title}`}
          </Button>
        ))}
        <Button disabled={choices.length < 2 || !online} onPress={compare}>
          {`Compare ${choices.length} ${market.words.several}`}
        </Button>
      </Stack>
    </Card>
  );
}
