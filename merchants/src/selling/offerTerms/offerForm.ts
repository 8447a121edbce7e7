import { amountToType, typedCount } from '@marevo/ui';
import type { TradeUnit } from '@marevo/ui/trade';
import { holds, type ShownIn } from '@marevo/ui/writes';
import type { OfferTerms } from '../../api/calls/sellerShop';
import type { WholesaleOfferTerms } from '../../records/SellerOffer';
import { priceDigits, priceInCents } from '../../shared/priceInCents';

/** A lower price from a quantity on, as typed. */
export interface QuantityPrice {
  min: string;
  price: string;
}

/** The terms of an offer while a shop edits them, as typed. */
export interface WholesaleOfferForm {
  price: string;
  /** The smallest order. */
  moq: string;
  /** The goods are sold only in multiples of this. */
  multiple: string;
  tradeUnit: TradeUnit | '';
  /** The pack size: how much of the stock one selling unit takes. */
  perUnit: string;
  tiers: QuantityPrice[];
  visibility: WholesaleOfferTerms['visibility'];
  enabled: boolean;
}

export const MAX_QUANTITY_PRICES = 20;

const MAX_COUNT = 2_147_483_647;
const MAX_PACK = 1_000_000;

const typed = (count: number | null) => (count === null ? '' : String(count));

export const initialOfferForm = (offer?: WholesaleOfferTerms | null): WholesaleOfferForm => ({
  price: amountToType(offer?.unit_price),
  moq: typed(offer?.min_order_quantity ?? null),
  multiple: typed(offer?.order_multiple ?? null),
  tradeUnit: offer?.trade_unit ?? '',
  perUnit: typed(offer?.units_per_trade_unit ?? null),
  tiers: (offer?.tiers ?? []).map(({ min_quantity, unit_price }) => ({
    min: typed(min_quantity),
    price: amountToType(unit_price),
  })),
  visibility: offer?.visibility ?? 'ALL_BUYERS',
  enabled: offer?.enabled ?? true,
});

/** A field left empty counts as one. */
export function numberIn(text: string): number {
  const digits = typedCount(text);
  return digits === '' ? 1 : Number(digits);
}

export function isCount(text: string, least = 1, most = MAX_COUNT): boolean {
  const digits = typedCount(text);
  return !!digits && Number(digits) >= least && Number(digits) <= most;
}

const isEmptyOrCount = (text: string, most?: number) => text === '' || isCount(text, 1, most);

/** What keeps the terms from being saved: the first problem, or null. */
export function offerProblem({ price, moq, multiple, perUnit, tradeUnit, tiers, enabled }: WholesaleOfferForm) {
  if (!priceInCents(price)) return 'Enter a price above zero.';
  if (!isEmptyOrCount(moq)) return 'Smallest order must be a whole number of 1 or more.';
  if (!isEmptyOrCount(multiple)) return 'Order groups must be a whole number of 1 or more.';
  if (!isEmptyOrCount(perUnit, MAX_PACK)) return 'Enter a whole number of stock items (1 to 1,000,000).';
  if (!tradeUnit && numberIn(perUnit) > 1) return NO_UNIT;
  if (tiers.length > MAX_QUANTITY_PRICES) return 'Use at most 20 quantity prices.';
  return tiersProblem(tiers) ?? (enabled && !isFalling(price, tiers) ? NOT_LOWER : null);
}

export const NO_UNIT = 'Choose how you sell this product.';
const NOT_LOWER = 'Each bigger order must have a lower price for one.';

function tiersProblem(tiers: QuantityPrice[]): string | null {
  const known = new Set<number>();
  for (const { min, price } of tiers) {
    if (!isCount(min, 2)) return 'Each quantity price must start at 2 or more.';
    if (!priceInCents(price)) return 'Enter a price above zero for each quantity.';
    if (known.has(numberIn(min))) return 'Use a different quantity for each price.';
    known.add(numberIn(min));
  }
  return null;
}

/** Whether a bigger order always has a lower price for one, in whichever order the prices were typed. */
function isFalling(price: string, tiers: QuantityPrice[]): boolean {
  const sorted = [...tiers].sort((one, other) => numberIn(one.min) - numberIn(other.min));
  const prices = [price, ...sorted.map((tier) => tier.price)].map((one) => priceInCents(one) ?? 0);
  return prices.every((cents, place) => place === 0 || cents < (prices[place - 1] ?? 0));
}

export const offerPayload = (form: WholesaleOfferForm, expected_version: number | null): OfferTerms => ({
  expected_version,
  unit_price: priceDigits(form.price),
  min_order_quantity: typedCount(form.moq) || null,
  order_multiple: typedCount(form.multiple) || null,
  trade_unit: form.tradeUnit || null,
  units_per_trade_unit: typedCount(form.perUnit) || null,
  visibility: form.visibility,
  enabled: form.enabled,
  tiers: form.tiers.map(({ min, price }) => ({ min_quantity: numberIn(min), unit_price: priceDigits(price) })),
});

/** Prices and quantities of farm goods belong to their pack: a new pack begins without them, and not on sale. */
export function changeFarmOfferPack(
  form: WholesaleOfferForm,
  tradeUnit: WholesaleOfferForm['tradeUnit'],
  perUnit: string,
): WholesaleOfferForm {
  if (tradeUnit === form.tradeUnit && perUnit === form.perUnit) return form;
  return { ...form, tradeUnit, perUnit, price: '', moq: '', multiple: '', tiers: [], enabled: false };
}

/** The fewest that a buyer can order in whole groups; null while the fields hold no such number. */
export function smallestOrder({ moq, multiple }: WholesaleOfferForm): number | null {
  const group = numberIn(multiple);
  const fewest = Math.ceil(numberIn(moq) / group) * group;
  return Number.isSafeInteger(fewest) && fewest > 0 ? fewest : null;
}

/** What was left empty counts as one. */
const withOnes = <Terms extends WholesaleOfferTerms | OfferTerms>(terms: Terms) => ({
  ...terms,
  min_order_quantity: Number(terms.min_order_quantity ?? 1),
  order_multiple: Number(terms.order_multiple ?? 1),
  units_per_trade_unit: Number(terms.units_per_trade_unit ?? 1),
});

const SHOWN: ShownIn<WholesaleOfferTerms, OfferTerms> = {
  expected_version: null,
  unit_price: ({ unit_price }) => unit_price,
  min_order_quantity: ({ min_order_quantity }) => min_order_quantity,
  order_multiple: ({ order_multiple }) => order_multiple,
  trade_unit: ({ trade_unit }) => trade_unit,
  units_per_trade_unit: ({ units_per_trade_unit }) => units_per_trade_unit,
  visibility: ({ visibility }) => visibility,
  enabled: ({ enabled }) => enabled,
  tiers: ({ tiers }) => tiers.map(({ min_quantity, unit_price }) => ({ min_quantity, unit_price })),
  farmScope: null,
};

/** Whether an offer has the terms that were sent, however the server writes its numbers. */
export const holdsTerms = (offer: WholesaleOfferTerms | null, sent: OfferTerms): boolean =>
  offer !== null && holds(withOnes(offer), withOnes(sent), SHOWN);
