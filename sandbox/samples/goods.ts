/*
 * Holds the sample shops and the price rows, and turns the rows into products with offers when
 * asked. The ids are derived on the way: a product's from its name, an offer's from the product id
 * and the shop id. Those ids are also the keys by which the small tables add other words, stock,
 * campaigns and videos, so a product that gets a new name loses its entries there until their keys
 * are changed, too, and the compiler reports nothing. The rows of the five verticals pass through
 * `inSizes`, and then the phones and the goods around phones are appended.
 */
import { idOf } from '../records/idOf';
import type { GoodsVertical, Offer, Product } from '../records/product';
import type { Shop } from '../records/shop';
import { FARM_GOODS } from './farmGoods';
import { GROCERIES } from './groceries';
import { samplePhones } from './phones';
import { inSizes } from './sizes';
import { slug } from './slug';

/**
 * The `id` of a shop is used as plain text elsewhere: as a key in the prices of the rows, as the
 * tail of every offer id made here, and in the sample orders, which name parts such as `kasozi` or
 * `phone-centre`. Prices are typed as a record of any string, so the compiler does not notice a
 * key that matches no shop; after changing an id, search for the old text. A ward does not
 * identify a shop, since `kasozi`, `phone-clinic` and `wandegeya-pharmacy` all name `wandegeya`.
 */
export const SHOPS: Shop[] = [
  {
    id: 'kasozi',
    name: 'Kasozi General Store',
    street: 'Plot 12, Bombo Road',
    wardId: idOf('wandegeya'),
    description: 'Rice, sugar, soap and all that a kitchen needs.',
    logo: 'food',
  },
  {
    id: 'owino',
    name: 'Owino Traders',
    street: 'Plot 8, Mengo Hill Road',
    wardId: idOf('kisenyi'),
    description: 'Food and household goods at market prices.',
    logo: 'grains-flour-cereals--rice',
  },
  {
    id: 'school-centre',
    name: 'Nakasero School Centre',
    street: 'Plot 30, Nakasero Road',
    wardId: idOf('nakasero'),
    description: 'Uniforms, shoes and books for all schools of Kampala.',
    logo: 'backpacks-and-school-bags--school-bags',
  },
  {
    id: 'nakasero-fresh',
    name: 'Nakasero Fresh Market',
    street: 'Plot 5, Market Street',
    wardId: idOf('nakasero'),
    description: 'Vegetables, eggs and milk, fresh every morning.',
    logo: 'food--fresh-produce-fruits-vegetables',
  },
  {
    id: 'phone-centre',
    name: 'Kisenyi Phone Centre',
    street: 'Plot 17, Kisenyi Road',
    wardId: idOf('kisenyi'),
    description: 'Phones and all that fits them.',
    logo: 'mobile-phones-accessories--smartphones',
  },
  {
    id: 'phone-clinic',
    name: 'Wandegeya Phone Clinic',
    street: 'Plot 40, Haji Kasule Road',
    wardId: idOf('wandegeya'),
    description: 'Repairs phones while you wait, and helps you to use them.',
    logo: 'mobile-phones-accessories--phone-parts-and-repair',
  },
  {
    id: 'bukoto-hardware',
    name: 'Bukoto Hardware',
    street: 'Plot 63, Bukoto Street',
    wardId: idOf('bukoto'),
    description: 'Building materials and tools.',
    logo: 'hardware-building-materials--tools-equipment',
  },
  {
    id: 'kabalagala-builders',
    name: 'Kabalagala Builders Depot',
    street: 'Plot 102, Gaba Road',
    wardId: idOf('kabalagala'),
    description: 'Bricks, sand, paint and roofing, by the piece or by the lorry.',
    logo: 'cement-sand--bricks-and-blocks',
  },
  {
    id: 'family-pharmacy',
    name: 'Ntinda Family Pharmacy',
    street: 'Plot 26, Ntinda Road',
    wardId: idOf('ntinda'),
    description: 'Licensed pharmacy.',
    logo: 'pharmacy-health-wellness',
  },
  {
    id: 'wandegeya-pharmacy',
    name: 'Wandegeya Pharmacy',
    street: 'Plot 3, Bombo Road',
    wardId: idOf('wandegeya'),
    description: 'Licensed pharmacy, with all that babies need.',
    logo: 'pharmacy-health-wellness--mother-and-baby-health',
  },
  {
    id: 'motor-spares',
    name: 'Kisenyi Motor Spares',
    street: 'Plot 21, Kisenyi Road',
    wardId: idOf('kisenyi'),
    description: 'Parts and oils for all that drives.',
    logo: 'automotive-motorcycle--car-parts',
  },
  {
    id: 'jinja-farm',
    name: 'Jinja Farm Supplies',
    street: 'Plot 44, Iganga Road',
    wardId: idOf('bugembe'),
    description: 'Seeds, feeds and tools.',
    logo: 'agricultural-supplies',
  },
  {
    id: 'pece-traders',
    name: 'Pece Traders',
    street: 'Plot 9, Acholi Road',
    wardId: idOf('pece'),
    description: 'Food and household goods in Gulu.',
    logo: 'cooking-oil-and-fats--sunflower-and-vegetable-oil',
  },
];

