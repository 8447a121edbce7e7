/*
 * Finds the current sales that share shop and model with the given one, and derives the values to
 * choose from out of them. The given offer is marked as selected where it is among them. Goods
 * without a variant give undefined.
 */
import type { World } from '../../server/World';
import { type Sale, salesIn } from './marketplace';

/** The same model of the same shop in all its colours and sizes. */
export function variantsOf(world: World, { product, offer }: Sale) {
  if (!product.variant) return undefined;
  const { model, options } = product.variant;
  const sales = salesIn(world).filter((one) => one.shop.id === offer.shopId && one.product.variant?.model === model);
  // The Set keeps one of each value: two red shirts in different sizes give "red" once.
  const valuesOf = (key: string) => [...new Set(sales.map((one) => one.product.variant?.options[key]))];
  return {
    dimensions: Object.keys(options).map((key) => ({ key, label: key, values: valuesOf(key) })),
    variants: sales.map((one) => ({
      product_id: one.product.id,
      merchant_product_id: one.offer.id,
      options: one.product.variant?.options,
      selected: one.offer.id === offer.id,
      orderable: one.offer.stock > 0,
      availability_label: one.offer.stock > 0 ? 'In stock' : 'Sold out',
      label: one.product.name,
      price: String(one.offer.price),
      sku: null,
    })),
  };
}
