/*
 * Draws the vehicles and the property that were found, with one layout for both. The two exported
 * components differ only in the Market they pass: its words, the facts on a card and the two ways
 * out. MarketResults reads the search and the cards from the block's untyped fields and leaves the
 * title and the number of cards to ResultsFrame. The same search is shown as the scope and handed
 * on when the customer opens the market.
 */
import { Button, Card, formatNumber, formatUgx, Stack, ThemedText } from '@marevo/ui';
import { textOf } from '../../../records/assistant/blockFields';
import { joined } from '../../../texts/joined';
import type { BlockProps, MarketSearch } from '../BlockContext';
import { BlockPhoto } from '../BlockPhoto';
import { ResultsFrame } from './ResultsFrame';

interface Market {
  titles: { failed: string; found: string; none: string };
  more: string;
  open: { listing: string; market: string };
  /**
   * Gives the values for the small line under the price, which is left out if they join to an
   * empty text.
   */
  facts: (card: Record<string, unknown>) => unknown[];
  /**
   * Absent if the context can't open a listing. The cards then have no button.
   */
  onListing?: (listingId: string) => void;
  onMarket?: (search: MarketSearch) => void;
}

/** Vehicles that the assistant found. */
export const MotorResults = ({ block, ctx }: BlockProps) => (
  <MarketResults
    block={block}
    ctx={ctx}
    market={{
      titles: { failed: 'Could not check vehicles', found: 'Vehicles for sale', none: 'No matching vehicles' },
      more: 'More vehicles may be available.',
      open: { listing: 'See vehicle', market: 'Open Marevo Motors' },
      // A year that is missing or 0 becomes an empty text instead of being shown as a number.
      facts: ({ year, district }) => [year ? String(year) : '', district],
      onListing: ctx.openMotor,
      onMarket: ctx.openMotors,
    }}
  />
);

/** Property that the assistant found. */
export const PropertyResults = ({ block, ctx }: BlockProps) => (
  <MarketResults
    block={block}
    ctx={ctx}
    market={{
      titles: { failed: 'Could not check property', found: 'Property for sale', none: 'No matching property' },
      more: 'More property may be available.',
      open: { listing: 'See property', market: 'Open Marevo Property' },
      facts: ({ district }) => [district],
      onListing: ctx.openProperty,
      onMarket: ctx.openPropertyMarket,
    }}
  />
);

function MarketResults({ block, ctx, market }: BlockProps & { market: Market }) {
  const { titles, more, open, facts, onListing, onMarket } = market;
  const [words, district, maxPrice] = [textOf(block.query), textOf(block.district), textOf(block.max_price)];
  // Without a highest price this stays an empty text, so the scope claims no limit.
  const ceiling = maxPrice && `Asking price up to ${formatUgx(maxPrice)}`;
  return (
    <ResultsFrame
      block={block}
      titles={titles}
      scope={joined([district || 'All districts', ceiling], ' · ')}
      more={more}
      closing="Open the listing for live availability and verification."
      action={
        onMarket && {
          label: open.market,
          // An empty price is turned into undefined, since maxPrice is optional in MarketSearch.
          // Words and district are required there and may be empty.
          onPress: () => onMarket({ words, district, maxPrice: maxPrice || undefined }),
        }
      }
    >
      {(card) => {
        const [id, title] = [textOf(card.listing_id), textOf(card.title)];
        const line = joined(facts(card), ' · ');
        return (
          <Card key={id}>
            <Stack gap={2}>
              <BlockPhoto uri={card.photo_url} name={title} height={160} />
              <ThemedText variant="subheading">{title}</ThemedText>
              <ThemedText>{priceLine(card)}</ThemedText>
              {line !== '' && <ThemedText variant="bodySmall">{line}</ThemedText>}
              {onListing && (
                <Button about={title} disabled={ctx.busy} onPress={() => onListing(id)}>
                  {open.listing}
                </Button>
              )}
            </Stack>
          </Card>
        );
      }}
    </ResultsFrame>
  );
}

/**
 * The currency is the card's own, unlike the ceiling in the scope, which formatUgx writes. Without
 * a price the line reads "Price not provided · Asking price".
 */
function priceLine({ asking_price, currency }: Record<string, unknown>): string {
  const price = textOf(asking_price);
  return `${price ? `${textOf(currency)} ${formatNumber(price)}` : 'Price not provided'} · Asking price`;
}