/**
 * One row is one product, and each entry of `prices` becomes one offer: Super Rice 5 kg has two
 * entries, so it gets two offers, at 24,000 and 24,500. A row with an empty record would give a
 * product without offers. Prices are whole shillings, as the airtime of UGX 10,000 at 10,000
 * shows. The name is also the source of the id, so names must stay distinct after `slug`. The
 * groceries import this as a type only, which leaves no import at run time, so their rows are
 * ready when `GOODS` spreads them.
 */
export type Row = [name: string, categoryId: string, prices: Record<string, number>];

/** The price at each shop that sells the product. */
const GOODS: Record<GoodsVertical, Row[]> = {
  SHOP: [
    ['Super Rice 5 kg', 'grains-flour-cereals--rice', { owino: 24_000, kasozi: 24_500 }],
    ['Brown Rice 1 kg', 'grains-flour-cereals--rice', { 'nakasero-fresh': 6_500, 'pece-traders': 5_800 }],
    ['Maize flour 2 kg', 'grains-flour-cereals--maize-flour', { kasozi: 6_800 }],
    ['Sugar 1 kg', 'sugar-tea-and-coffee--sugar', { kasozi: 4_800, 'nakasero-fresh': 4_800 }],
    ['Black tea 250 g', 'sugar-tea-and-coffee--tea', { kasozi: 3_500 }],
    ['Cooking oil 2 litres', 'cooking-oil-and-fats--sunflower-and-vegetable-oil', { owino: 15_500, kasozi: 16_000 }],
    ['Fresh milk 1 litre', 'dairy-eggs--milk', { 'nakasero-fresh': 3_200 }],
    ['Tray of 30 eggs', 'dairy-eggs--eggs', { 'nakasero-fresh': 14_000 }],
    ['Sliced bread 1 kg', 'bakery--bread', { kasozi: 6_000 }],
    ['Android phone 128 GB', 'smartphones--android-smartphones', { 'phone-centre': 465_000 }],
    ['Phone with radio and torch', 'mobile-phones-accessories--feature-phones', { 'phone-centre': 62_000 }],
    ['Steam iron', 'home-appliances--irons', { kasozi: 85_000, 'phone-centre': 88_000 }],
    ...GROCERIES,
    ['Birthday cake', 'bakery--cakes', { kasozi: 65_000 }],
    ['Baby nappies, 40 pieces', 'diapers-and-wipes--disposable-diapers', { 'wandegeya-pharmacy': 32_000 }],
    ['Infant formula milk 400 g', 'baby-food-and-formula--infant-formula', { 'wandegeya-pharmacy': 38_000 }],
  ],
  BUILD: [
    ['Cement 50 kg', 'cement-sand--cement', { 'bukoto-hardware': 33_000 }],
    ['Iron sheet 3 m', 'iron-sheets-roofing--iron-sheets', { 'bukoto-hardware': 41_000 }],
    ['Clay brick', 'cement-sand--bricks-and-blocks', { 'kabalagala-builders': 350 }],
    ['Plaster sand, 1 tonne', 'cement-sand--sand', { 'kabalagala-builders': 90_000 }],
    ['Wall paint 4 litres', 'paint-finishes--interior-paint', { 'kabalagala-builders': 68_000 }],
    ['Roofing sheet, 28 gauge', 'iron-sheets-roofing--iron-sheets', { 'kabalagala-builders': 29_000 }],
    ['Claw hammer', 'tools-equipment--hand-tools', { 'bukoto-hardware': 18_000 }],
    ['Roofing nails 1 kg', 'tools-equipment--hand-tools', { 'bukoto-hardware': 8_000 }],
    ['Steel barrow 65 litres', 'tools-equipment--wheelbarrows', { 'bukoto-hardware': 165_000 }],
    ['Padlock', 'doors-windows-locks--locks-and-handles', { 'bukoto-hardware': 15_000 }],
    ['Door lock with handles', 'doors-windows-locks--locks-and-handles', { 'bukoto-hardware': 55_000 }],
  ],
  HEALTH: [
    ['Paracetamol, 20 tablets', 'over-the-counter-medicines--pain-and-fever', { 'family-pharmacy': 2_000 }],
    [
      'Ibuprofen 400 mg for adults, 100 tablets',
      'over-the-counter-medicines--pain-and-fever',
      { 'family-pharmacy': 14_000 },
    ],
    [
      'Ibuprofen 100 mg for children, 10 tablets',
      'over-the-counter-medicines--pain-and-fever',
      { 'wandegeya-pharmacy': 3_000 },
    ],
    [
      'Amoxicillin, 15 capsules',
      'prescription-medicines--antibiotics-and-anti-infectives',
      { 'wandegeya-pharmacy': 6_000 },
    ],
    ['Cough syrup 100 ml', 'over-the-counter-medicines--cough-cold-and-flu', { 'wandegeya-pharmacy': 9_500 }],
    ['Rehydration salts, 5 sachets', 'over-the-counter-medicines--oral-rehydration', { 'family-pharmacy': 2_500 }],
    ['Sanitary pads, 10 pieces', 'feminine-care--sanitary-pads', { 'family-pharmacy': 4_500 }],
    ['Intimate wash 200 ml', 'feminine-care--intimate-care', { 'family-pharmacy': 18_000 }],
    ['Plasters, 20 pieces', 'pharmacy-health-wellness--first-aid', { 'wandegeya-pharmacy': 3_500 }],
    [
      'Paracetamol syrup for children, 60 ml',
      'over-the-counter-medicines--pain-and-fever',
      { 'wandegeya-pharmacy': 5_500 },
    ],
    [
      'Antiseptic liquid 250 ml',
      'over-the-counter-medicines--antiseptics-and-wound-care',
      { 'family-pharmacy': 12_000 },
    ],
    ['Malaria tablets, 24 pieces', 'prescription-medicines--antimalarials', { 'family-pharmacy': 9_000 }],
  ],
  FARM: FARM_GOODS,
  MOTORS: [
    ['Front brake pads for saloon cars', 'car-parts--brakes-and-suspension', { 'motor-spares': 75_000 }],
    ['Engine oil 4 litres', 'oils-lubricants--engine-oil', { 'motor-spares': 92_000 }],
    ['Spark plugs, set of four', 'car-parts--engine-parts', { 'motor-spares': 60_000 }],
    ['Fuel filter for saloon cars', 'car-parts--filters', { 'motor-spares': 35_000 }],
    ['Headlight for saloon cars', 'car-parts--electrical-and-lighting', { 'motor-spares': 150_000 }],
    ['Reverse camera', 'car-accessories--car-electronics', { 'motor-spares': 120_000 }],
    ['Seat covers, set of five', 'car-accessories--seat-covers-and-mats', { 'motor-spares': 130_000 }],
    ['Warning triangle', 'car-accessories--car-safety-and-emergency', { 'motor-spares': 20_000 }],
    ['Car polish 500 ml', 'automotive-motorcycle--car-care', { 'motor-spares': 25_000 }],
    ['Brake fluid 500 ml', 'oils-lubricants--brake-and-gear-fluids', { 'motor-spares': 18_000 }],
    ['Bearing grease 500 g', 'oils-lubricants--grease', { 'motor-spares': 12_000 }],
    ['Boda-boda piston kit', 'motorcycle-boda-boda-parts--engine-parts', { 'motor-spares': 45_000 }],
    ['Boda-boda clutch plates', 'motorcycle-boda-boda-parts--brakes-and-clutch', { 'motor-spares': 25_000 }],
    ['Boda-boda chain', 'motorcycle-boda-boda-parts--chains-sprockets-and-gears', { 'motor-spares': 30_000 }],
    ['Boda-boda headlight', 'motorcycle-boda-boda-parts--electrical-and-lights', { 'motor-spares': 35_000 }],
    ['Reflector jacket', 'motorcycle-accessories-helmets--riding-gear-and-reflectors', { 'motor-spares': 15_000 }],
    ['Full-face helmet', 'motorcycle-accessories-helmets--helmets', { 'motor-spares': 90_000 }],
    ['Motorcycle lock', 'motorcycle-accessories-helmets--motorcycle-accessories', { 'motor-spares': 18_000 }],
    ['Car tyre, 15 inches', 'tyres-tubes--car-tyres', { 'motor-spares': 240_000 }],
    ['Motorcycle tyre, 17 inches', 'tyres-tubes--motorcycle-tyres', { 'motor-spares': 85_000 }],
    ['Inner tube, 17 inches', 'tyres-tubes--tubes', { 'motor-spares': 12_000 }],
    ['Bicycle chain', 'automotive-motorcycle--bicycle-parts', { 'motor-spares': 15_000 }],
    ['Truck shock absorber', 'automotive-motorcycle--truck-and-heavy-vehicle-parts', { 'motor-spares': 280_000 }],
  ],
};

