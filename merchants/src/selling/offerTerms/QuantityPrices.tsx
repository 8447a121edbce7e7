/*
 * Lists the lower prices for bigger orders and lets the user add, change and remove them. The list
 * lives in the editor's form: every action here builds a new `tiers` array and passes it to
 * `change`, and the rows are drawn again from the result. QuantityPriceFields keeps no state, but
 * reports typed text upwards and shows what a buyer would pay once the price is truly lower.
 */
import { AmountInput, Button, Card, CountInput, formatUgx, IntoView, Stack, ThemedText } from '@marevo/ui';
import { unitLabel } from '@marevo/ui/trade';
import { Fragment, useState } from 'react';
import { priceDigits, priceInCents } from '../../shared/priceInCents';
import { CommissionEstimate0211 } from '../commission/CommissionEstimate0211';
import { CountChoices } from './CountChoices';
import { isCount, MAX_QUANTITY_PRICES, numberIn, type QuantityPrice } from './offerForm';
import { unitsLabel } from './unitWords';
import type { OfferEditor } from './useOfferEditor';

interface QuantityPricesProps {
  editor: OfferEditor;
  productId: string;
}

/** Lower prices for buyers who order more. */
export function QuantityPrices({ editor, productId }: QuantityPricesProps) {
  const { form, change, isLocked } = editor;
  const { price, tiers, tradeUnit } = form;
  // The number of prices on the first render, kept from then on. With two at the start, a third
  // stands at place 2, which is not below 2, and so is scrolled into view; the first two never
  // move the screen.
  const [first] = useState(tiers.length);
  // Merges into one price and leaves the others as they are. A row can thus send `min` alone
  // without losing its `price`.
  const changeTier = (place: number, fields: Partial<QuantityPrice>) =>
    change({ tiers: tiers.map((tier, at) => (at === place ? { ...tier, ...fields } : tier)) });
  return (
    <Stack>
      <Stack gap={1}>
        <ThemedText variant="subheading">Lower price for more</ThemedText>
        <ThemedText>
          {`Normal price: ${priceInCents(price) ? formatUgx(priceDigits(price)) : 'Enter price above'} for one ${unitLabel(tradeUnit)}.`}
        </ThemedText>
        {tiers.length === 0 && (
          <ThemedText tone="muted">Optional. Add a lower price when someone buys more.</ThemedText>
        )}
      </Stack>
      {tiers.map((tier, place) => {
        // A new price takes the place of the button. Most of its fields would stand below the screen.
        const Frame = place < first ? Fragment : IntoView;
        // Key and name both follow the place. If Price 1 of three is removed, the former Price 2
        // becomes Price 1; its fields show the right values because they are drawn from `tier`.
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: two prices may be typed alike
          <Frame key={place}>
            <QuantityPriceFields
              name={`Price ${place + 1}`}
              tier={tier}
              count={tiers.length}
              normalPrice={price}
              unit={tradeUnit}
              productId={productId}
              disabled={isLocked}
              onChange={(fields) => changeTier(place, fields)}
              onRemove={() => change({ tiers: tiers.filter((_, at) => at !== place) })}
            />
          </Frame>
        );
      })}
      <Button
        block
        variant="secondary"
        icon="plus"
        disabled={isLocked || tiers.length >= MAX_QUANTITY_PRICES}
        onPress={() => change({ tiers: [...tiers, { min: '', price: '' }] })}
      >
        Add a lower price
      </Button>
      <ThemedText variant="bodySmall" tone="muted">
        Buyers with their own special price use that price instead.
      </ThemedText>
    </Stack>
  );
}

interface QuantityPriceFieldsProps {
  name: string;
  tier: QuantityPrice;
  /** How many such prices there are. */
  count: number;
  /**
   * As typed, so it may be blank or unusable; no comparison is then shown.
   */
  normalPrice: string;
  unit: string;
  productId: string;
  disabled: boolean;
  onChange: (fields: Partial<QuantityPrice>) => void;
  onRemove: () => void;
}

/**
 * Works on text as typed and judges it on each render. For a normal price of 10,000 and 9,000 from
 * 10 boxes, it compares 900000 with 1000000 cents and shows a total of 900000 × 10 / 100 = UGX
 * 90,000. An equal or higher price gets no such lines, though its commission estimate still
 * appears.
 */
function QuantityPriceFields({
  name,
  tier,
  count,
  normalPrice,
  unit,
  productId,
  disabled,
  onChange,
  onRemove,
}: QuantityPriceFieldsProps) {
  const { min, price } = tier;
  const quantity = numberIn(min);
  // Compared in cents, since the typed strings would compare by character: "9000" comes after
  // "10000".
  const [cents, normalCents] = [priceInCents(price), priceInCents(normalPrice)];
  // Not always a boolean: `&&` passes on its first falsy operand. The choice below therefore ends
  // in null, as React Native cannot draw a bare 0 outside a text element.
  const isLower = isCount(min, 2) && cents && normalCents && cents < normalCents;
  return (
    <Card padding="sm">
      <Stack gap={3}>
        <ThemedText variant="subheading">{name}</ThemedText>
        <CountInput
          label={`How many ${unitsLabel(unit)} or more?`}
          value={min}
          editable={!disabled}
          onChangeText={(typed) => onChange({ min: typed })}
        />
        <CountChoices
          about={name}
          counts={[5, 10, 20, 50, 100]}
          value={quantity}
          disabled={disabled}
          onChoose={(chosen) => onChange({ min: chosen })}
        />
        <AmountInput
          aboveZero
          cents
          isGiven
          label={`New price for one ${unitLabel(unit)} (UGX)`}
          value={price}
          editable={!disabled}
          onChange={(typed) => onChange({ price: typed })}
        />
        {isLower ? (
          <Stack gap={1}>
            <ThemedText>{`Buy ${quantity} or more: ${formatUgx(priceDigits(price))} each`}</ThemedText>
            <ThemedText>{`At ${quantity}: ${formatUgx((cents * quantity) / 100)} total for goods`}</ThemedText>
          </Stack>
        ) : null}
        <CommissionEstimate0211 wholesale merchantProductId={productId} price={price} />
        {/* A new button after each removal: otherwise a double tap would remove the next price, too. */}
        <Button
          key={count}
          size="sm"
          variant="secondary"
          icon="trash"
          about={name}
          disabled={disabled}
          onPress={onRemove}
        >
          Remove this price
        </Button>
      </Stack>
    </Card>
  );
}
