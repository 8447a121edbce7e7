/*
 * Draws the goods of a request and, while a price is being given, a field under each product. The
 * fields hold no state: their text comes from `typed` or the latest quote through priceText, and
 * each change goes back up as a whole new map. The sentences under a field are worked out from its
 * current text, and those with an amount vanish while it is no valid price.
 */
import { AmountInput, countOf, formatUgx, Icon, Stack, ThemedText } from '@marevo/ui';
import { tradeUnitText, unitLabel } from '@marevo/ui/trade';
import { StyleSheet, View } from 'react-native';
import { moneyText } from '../records/moneyText';
import type { MerchantPriceRequest, PriceRequestLine } from '../records/PriceRequest';
import { CommissionEstimate0211 } from '../selling/commission/CommissionEstimate0211';
import { unitsLabel } from '../selling/offerTerms/unitWords';
import { FramedPhoto } from '../shared/FramedPhoto';
import { priceInCents } from '../shared/priceInCents';
import { linesOf, priceText, type TypedPrices } from './requestPrices';

interface RequestGoodsProps {
  /**
   * Supplies the lines through linesOf: those of the latest quote, or those first asked for if
   * there is none.
   */
  request: MerchantPriceRequest;
  /**
   * The shop alone sees what the buyer pays and its own estimate after commission.
   */
  isBuyer: boolean;
  /** The latest price is from the other side, and not the user's own to correct. */
  isOthersPrice: boolean;
  /** Shows a field for each price. */
  typed?: TypedPrices;
  disabled: boolean;
  /**
   * Receives all typed prices with one entry replaced, keyed by product id. The caller has to keep
   * the map, or the field falls back to the latest price.
   */
  onType: (prices: TypedPrices) => void;
}

/** The goods of a price request, each with its latest price. */
export const RequestGoods = ({ request, isBuyer, isOthersPrice, typed, disabled, onType }: RequestGoodsProps) => (
  <Stack>
    {linesOf(request).map((line) => {
      const { merchant_product_id: id, product_name, photo_url, quantity, trade_unit, stock_factor, unit_price } = line;
      // Stays undefined without `typed`, which hides the field and everything that depends on it.
      // An emptied field gives a string instead, so the comparisons below are with undefined and
      // not for truth.
      const price = typed && priceText(line, typed);
      return (
        <Stack key={id} gap={3}>
          <View style={styles.row}>
            <FramedPhoto uri={photo_url} name={product_name} size={70} fallback={<Icon name="package" size={32} />} />
            <View style={styles.words}>
              <ThemedText variant="subheading">{product_name}</ThemedText>
              <ThemedText variant="heading" accessibilityRole="text">
                {`${quantity} ${tradeUnitText(trade_unit, 'selling units')}`}
              </ThemedText>
              {!!stock_factor && stock_factor > 1 && (
                <ThemedText variant="bodySmall" tone="muted">{`${countOf(stock_factor, 'item')} in each`}</ThemedText>
              )}
              {unit_price && <ThemedText variant="numeric">{`${moneyText(unit_price)} each`}</ThemedText>}
            </View>
          </View>
          {price !== undefined && (
            <AmountInput
              aboveZero
              isGiven={isOthersPrice}
              cents
              label="Your price for one (UGX)"
              helperText={isBuyer ? undefined : whatBuyerPays(price, line)}
              editable={!disabled}
              value={price}
              onChange={(text) => onType({ ...typed, [id]: text })}
            />
          )}
          {price !== undefined && !!stock_factor && stock_factor > 1 && (
            <ThemedText>
              {`For one ${unitLabel(trade_unit)} of ${countOf(stock_factor, 'item')}${perItem(price, stock_factor)}.`}
            </ThemedText>
          )}
          {price !== undefined && !isBuyer && <CommissionEstimate0211 wholesale merchantProductId={id} price={price} />}
        </Stack>
      );
    })}
  </Stack>
);

/** Tells the shop when it has typed the price of one item in place of a whole box. */
function whatBuyerPays(price: string, { quantity, trade_unit }: PriceRequestLine): string | undefined {
  // Text that is no price, or no price yet, gives no sentence.
  const cents = priceInCents(price);
  if (!cents) return undefined;
  // Left out for a single unit, where it would repeat the first amount. With 2,150.5 typed for 30
  // boxes, 215,050 cents / 100 × 30 gives 64,515.
  const all = quantity > 1 && `${formatUgx((cents / 100) * quantity)} for ${quantity} ${unitsLabel(trade_unit)}`;
  return `The buyer pays ${formatUgx(cents / 100)} for one ${unitLabel(trade_unit)}${all ? `, ${all}` : ''}.`;
}

/**
 * Continues the sentence about the box, so it starts with a comma and is empty without a valid
 * price. 1,900 for a box of 10 is 190,000 cents / 100 / 10 = 190 per item.
 */
function perItem(price: string, items: number): string {
  const cents = priceInCents(price);
  return cents ? `, so ${formatUgx(cents / 100 / items)} per item` : '';
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 2 },
});
