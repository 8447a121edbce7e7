/*
 * Draws the buying part of an offer's page from one reviewed offer and its quote. BuyCard hands
 * the same props to the parts for price, stock, quantity and total, and a newly chosen quantity
 * goes back through offer.change with chooseQuantity. While isCurrent is false, the price, stock
 * and total give way to placeholder text, so that no old figure is read as today's. mayBuy opens
 * saving and price requests, and assistedDiscovery adds the notes for agents.
 */
import {
  Button,
  Card,
  countOf,
  Divider,
  failureOf,
  formatUgx,
  InlineAlert,
  LoadError,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { useAuth } from '../session/MerchantAuthContext';
import { AgentsBuyAgain } from '../shared/AgentsBuyAgain';
import { MEMBERS_ADD_GOODS } from '../shared/NothingBought';
import { ReadFailed } from '../shared/ReadFailed';
import { AskForPrice } from './buying/AskForPrice';
import { SaveGoods } from './buying/SaveGoods';
import { chooseQuantity } from './offerState';
import { QuantityChoice } from './quantity/QuantityChoice';
import type { OfferPartProps } from './useOffer';

/** Today's price, the quantity and its total, and what a buyer does with the goods. */
export function BuyCard(part: OfferPartProps) {
  const { offer, review } = part;
  const { answer, buyer, change, mayBuy } = offer;
  const { assistedDiscovery } = useAuth();
  // A missing minimum becomes NaN or 0 here. Neither is greater than 0, so the line about the
  // shop's minimum is then left out.
  const minimumTotal = Number(review.supplier.min_order_value);
  return (
    <Card>
      <Stack>
        <PriceFacts {...part} />
        {answer.isError && (
          <>
            <LoadError compact {...failureOf(answer)} />
            <Button variant="secondary" block onPress={() => change(chooseQuantity())}>
              Start with smallest order
            </Button>
          </>
        )}
        <StockFacts {...part} />
        <Divider />
        {assistedDiscovery && <ThemedText tone="muted">{MEMBERS_ADD_GOODS}</ThemedText>}
        <QuantityChoice {...part} />
        <GoodsTotal {...part} />
        {minimumTotal > 0 && (
          <ThemedText variant="bodySmall">{`Shop minimum total: ${formatUgx(minimumTotal)}`}</ThemedText>
        )}
        {mayBuy && <SaveGoods {...part} />}
        {buyer.isError && <ReadFailed compact query={buyer} />}
        {mayBuy && <AskForPrice {...part} />}
        {assistedDiscovery && <AgentsBuyAgain />}
      </Stack>
    </Card>
  );
}

/** Stands in for a line without text, so that the buttons below stay under the finger. */
const EMPTY_LINE = '\u00a0';

/**
 * A price source that is not listed gives undefined in the lookup, and the price then stands
 * without a label.
 */
const PRICE_SOURCES: Record<string, string> = {
  NEGOTIATED: 'Your special price',
  TIER: 'Price for this quantity',
};

function PriceFacts({ offer: { isCurrent }, review, unit }: OfferPartProps) {
  const { pack, units_per_trade_unit: pieces } = review.offer;
  const { unit_price, price_source, next_tier } = review.quote;
  // The label's line is drawn if this price has a source text or if a next tier exists. With a
  // next tier alone it is blank, which holds the room for the label that a larger quantity can
  // bring. It is also blank while the price is being checked.
  const source = PRICE_SOURCES[price_source];
  return (
    <Stack gap={1}>
      <ThemedText variant="title" accessibilityRole="text" accessibilityLiveRegion="polite">
        {isCurrent ? formatUgx(unit_price) : 'Checking price…'}
      </ThemedText>
      <ThemedText>{`For 1 ${unit}`}</ThemedText>
      {pieces && <ThemedText tone="muted">{`${countOf(pieces, 'item')} in each ${unit}`}</ThemedText>}
      {pack && !review.product.health_details && (
        <ThemedText tone="muted">{`Item size: ${pack.quantity} ${pack.unit ?? ''}`}</ThemedText>
      )}
      {(source || next_tier) && (
        <ThemedText variant="label" tone="accent">
          {(isCurrent && source) || EMPTY_LINE}
        </ThemedText>
      )}
    </Stack>
  );
}

/**
 * Stock, minimum and step are counted in trade units, not in single items. With a stock of 3, a
 * minimum of 10 and a step of 5, the card says "3 available now", warns about the smallest order
 * and ends with "Buy at least 10 · groups of 5". A step of 1 adds nothing to that last line.
 */
function StockFacts({ offer: { isCurrent }, review, quantities: { limits, step } }: OfferPartProps) {
  const { available_trade_units: stock } = review.availability;
  return (
    <Stack gap={1}>
      <ThemedText>{!isCurrent ? EMPTY_LINE : stock > 0 ? `${stock} available now` : 'No stock now'}</ThemedText>
      {isCurrent && stock < limits.minimum && (
        <InlineAlert tone="warning">Not enough goods for the smallest order.</InlineAlert>
      )}
      <ThemedText>{`Buy at least ${limits.minimum}${step > 1 ? ` · groups of ${step}` : ''}`}</ThemedText>
    </Stack>
  );
}

function GoodsTotal({ offer, review: { quote }, quantities: { problem, cheaper }, unit }: OfferPartProps) {
  const { assistedDiscovery } = useAuth();
  const { isCurrent, mayChoose, state, change } = offer;
  // The total belongs to the quote, not to the text being typed. As long as state.typed holds
  // something, the old total would be read as the price of the new number, so it is hidden. The
  // test is against undefined, so an empty text counts as typing too.
  if (!isCurrent || state.typed !== undefined) {
    return <ThemedText tone="muted">Check the price before continuing.</ThemedText>;
  }
  // The cheaper button chooses the smallest quantity of that tier: with a min_quantity of 20 it
  // calls chooseQuantity(20). The button reads "From 20" for an agent and "Buy 20" otherwise.
  return (
    <Stack gap={3}>
      <Stack gap={1}>
        <ThemedText variant="label">Total for goods</ThemedText>
        <ThemedText variant="title" accessibilityRole="text">
          {formatUgx(quote.line_total)}
        </ThemedText>
        {quote.contained_units && <ThemedText>{`${countOf(quote.contained_units, 'item')} in total`}</ThemedText>}
        <ThemedText variant="bodySmall" tone="muted">
          Delivery cost comes later.
        </ThemedText>
      </Stack>
      {problem && <InlineAlert tone="warning">{problem}</InlineAlert>}
      {cheaper && (
        <Button
          variant="secondary"
          block
          disabled={!mayChoose}
          onPress={() => change(chooseQuantity(cheaper.min_quantity))}
        >
          {`${assistedDiscovery ? 'From' : 'Buy'} ${cheaper.min_quantity}: ${formatUgx(cheaper.unit_price)} per ${unit}`}
        </Button>
      )}
    </Stack>
  );
}