/** A search for "phone" finds these behind the phones. */
const FOR_PHONES: Row[] = [
  [
    'Kirabo Plus 128 GB',
    'smartphones--refurbished-smartphones',
    { 'phone-centre': 560_000, 'phone-clinic': 395_000, owino: 290_000 },
  ],
  ['Fast charger with cable', 'mobile-phones-accessories--chargers-and-cables', { 'phone-centre': 25_000 }],
  ['Airtime, UGX 10,000', 'mobile-phones-accessories--sim-cards-and-airtime', { 'phone-clinic': 10_000 }],
  ['Phone screen repair', 'mobile-phones-accessories--phone-parts-and-repair', { 'phone-clinic': 95_000 }],
  ['Phone antivirus for 1 year', 'computers-office-equipment--software', { 'phone-clinic': 30_000 }],
  ['Guide to your first smartphone (PDF)', 'computers-office-equipment--software', { 'phone-clinic': 5_000 }],
  ['Earphones', 'mobile-phones-accessories--earphones-and-headsets', { 'phone-centre': 15_000 }],
];

/** Offers whose price is part of a campaign. */
const CAMPAIGNS: Partial<Record<string, Offer['campaign']>> = {
  'super-rice-5-kg--owino': { name: 'Harvest prices', priceBefore: 27_000 },
};

