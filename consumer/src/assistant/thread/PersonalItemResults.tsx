/*
 * Draws the answer to a search among personal sellers as a list of cards, with a way into the
 * marketplace itself. The block's fields pass through `textOf` and `recordsOf` before use, and its
 * presentation decides both the heading and the marketplace that the last button opens.
 */
import { Button, Card, codeWords, formatUgx, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { recordsOf, textOf } from '../../records/assistant/blockFields';
import type { ShopAssistantBlock } from '../../records/assistant/ShopAssistantMessage';
import { joined } from '../../texts/joined';
import { BlockPhoto } from '../blocks/BlockPhoto';

/** Things and vehicles that people sell to each other. */
export function PersonalItemResults({ block }: { block: ShopAssistantBlock }) {
  const navigation = useNavigation<ConsumerNavigation>();
  // Checked before the cards are read, so that a search that failed isn't reported as one that
  // found nothing.
  if (block.failed === true) return <InlineAlert>Could not check personal seller items. Try again.</InlineAlert>;

  const isVehicles = block.presentation === 'MOTORS';
  const cards = recordsOf(block.cards);
  // An empty query becomes undefined, so the marketplace opens without search words. Any
  // presentation other than "MOTORS" leads to "MARKET".
  const market = { presentation: isVehicles ? 'MOTORS' : 'MARKET', q: textOf(block.query) || undefined };
  return (
    <Stack gap={3} testID="block-used-results">
      <ThemedText variant="subheading" accessibilityRole="header">
        {isVehicles ? 'Marevo Motors — Personal sellers' : 'Marevo Second Hand'}
      </ThemedText>
      {cards.length === 0 && <ThemedText>No matching items found.</ThemedText>}
      {cards.map((card) => {
        // The id serves as the card's key and as the target of its button. An empty photo address
        // leaves the picture out.
        const [listingId, title, photo] = [textOf(card.listing_id), textOf(card.title), textOf(card.photo_url)];
        return (
          <Card key={listingId}>
            <Stack gap={2}>
              {photo !== '' && <BlockPhoto uri={photo} name={title} height={144} isWhole />}
              <ThemedText variant="subheading">{title}</ThemedText>
              <ThemedText>{priceText(textOf(card.currency), textOf(card.price))}</ThemedText>
              <ThemedText variant="bodySmall" tone="muted">
                {joined([card.seller, codeWords(textOf(card.condition))], ' · ')}
              </ThemedText>
              <Button
                variant="secondary"
                about={title}
                onPress={() => navigation.navigate('UsedListing', { listingId })}
              >
                View item
              </Button>
            </Stack>
          </Card>
        );
      })}
      <Button variant="secondary" onPress={() => navigation.navigate('Used', market)}>
        Open marketplace
      </Button>
    </Stack>
  );
}

/**
 * Only UGX is turned into a number and formatted. Another currency keeps the price as it was
 * written: "USD" and "20" give "USD 20".
 */
const priceText = (currency: string, price: string) =>
  currency === 'UGX' ? formatUgx(Number(price)) : `${currency} ${price}`;
