import type { OrderedItem } from '../../records/order';
import type { Sale } from './marketplace';

/** What an order keeps of an offer, whatever becomes of that later. */
export const orderedItem = (
  { product, offer, shop }: Sale,
  bought: Pick<OrderedItem, 'quantity'> & Partial<OrderedItem>,
): OrderedItem => ({
  offerId: offer.id,
  productId: product.id,
  name: product.name,
  variantOptions: product.variant?.options,
  shop: { id: shop.id, name: shop.name },
  price: offer.price,
  ...bought,
});

/** The chosen variant in one text: "Blue / 8–9 years". */
export const variantText = ({ variantOptions }: Pick<OrderedItem, 'variantOptions'>): string | null =>
  Object.values(variantOptions ?? {}).join(' / ') || null;

/** "School shoes, black (42)": tells two sizes of one thing apart. */
export function nameWithVariant({ name, variantOptions }: OrderedItem): string {
  const variant = variantText({ variantOptions });
  return variant ? `${name} (${variant})` : name;
}
