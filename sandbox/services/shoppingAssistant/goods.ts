import type { Block } from '../../records/assistantConversation';
import { cartsIn } from '../../records/cart';
import type { Shopper } from '../../records/shopper';
import type { World } from '../../server/World';
import { farFrom, JUST_BELONGS } from '../shopping/farFrom';
import { findSales, matches, photoOf } from '../shopping/goods';
import { canBeOrdered } from '../shopping/liveAnimals';
import { productsIn, type Sale, saleOf } from '../shopping/marketplace';
import { missingChoice } from '../shopping/productPage';
import { packsFor } from '../shopping/searchQuestion';
import { wordsFor } from '../shopping/soldWords';
import { piecesIn } from '../shopping/specialGoods';
import { deliveryFee } from './deliveryFee';
import type { Sentence, Thing } from './readSentence';

const MOST_CARDS = 6;

export function productCard(world: World, sale: Sale, units?: number) {
  const { product, offer, shop } = sale;
  // What comes in sizes, or is made as its buyer likes it, is chosen on its own page.
  const fit = product.variant || missingChoice(sale) ? 'CHOOSE' : units && 'EXACT';
  return {
    merchant_product_id: offer.id,
    product_id: product.id,
    name: product.name,
    price: offer.price,
    merchant_name: shop.name,
    photo_url: photoOf(product),
    highlights: [],
    reasons: [{ code: 'SELLER_OPEN' }],
    trade_offs: [],
    availability: canBeOrdered(sale) ? 'AVAILABLE' : 'UNAVAILABLE',
    availability_confirmed_at: world.timeIn(-3 * 3600),
    checked_at: world.timeIn(0),
    ...(fit && { quantity_fit: fit }),
    ...(units && { units_needed: units, item_subtotal: units * offer.price }),
    actions: canBeOrdered(sale) ? [{ type: 'add_item' }] : [],
  };
}

interface Search {
  words: string;
  /** How many packs, or how many pieces: a pack may hold several. */
  units?: number;
  pieces?: number;
  /** Such as 5 kg. */
  amount?: Sentence['amount'];
  lowest?: number;
  highest?: number;
  place?: Sentence['place'];
  note?: string;
}

/**
 * The things themselves come before what only belongs to them, and goods that the words name before others of their
 * category, such as goat meat before beef. If a weight is wanted, packs that name theirs come before others. Among
 * equals, the cheapest comes first: as many as are wanted, with their delivery.
 */
export function productCards(world: World, customer: Shopper, search: Search): Block | undefined {
  const { words, units, pieces, amount, lowest = 0, highest = Infinity, place, note } = search;
  const unitsOf = (sale: Sale) => {
    const packs = pieces ? pieces / piecesIn(sale.product) : amount && packsFor(sale, amount);
    return units ?? (Math.ceil(packs ?? 0) || undefined);
  };
  const costOf = (sale: Sale) => {
    const quantity = unitsOf(sale) ?? 1;
    return sale.offer.price * quantity + deliveryFee(world, customer, { sale, quantity });
  };
  const isNamed = ({ product }: Sale) => matches(wordsFor(product), words);
  const rank = (sale: Sale) =>
    4 * farFrom(words, sale.product) + (isNamed(sale) ? 0 : 2) + (amount && !unitsOf(sale) ? 1 : 0);
  const found = findSales(world, { q: words, cityId: place?.cityId })
    .filter(({ offer }) => offer.price >= lowest && offer.price <= highest)
    .sort((a, b) => rank(a) - rank(b) || costOf(a) - costOf(b));
  const [first] = found;
  if (!first) return undefined;
  return {
    type: 'product_cards',
    presentation: first.product.vertical === 'SHOP' ? 'SHOP' : 'MARKET',
    scope_note: note ?? 'I search stores near you and in other Marevo cities.',
    funnel: { listings: found.length },
    cards: found.slice(0, MOST_CARDS).map((sale) => productCard(world, sale, unitsOf(sale))),
  };
}

/** Whether a part of a sentence names goods and tells how many of them are wanted. */
export const countsGoods = (world: World, { words, units, pieces, amount }: Thing): boolean =>
  Boolean(units ?? pieces ?? amount) && words.some((word) => isSold(world, word));

/**
 * Goods in the town and for the money that were named, or else what comes closest. Of several things, each is searched
 * by itself, and so is each word if nothing fits all of them.
 */
export function goodsFor(world: World, customer: Shopper, { things, budget, place, ...whole }: Sentence): Block[] {
  const find = ({ words, units, pieces, amount }: Thing) => {
    const search = (fields: Partial<Search>) =>
      productCards(world, customer, { words: words.join(' '), units, pieces, amount, ...fields });
    if (words.length === 0) return undefined;
    return (
      (place?.cityId && search({ highest: budget, place, note: `In ${place.name}.` })) ||
      search({ highest: budget }) ||
      search({ note: 'All of this costs more than you said.' })
    );
  };
  const named = things.filter(({ words }) => words.some((word) => isSold(world, word)));
  const together = named.length < 2 && find(whole);
  if (together) return [together];
  return named.flatMap((thing) => {
    const apart = thing.words.filter((word) => isSold(world, word));
    return find(thing) ?? apart.flatMap((word) => find({ ...thing, words: [word] }) ?? []);
  });
}

/** Whether shops sell a thing itself, and not just what belongs to it. */
export const isSold = (world: World, words: string): boolean =>
  productsIn(world).some((one) => farFrom(words, one) < JUST_BELONGS);

/** The first two offers of the last answer, side by side. */
export function compare(world: World, customer: Shopper, cards: Record<string, unknown>[]): Block {
  const options = cards.slice(0, 2).map((card) => {
    const sale = saleOf(world, card.merchant_product_id);
    const { offer, product, shop } = sale;
    const quantity = Number(card.units_needed) || 1;
    const delivery_fee = deliveryFee(world, customer, { sale, quantity });
    return {
      merchant_product_id: offer.id,
      name: product.name,
      merchant_name: shop.name,
      quantity,
      price: offer.price,
      delivery_total: quantity * offer.price + delivery_fee,
      pickup_total: quantity * offer.price,
      delivery_fee,
      reasons: [{ code: 'SELLER_OPEN' }],
      trade_offs: [],
    };
  });
  options.sort((a, b) => a.delivery_total - b.delivery_total);
  return { type: 'compare', verdict: { code: 'LOWEST_TOTAL_DELIVERED' }, options };
}

function cartLines(world: World, { customerId }: Shopper) {
  const lines = cartsIn(world).get(customerId)?.lines ?? [];
  return { lines, subtotal: lines.reduce((sum, { price, quantity }) => sum + price * quantity, 0) };
}

export function cartSummary(world: World, customer: Shopper): Block {
  const { lines, subtotal } = cartLines(world, customer);
  const items = lines.map(({ id, offerId, quantity, price }) => {
    const { product, shop } = saleOf(world, offerId);
    return {
      cart_item_id: id,
      merchant_product_id: offerId,
      quantity,
      name: product.name,
      merchant_name: shop.name,
      line_total: quantity * price,
    };
  });
  return { type: 'cart_summary', items, subtotal };
}

export function checkoutPrompt(world: World, customer: Shopper): Block {
  const { lines, subtotal } = cartLines(world, customer);
  const home = customer.places.find(({ label }) => label === 'Home')?.label;
  return { type: 'checkout_prompt', item_count: lines.length, subtotal, home_location_label: home };
}
