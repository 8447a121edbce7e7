import type { Offer, Product } from '../records/product';

const BRANDS = ['Kirabo', 'Nalubaale', 'Simba', 'Tembo', 'Zuri'];
const SIZES = [
  { storage: '32 GB', price: 285_000 },
  { storage: '64 GB', price: 365_000 },
  { storage: '128 GB', price: 520_000 },
  { storage: '256 GB', price: 790_000 },
];
const COLOURS = ['black', 'blue', 'gold'];

/** Sixty phones: enough to scroll, to filter and for several pages of one category. */
export function samplePhones(): Product[] {
  const models = BRANDS.flatMap((brand) =>
    SIZES.flatMap((size) =>
      COLOURS.map((colour) => ({ ...size, brand, colour, name: `${brand} ${size.storage} ${colour}` })),
    ),
  );
  return models.map(({ brand, name, price, colour, storage }, index): Product => {
    const id = name.toLowerCase().replaceAll(' ', '-');
    const offer: Offer = {
      id: `${id}--phone-centre`,
      shopId: 'phone-centre',
      price: price + (index % 7) * 5_000,
      stock: index % 10 === 9 ? 0 : index % 10 === 4 ? 2 : 25,
    };
    // The smallest Kirabo is sold by a second shop, too.
    const dearer = { ...offer, id: `${id}--owino`, shopId: 'owino', price: offer.price + 20_000 };
    // Every fourth one is too new to be rated.
    const rating = index % 4 === 3 ? undefined : { average: 3 + (index % 5) * 0.5, count: 4 + index };
    return {
      id,
      name,
      picture: `${brand}-${colour}`.toLowerCase(),
      categoryId: 'smartphones--android-smartphones',
      alsoCalled: 'smart phone smartphone',
      vertical: 'SHOP',
      brand,
      variant: { model: brand, options: { Colour: colour, Storage: storage } },
      rating,
      offers: name.startsWith('Kirabo 32 GB') ? [offer, dearer] : [offer],
    };
  });
}
