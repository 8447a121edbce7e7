/*
 * Turns a table of goods, along with the farm goods, into wholesale offers, one for each shop that
 * has a price for a product. Each offer starts from common defaults, such as a stock of 120 and a
 * minimum of 1, and the terms of its row replace them. Ids are made from the name and the shop,
 * and other samples refer to them, so a new name here breaks those references.
 */
import type { WholesaleOffer } from '../records/wholesaleOffer';
import { FARM_GOODS } from './farmGoods';

/**
 * `tradeUnit` has to be written out, even when it is null; the rest may be left out. As the terms
 * are spread last, they can replace even a computed field such as `tiers`.
 */
type Terms = Pick<WholesaleOffer, 'tradeUnit'> & Partial<WholesaleOffer>;
/**
 * `prices` goes by shop id: two shops in one row make two offers with the same `productId`.
 */
type Row = [name: string, categoryId: string, prices: Record<string, number>, terms: Terms];

const rice = 'grains-flour-cereals--rice';

/**
 * A price is for the whole trade unit, not for a piece: 86,000 buys a bag of 20 packets of sugar.
 */
const ROWS: Row[] = [
  ['Super Rice 25 kg', rice, { owino: 112_000, kasozi: 115_000 }, { tradeUnit: 'SACK', minimum: 2 }],
  ['Brown Rice 50 kg', rice, { 'pece-traders': 190_000 }, { tradeUnit: 'SACK', minimum: 1 }],
  ['Maize flour 2 kg', 'grains-flour-cereals--maize-flour', { owino: 60_000 }, { tradeUnit: 'BALE', pieces: 10 }],
  ['Sugar 1 kg', 'sugar-tea-and-coffee--sugar', { kasozi: 86_000 }, { tradeUnit: 'BAG', pieces: 20 }],
  [
    'Cooking oil 2 litres',
    'cooking-oil-and-fats--sunflower-and-vegetable-oil',
    { owino: 84_000, kasozi: 87_500 },
    { tradeUnit: 'CARTON', pieces: 6, multiple: 2, minimum: 2 },
  ],
  ['Tray of 30 eggs', 'dairy-eggs--eggs', { 'nakasero-fresh': 12_500 }, { tradeUnit: 'TRAY', pieces: 30, minimum: 5 }],
  [
    'Paracetamol, 20 tablets',
    'over-the-counter-medicines--pain-and-fever',
    { 'family-pharmacy': 72_000 },
    {
      tradeUnit: 'BOX',
      pieces: 50,
      pack: { quantity: 20, unit: 'tablets' },
      packFacts: [{ key: 'strength', label: 'Strength', value: '500 mg' }],
    },
  ],
  [
    'Front brake pads',
    'car-parts--brakes-and-suspension',
    { 'motor-spares': 58_000 },
    {
      tradeUnit: 'SET',
      pieces: 4,
      minimum: 3,
      part: { part_number: '04465-0K240', vehicle_make: 'Toyota', vehicle_model: 'Hilux', vehicle_year: '2016' },
    },
  ],
];

/** From this price on, farms buy a single piece, such as a pump. */
const DEAR = 200_000;

/** All else that farms need is sold by the ten, a tenth cheaper. */
const FARM_ROWS: Row[] = FARM_GOODS.map(([name, categoryId, prices]) =>
  Object.values(prices).some((price) => price >= DEAR)
    ? [name, categoryId, prices, { tradeUnit: null }]
    : [
        name,
        categoryId,
        Object.fromEntries(Object.entries(prices).map(([shopId, price]) => [shopId, price * 9])),
        { tradeUnit: 'SET', pieces: 10 },
      ],
);

/**
 * Each run of other characters becomes one hyphen, so "Paracetamol, 20 tablets" gives
 * "paracetamol-20-tablets". Names that differ only in capitals or signs would get the same id
 * within a shop.
 */
const slug = (name: string) => name.toLowerCase().replace(/[^a-z0-9]+/g, '-');

/** Two percent less from ten units on, and five from fifty, rounded to a hundred shillings. */
const tiersOf = (price: number) => [
  { from: 10, price: Math.round((price * 0.98) / 100) * 100 },
  { from: 50, price: Math.round((price * 0.95) / 100) * 100 },
];

/** "Sugar 1 kg" at Kasozi's is the offer "bulk-sugar-1-kg--kasozi". */
export const sampleWholesaleOffers = (): WholesaleOffer[] =>
  [...ROWS, ...FARM_ROWS].flatMap(([name, categoryId, prices, terms]) =>
    Object.entries(prices).map(([shopId, price]) => ({
      id: `bulk-${slug(name)}--${shopId}`,
      productId: slug(name),
      shopId,
      name,
      categoryId,
      price,
      pieces: null,
      pack: null,
      part: null,
      packFacts: null,
      minimum: 1,
      multiple: null,
      stock: 120,
      tiers: tiersOf(price),
      enabled: true,
      isPrivate: false,
      version: 1,
      ...terms,
    })),
  );
