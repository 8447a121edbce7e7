/*
 * Shows the name and normal price of the product in focus, and whether it can be given special
 * prices.
 */
import { failureOf, formatUgx, InlineAlert, LoadError, Stack, ThemedText } from '@marevo/ui';
import { unitLabel } from '@marevo/ui/trade';
import type { PricedGoods } from './usePricedGoods';

/** The product that the whole card is about, and what everybody else pays for it. */
export function FocusedGoods({ goods: { name, offer, isPriceable, query } }: { goods: PricedGoods }) {
  // The notice below waits for a reading that has succeeded and is not being repeated, so it does
  // not appear while the product is still being checked.
  const { isFetching, isError, isSuccess } = query;
  return (
    <Stack gap={2}>
      <ThemedText variant="subheading">{name ?? 'Checking product…'}</ThemedText>
      {offer && <ThemedText>{`${formatUgx(offer.unit_price)} for one ${unitLabel(offer.trade_unit)}`}</ThemedText>}
      {isError && <LoadError compact {...failureOf(query)} />}
      {isSuccess && !isPriceable && !isFetching && (
        <InlineAlert tone="warning">This product is not available for price changes.</InlineAlert>
      )}
    </Stack>
  );
}
