import type { Block } from '../../records/assistantConversation';
import { cartsIn } from '../../records/cart';
import type { Shopper } from '../../records/shopper';
import type { World } from '../../server/World';
import { deliveryPrice } from '../shopping/deliveryPrices';
import { findSales, photoOf } from '../shopping/goods';
import { type Sale, saleOf } from '../shopping/marketplace';

const MOST_CARDS = 6;

/** Such as "cement 10 bags": what is wanted, and how many. */
export function readWish(text: string): { words: string; units?: number } {
  const units = Number(/\b(\d{1,3})\b(?!\s*(kg|l|ml|gb|g)\b)/i.exec(text)?.[1]) || undefined;
  const words = text
    .toLowerCase()
    .replace(/\b\d{1,3}\b(?!\s*(kg|l|ml|gb|g)\b)/g, ' ')
    .replace(/\b(i|need|want|buy|find|show|me|some|a|of|bags?|pieces?|packs?|please)\b/g, ' ');
  return { words: words.replace(/\s+/g, ' ').trim(), units };
}

export function productCard(world: World, { product, offer, shop }: Sale, units?: number) {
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
    availability: offer.stock > 0 ? 'AVAILABLE' : 'UNAVAILABLE',
    availability_confirmed_at: world.timeIn(-3 * 3600),
    checked_at: world.timeIn(0),
    ...(units && { units_needed: units, quantity_fit: 'EXACT', item_subtotal: units * offer.price }),
    actions: [{ type: 'add_item' }],
  };
}

interface Search {
  words: string;
  units?: number;
  lowest?: number;
  highest?: number;
}

/** The cheapest offers first. */
export function productCards(
  world: World,
  { words, units, lowest = 0, highest = Infinity }: Search,
): Block | undefined {
  const found = findSales(world, { q: words })
    .filter(({ offer }) => offer.price >= lowest && offer.price <= highest)
    .sort((a, b) => a.offer.price - b.offer.price);
  const [first] = found;
  if (!first) return undefined;
  return {
    type: 'product_cards',
    presentation: first.product.vertical === 'SHOP' ? 'SHOP' : 'MARKET',
    scope_note: 'I search stores near you and in other Marevo cities.',
    funnel: { listings: found.length },
    cards: found.slice(0, MOST_CARDS).map((sale) => productCard(world, sale, units)),
  };
}

/** The first two offers of the last answer, side by side. */
export function compare(world: World, cards: Record<string, unknown>[]): Block {
  const options = cards.slice(0, 2).map((card) => {
    const { offer, product, shop } = saleOf(world, card.merchant_product_id);
    const quantity = Number(card.units_needed) || 1;
    const delivery_fee = deliveryPrice({});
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
