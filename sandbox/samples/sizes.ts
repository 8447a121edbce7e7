import type { Product } from '../records/product';
import { slug } from './slug';

interface Size {
  options: Record<string, string>;
  /** What it costs on top of the smallest. */
  extra?: number;
  stock?: number;
}

const UNIFORM_SIZES = ['6–7 years', '8–9 years', '10–11 years', '12–13 years'];

/** The sizes or colours of goods, by product. The product itself is the first of them. */
const SIZES: Partial<Record<string, Size[]>> = {
  'school-shoes-black': [
    { options: { Size: '30' } },
    { options: { Size: '32' } },
    { options: { Size: '34' }, stock: 0 },
    { options: { Size: '36' }, stock: 3 },
    { options: { Size: '38' }, extra: 5_000 },
    { options: { Size: '40' }, extra: 10_000 },
    { options: { Size: '42' }, extra: 10_000 },
  ],
  'baby-nappies-40-pieces': [
    { options: { Size: '3–6 kg' } },
    { options: { Size: '4–9 kg' }, extra: 2_000 },
    { options: { Size: '7–18 kg' }, extra: 5_000 },
  ],
  'wall-paint-4-litres': [
    { options: { Colour: 'White' } },
    { options: { Colour: 'Cream' } },
    { options: { Colour: 'Sky blue' }, extra: 4_000 },
    { options: { Colour: 'Terracotta' }, extra: 4_000, stock: 0 },
  ],
  'roofing-sheet-28-gauge': [
    { options: { Length: '2 m' } },
    { options: { Length: '2.5 m' }, extra: 7_000 },
    { options: { Length: '3 m' }, extra: 14_000 },
    { options: { Length: '3.5 m' }, extra: 21_000 },
  ],
  // The largest size is not made in green.
  'school-uniform-shirt-and-shorts': [
    ...UNIFORM_SIZES.map((Size, index) => ({ options: { Colour: 'Blue', Size }, extra: index * 3_000 })),
    { options: { Colour: 'Green', Size: '6–7 years' } },
    { options: { Colour: 'Green', Size: '8–9 years' }, extra: 3_000, stock: 0 },
    { options: { Colour: 'Green', Size: '10–11 years' }, extra: 6_000 },
  ],
};

/** Each size is a product of its own that differs in nothing else, not even in its name. */
export function inSizes(product: Product): Product[] {
  const sizes = SIZES[product.id];
  if (!sizes) return [product];
  return sizes.map(({ options, extra = 0, stock }, index) => {
    const id = index === 0 ? product.id : `${product.id}-${slug(Object.values(options).join(' '))}`;
    const offers = product.offers.map((offer) => ({
      ...offer,
      id: `${id}--${offer.shopId}`,
      price: offer.price + extra,
      stock: stock ?? offer.stock,
    }));
    return { ...product, id, picture: product.id, variant: { model: product.id, options }, offers };
  });
}
