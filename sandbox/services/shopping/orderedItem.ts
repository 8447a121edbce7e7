import type { CartLine } from '../../records/cart';
import type { OrderedItem } from '../../records/order';
import type { Sale } from './marketplace';

/** As in { Size: 'For 8 people', Extras: 'Candles, Sugar flowers' }. */
function byLabel(choices: NonNullable<CartLine['choices']>) {
  const named: Record<string, string> = {};
  for (const { label, value } of choices) named[label] = named[label] ? `${named[label]}, ${value}` : value;
  return named;
}

/** What an order keeps of an offer, whatever becomes of that later. */
export function orderedItem(
  { product, offer, shop, meal }: Sale,
  { quantity, price = offer.price, choices, customization }: Pick<CartLine, 'quantity'> & Partial<CartLine>,
): OrderedItem {
  const variant = product.variant?.options;
  return {
    offerId: offer.id,
    productId: product.id,
    name: product.name,
    shop: { id: shop.id, name: shop.name },
    price,
    quantity,
    customization,
    // Clients show what was chosen for a dish in a list of its own.
    ...(meal
      ? { choices: choices?.map(({ label, value }) => `${label}: ${value}`) }
      : { variantOptions: choices ? { ...variant, ...byLabel(choices) } : variant }),
  };
}

/** The chosen variant in one text: "Blue / 8–9 years". */
export const variantText = ({ variantOptions }: Pick<OrderedItem, 'variantOptions'>): string | null =>
  Object.values(variantOptions ?? {}).join(' / ') || null;

/** "School shoes, black (42)": tells two sizes of one thing apart. */
export function nameWithVariant({ name, variantOptions }: OrderedItem): string {
  const variant = variantText({ variantOptions });
  return variant ? `${name} (${variant})` : name;
}
