/*
 * Shows one quote: its status, total, validity and terms, then a row for each product. It keeps no
 * state. When the parent passes `typed`, rows also get a price field, and what is typed goes back
 * through `onType`.
 */
import { AmountInput, Divider, formatDeadline, formatMoneyText, Stack, ThemedText } from '@marevo/ui';
import { tradeUnitText } from '@marevo/ui/trade';
import type { BusinessPriceQuote } from '../../../records/business/wholesale';
import type { TypedPrices } from './priceRequestRules';
import { sourcingStatus } from './sourcingStatus';

interface LatestPriceProps {
  quote: BusinessPriceQuote;
  /** The status of the request that this price answers. */
  requestStatus: string;
  /** Shows a field for the price of each product. */
  typed?: TypedPrices;
  disabled: boolean;
  /**
   * Gets an object with just the product that was edited, not the full set of prices.
   */
  onType: (prices: TypedPrices) => void;
}

/** Both sides have said yes to the latest price. */
const AGREED = ['ACCEPTED', 'CONVERTED'];

/** The latest price of a request, line by line. */
export function LatestPrice({ quote, requestStatus, typed, disabled, onType }: LatestPriceProps) {
  const { goods_total, valid_until, terms, lines } = quote;
  // An active quote takes the status of its request until both sides agree: ACTIVE under COUNTERED
  // reads "Waiting for supplier". Otherwise the quote speaks for itself, so EXPIRED under ACCEPTED
  // reads "Expired".
  const status = quote.status === 'ACTIVE' && !AGREED.includes(requestStatus) ? requestStatus : quote.status;
  return (
    <Stack gap={3}>
      <Divider />
      <Stack gap={1}>
        <ThemedText variant="label" tone="muted">{`Latest price · ${sourcingStatus(status)}`}</ThemedText>
        <ThemedText variant="heading" accessibilityRole="text">
          {`${formatMoneyText(goods_total)} for goods`}
        </ThemedText>
        <ThemedText>{`Valid until ${formatDeadline(valid_until)}`}</ThemedText>
        {terms && <ThemedText>{terms}</ThemedText>}
      </Stack>
      {lines.map(({ merchant_product_id: id, product_name, quantity, trade_unit, unit_price }) => {
        // Undefined means no field, either because no counter price is being typed or because this
        // product has no entry. An empty string still shows the field, so it doesn't vanish when
        // the user clears it.
        const price = typed?.[id];
        return (
          <Stack key={id} gap={2}>
            <ThemedText>
              {[
                product_name,
                `${quantity} ${tradeUnitText(trade_unit, 'units')}`,
                unit_price ? `${formatMoneyText(unit_price)} each` : 'Price not given',
              ].join(' · ')}
            </ThemedText>
            {price !== undefined && (
              <AmountInput
                aboveZero
                isGiven
                cents
                label="Your price per selling unit (UGX)"
                accessibilityLabel={`Your price per selling unit (UGX): ${product_name}`}
                editable={!disabled}
                value={price}
                onChange={(text) => onType({ [id]: text })}
              />
            )}
          </Stack>
        );
      })}
    </Stack>
  );
}