/**
 * Keyed by offer, like the campaigns, and not by product: the rice has a video at Owino's, while
 * Kasozi's offer of the same rice has none. The other words and the stock are keyed by product id
 * alone and so hold for each shop that sells it. `Partial` makes a lookup possibly undefined,
 * which is the usual case here, as just one offer has an entry.
 */
const VIDEOS: Partial<Record<string, Offer['video']>> = {
  'super-rice-5-kg--owino': { file: 'rice.mp4', seconds: 6 },
};

/**
 * Other words by which people ask for it, but no misspelt ones. A word of its own name stands here, too, if people mean
 * this by it: "maize" is the flour.
 */
const ALSO_CALLED: Partial<Record<string, string>> = {
  'sugar-1-kg': 'sukari',
  'black-tea-250-g': 'leaves chai',
  'maize-flour-2-kg': 'posho maize',
  'groundnuts-1-kg': 'peanuts gnuts',
  'laundry-soap-1-kg': 'washing bar',
  'washing-powder-1-kg': 'detergent omo',
  'bathing-soap-175-g': 'bath',
  'airtime-ugx-10-000': 'mtn airtel load',
  'toothpaste-100-ml': 'colgate',
  'petroleum-jelly-250-ml': 'vaseline',
  'baby-diapers-30-pieces': 'pampers nappies',
  'baby-nappies-40-pieces': 'pampers diapers',
  'baby-clothes-3-pieces': 'kids child children',
  'school-shoes-black': 'kids child children',
  'charcoal-stove': 'sigiri',
  'flask-1-litre': 'thermos',
  'geometry-set': 'mathematical ruler',
  'steam-iron': 'flatiron box',
  earphones: 'headphones',
  'kirabo-plus-128-gb': 'phone smartphone',
  'roofing-sheet-28-gauge': 'iron sheets mabati',
  'water-1-5-litres': 'mineral',
  'biscuits-12-packets': 'sweets',
  'light-bulb': 'light',
  'ibuprofen-400-mg-for-adults-100-tablets': 'medicine drug headache',
  'ibuprofen-100-mg-for-children-10-tablets': 'medicine drug headache kids child',
  'paracetamol-syrup-for-children-60-ml': 'medicine drug panadol fever headache kids child baby',
  'malaria-tablets-24-pieces': 'medicine drug coartem',
  'antiseptic-liquid-250-ml': 'dettol savlon',
  'cough-syrup-100-ml': 'medicine drug',
  'amoxicillin-15-capsules': 'medicine drug antibiotic',
  'dodo-a-bunch': 'greens',
  'fresh-tilapia-1-kg': 'fish',
  'toilet-paper-10-rolls': 'tissue',
  'fast-charger-with-cable': 'phone',
  'android-phone-128-gb': 'smart smartphone',
  'paracetamol-20-tablets': 'medicine drug tablets panadol headache fever',
  'plasters-20-pieces': 'wound cut bandage',
  'rehydration-salts-5-sachets': 'medicine drug ors diarrhoea vomiting running stomach',
  'headlight-for-saloon-cars': 'headlamp',
  'boda-boda-headlight': 'headlamp',
  'friesian-heifer': 'cow',
  'knapsack-sprayer-16-litres': 'spray',
  'beef-1-kg': 'meat',
  'whole-chicken-ready-to-cook': 'meat',
};

