/*
 * Turns an offer row into the short texts that a buyer reads about price, unit, smallest order and
 * stock. Each function falls back step by step where the row lacks a value.
 */
import { tradeUnitText } from '@marevo/ui/trade';
import { moneyText } from '../../records/moneyText';
import type { WholesaleOfferRow } from '../../records/WholesaleOffer';

export const offerPrice = ({ price_at_minimum, standard_unit_price }: WholesaleOfferRow): string =>
  moneyText(price_at_minimum?.unit_price ?? standard_unit_price);

/** What the price is for, such as "per bag of 20". */
export function priceUnit(offer: WholesaleOfferRow): string {
  const { price_per, trade_unit, units_per_trade_unit, price_at_minimum } = offer;
  // Needs both fields: BAG with 20 gives " of 20", while a missing unit or a count of 0 gives
  // nothing.
  const content = trade_unit && units_per_trade_unit ? ` of ${units_per_trade_unit}` : '';
  const unit = price_per || tradeUnitText(trade_unit, 'unit') + content;
  return `per ${unit}${price_at_minimum ? '' : ' · normal price'}`;
}

export function smallestOrder(offer: WholesaleOfferRow, isHealth: boolean): string {
  const { price_at_minimum, minimum_valid_quantity, min_order_quantity, trade_unit } = offer;
  // Only null or undefined moves on to the next source; with none left, the quantity is 1.
  const quantity = price_at_minimum?.quantity ?? minimum_valid_quantity ?? min_order_quantity ?? 1;
  return `Buy at least ${quantity}${isHealth ? ` ${tradeUnitText(trade_unit, 'unit')}(s)` : ''}`;
}

/** The shop can fill the smallest order, as far as we know. */
export const hasEnough = ({ stock_sufficient_for_minimum }: WholesaleOfferRow): boolean =>
  stock_sufficient_for_minimum !== false;

export function stockText(offer: WholesaleOfferRow): string | null {
  if (!hasEnough(offer)) return 'Not enough stock for the smallest order';
  const { available_trade_units: available } = offer;
  // Tests the type, not truthiness, so that 0 still reads "0 available".
  return typeof available === 'number' ? `${available} available` : null;
}