/** How many a shop has of goods that are bought by the thousand. */
const STOCK: Partial<Record<string, number>> = { 'clay-brick': 20_000 };

/** "Sugar 1 kg" at Kasozi's is the offer "sugar-1-kg--kasozi". */
const productsOf = (rows: Row[], vertical: GoodsVertical): Product[] =>
  rows.map(([name, categoryId, prices]) => ({
    id: slug(name),
    name,
    categoryId,
    alsoCalled: ALSO_CALLED[slug(name)],
    vertical,
    offers: Object.entries(prices).map(([shopId, price]) => {
      // The two hyphens divide the product from the shop. For Super Rice 5 kg the entry `owino`
      // gives `super-rice-5-kg--owino`, which finds the campaign (27,000 before, 24,000 now) and
      // the video; the entry `kasozi` gives `super-rice-5-kg--kasozi`, which finds neither. The
      // sample orders write such ids out by hand, for example `black-tea-250-g--kasozi`, so a
      // change of this format has to be made there and in the keys of both tables as well.
      const id = `${slug(name)}--${shopId}`;
      // Stock is looked up by product, so clay bricks get 20,000 and goods without an entry get
      // 40. `??` falls back only when the entry is missing: a stock of 0 in the table would stay
      // 0, where `||` would turn it into 40. An offer without a campaign or a video still carries
      // both properties, with the value undefined.
      return { id, shopId, price, stock: STOCK[slug(name)] ?? 40, campaign: CAMPAIGNS[id], video: VIDEOS[id] };
    }),
  }));

/**
 * The rows are turned into products anew at each call, so `productsOf` hands out new product and
 * offer objects every time. The campaign and the video that it attaches are not copied, though:
 * they are the very objects of the tables above. Code that changes one of them in place, say
 * `priceBefore` of the rice, changes the table, and later calls start from the changed value.
 * Replace such an object on the offer instead of editing it.
 */
export function sampleProducts(): Product[] {
  // The list in which a row stands decides the vertical of its product, so moving a row from
  // `SHOP` to `HEALTH` changes the product, not just its place. `Object.entries` types its keys as
  // plain strings; the cast restores what the type of `GOODS` already demands of them. The result
  // is one flat list in the order in which the verticals are written: SHOP, BUILD, HEALTH, FARM,
  // MOTORS.
  const goods = Object.entries(GOODS).flatMap(([vertical, rows]) => productsOf(rows, vertical as GoodsVertical));
  // `inSizes` sees only the goods of the verticals; the phones and the goods around them are added
  // as they are. `flatMap` lets it answer with several products for one, but also hands it the
  // index and the whole list as further arguments, so a second parameter added to `inSizes` would
  // receive the index unless this call is wrapped. The goods for phones come last, which puts them
  // behind the phones in the list. They pass through `productsOf` like the others, so `earphones`
  // still gets its other word, "headphones".
  return [...goods.flatMap(inSizes), ...samplePhones(), ...productsOf(FOR_PHONES, 'SHOP')];
}
