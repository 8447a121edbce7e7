/*
 * Holds the category trees of the sales channels as nested tuples and turns them into the objects
 * that clients get. TREES picks the rows by channel and vertical, and node walks them downwards,
 * using leaves for the ids with goods and picturedBy for the picture. The general lookups by id
 * search ROWS, which joins all the trees with the farm produce, so an id can occur there more than
 * once. Selling by people reads the used rows directly instead. TREES, ROWS and PARTS are computed
 * once at load, so the constants they use must stand above them.
 */
import { existsSync } from 'node:fs';
import { categoryPicture } from './categoryPicture';
import { FARM, FARM_PRODUCE } from './farmCategories';
import { USED_MARKET, USED_PARTS } from './usedCategories';

/**
 * The third entry nests the categories below. Leaving it out and giving an empty list mean the
 * same: the category has no others below it and so has goods itself.
 */
export type Row = [id: string, name: string, children?: Row[]];

/**
 * The nesting alone decides where a category stands, not the first part of its id:
 * computers-office-equipment--software lies below the phones here, and
 * smartphones--android-smartphones two levels below the topmost row.
 */
const PHONES: Row = [
  'mobile-phones-accessories',
  'Phones & Tablets',
  [
    [
      'mobile-phones-accessories--smartphones',
      'Smartphones',
      [['smartphones--android-smartphones', 'Android Smartphones']],
    ],
    ['smartphones--refurbished-smartphones', 'Used & Refurbished'],
    ['mobile-phones-accessories--feature-phones', 'Feature Phones'],
    ['mobile-phones-accessories--chargers-and-cables', 'Chargers & Cables'],
    ['mobile-phones-accessories--earphones-and-headsets', 'Earphones & Headsets'],
    ['mobile-phones-accessories--phone-parts-and-repair', 'Phone Parts & Repair'],
    ['mobile-phones-accessories--sim-cards-and-airtime', 'SIM Cards & Airtime'],
    ['computers-office-equipment--software', 'Software & Guides'],
  ],
];

/**
 * SHOP spreads these rows into its own list, so each of them is a topmost category there, not a
 * child of one household group.
 */
const HOUSEHOLD: Row[] = [
  [
    'home-kitchen',
    'Home & Kitchen',
    [
      ['cleaning-supplies--detergents-and-soap', 'Detergents & Soap'],
      ['laundry-supplies--washing-powder', 'Washing Powder'],
      ['cleaning-supplies--toilet-paper', 'Toilet Paper'],
      ['cleaning-supplies--buckets', 'Buckets'],
      ['cleaning-supplies--brooms-and-mops', 'Brooms & Mops'],
      ['basins-and-buckets--jerrycans', 'Jerrycans'],
      ['candles-and-lamps--candles', 'Candles'],
      ['mosquito-nets-and-pest-control--mosquito-nets', 'Mosquito Nets'],
      ['cookers-and-ovens--charcoal-and-energy-saving-stoves', 'Charcoal & Stoves'],
      ['gas-cylinders-and-burners--gas-refills', 'Gas Refills'],
      ['cookware--saucepans-and-pots', 'Saucepans & Pots'],
      ['plates-cups-and-cutlery--plates-and-bowls', 'Plates & Bowls'],
      ['plates-cups-and-cutlery--cups-and-mugs', 'Cups & Mugs'],
      ['plates-cups-and-cutlery--cutlery', 'Cutlery'],
      ['kettles-and-flasks--vacuum-flasks', 'Vacuum Flasks'],
      ['basins-and-buckets--basins', 'Basins'],
      ['bedding--blankets-and-duvets', 'Blankets & Duvets'],
      ['bedding--bed-sheets', 'Bed Sheets'],
    ],
  ],
  [
    'beauty-personal-care',
    'Beauty & Personal Care',
    [
      ['bath-and-body--soaps', 'Soaps'],
      ['oral-care--toothpaste', 'Toothpaste'],
      ['oral-care--toothbrushes', 'Toothbrushes'],
      ['skin-care--petroleum-jelly', 'Petroleum Jelly'],
      ['hair-care--shampoos-and-conditioners', 'Shampoos & Conditioners'],
      ['shaving-and-grooming--razors-and-blades', 'Razors & Blades'],
    ],
  ],
  [
    'baby-kids-maternity',
    'Baby, Kids & Maternity',
    [
      ['diapers-and-wipes--disposable-diapers', 'Disposable Diapers'],
      ['baby-food-and-formula--infant-formula', 'Infant Formula'],
      ['childrens-clothing--baby-clothes', 'Baby Clothes'],
    ],
  ],
  [
    'books-stationery',
    'Books & Stationery',
    [
      ['books-stationery--exercise-books', 'Exercise Books'],
      ['books-stationery--pens-and-pencils', 'Pens & Pencils'],
      ['books-stationery--school-sets-and-geometry', 'School Sets & Geometry'],
    ],
  ],
  ['fashion-clothing', 'Fashion & Clothing', [['fashion-clothing--school-uniforms', 'School Uniforms']]],
  [
    'shoes-bags-accessories',
    'Shoes, Bags & Accessories',
    [
      ['childrens-shoes--school-shoes', 'School Shoes'],
      ['backpacks-and-school-bags--school-bags', 'School Bags'],
      ['sandals-slippers--slippers', 'Slippers'],
      ['shoes--gumboots', 'Gumboots'],
      ['shoes-bags-accessories--umbrellas', 'Umbrellas'],
    ],
  ],
  [
    'electrical-lighting',
    'Electrical & Lighting',
    [
      ['bulbs-lamps--led-bulbs', 'LED Bulbs'],
      ['solar-backup-power--solar-lamps-lanterns', 'Solar Lamps & Lanterns'],
      ['batteries-and-chargers--disposable-batteries', 'Disposable Batteries'],
      ['electrical-lighting--extension-cables', 'Extension Cables'],
    ],
  ],
];

/**
 * The B2C and the B2B tree both contain these rows, and categoriesBelow returns them when it gets
 * no id. A change here reaches all three, and askedCategories too if it concerns a topmost row.
 */
const SHOP: Row[] = [
  [
    'food',
    'Food & Groceries',
    [
      [
        'food--grains-flour-cereals',
        'Grains, Flour & Cereals',
        [
          ['grains-flour-cereals--rice', 'Rice'],
          ['grains-flour-cereals--maize-flour', 'Maize Flour'],
          ['grains-flour-cereals--wheat-flour', 'Wheat Flour'],
          ['grains-flour-cereals--beans-and-peas', 'Beans & Peas'],
          ['grains-flour-cereals--groundnuts-and-simsim', 'Groundnuts & Simsim'],
          ['grains-flour-cereals--pasta-and-noodles', 'Pasta & Noodles'],
        ],
      ],
      [
        'food--cooking-oil-and-fats',
        'Cooking Oil',
        [['cooking-oil-and-fats--sunflower-and-vegetable-oil', 'Sunflower & Vegetable Oil']],
      ],
      [
        'food--sugar-tea-and-coffee',
        'Sugar, Tea & Coffee',
        [
          ['sugar-tea-and-coffee--sugar', 'Sugar'],
          ['sugar-tea-and-coffee--tea', 'Tea'],
          ['sugar-tea-and-coffee--coffee', 'Coffee'],
        ],
      ],
      [
        'food--dairy-eggs',
        'Dairy & Eggs',
        [
          ['dairy-eggs--milk', 'Milk'],
          ['dairy-eggs--eggs', 'Eggs'],
          ['dairy-eggs--butter-and-margarine', 'Butter & Margarine'],
          ['dairy-eggs--yoghurt', 'Yoghurt'],
        ],
      ],
      [
        'food--bakery',
        'Bakery',
        [
          ['bakery--bread', 'Bread'],
          ['bakery--cakes', 'Cakes'],
        ],
      ],
      [
        'food--beverages',
        'Beverages',
        [
          ['beverages--soda', 'Soda'],
          ['beverages--juice', 'Juice'],
          ['beverages--bottled-water', 'Bottled Water'],
        ],
      ],
      ['food--snacks-and-sweets', 'Snacks & Sweets', [['snacks-and-sweets--biscuits', 'Biscuits']]],
      ['food--salt-and-seasoning', 'Salt & Seasoning', [['salt-and-seasoning--salt', 'Salt']]],
    ],
  ],
  PHONES,
  ['home-appliances', 'Home Appliances', [['home-appliances--irons', 'Irons']]],
  ...HOUSEHOLD,
];

const BUILD: Row[] = [
  [
    'build-cement-sand-bricks',
    'Cement, Sand & Bricks',
    [
      ['cement-sand--cement', 'Cement'],
      ['cement-sand--sand', 'Sand'],
      ['cement-sand--bricks-and-blocks', 'Bricks & Blocks'],
    ],
  ],
  ['build-roofing', 'Roofing Materials', [['iron-sheets-roofing--iron-sheets', 'Iron Sheets']]],
  [
    'build-hardware-tools',
    'Hardware & Tools',
    [
      ['tools-equipment--hand-tools', 'Hand Tools'],
      ['tools-equipment--wheelbarrows', 'Wheelbarrows'],
      ['doors-windows-locks--locks-and-handles', 'Locks & Handles'],
    ],
  ],
  ['build-paint-finishes', 'Paint & Finishes', [['paint-finishes--interior-paint', 'Interior Paint']]],
];

/**
 * First Aid has nothing below it, so leaves gives its own id. The three groups before it get a
 * commercial id as well, but only through the exception for HEALTH in node.
 */
const HEALTH: Row[] = [
  [
    'pharmacy-health-wellness--over-the-counter-medicines',
    'Over-the-Counter Medicines',
    [
      ['over-the-counter-medicines--pain-and-fever', 'Pain & Fever'],
      ['over-the-counter-medicines--cough-cold-and-flu', 'Cough, Cold & Flu'],
      ['over-the-counter-medicines--oral-rehydration', 'Oral Rehydration'],
      ['over-the-counter-medicines--antiseptics-and-wound-care', 'Antiseptics & Wound Care'],
    ],
  ],
  [
    'pharmacy-health-wellness--prescription-medicines',
    'Prescription Medicines',
    [
      ['prescription-medicines--antibiotics-and-anti-infectives', 'Antibiotics & Anti-infectives'],
      ['prescription-medicines--antimalarials', 'Antimalarials'],
    ],
  ],
  [
    'beauty-personal-care--feminine-care',
    'Feminine Care',
    [
      ['feminine-care--sanitary-pads', 'Sanitary Pads'],
      ['feminine-care--intimate-care', 'Intimate Care'],
    ],
  ],
  ['pharmacy-health-wellness--first-aid', 'First Aid'],
];

/**
 * Serves the B2B tree and askedCategories. The B2C tree under the key MOTORS is made from the used
 * parts instead.
 */
const MOTORS: Row[] = [
  ['automotive-motorcycle--car-parts', 'Car Parts', [['car-parts--brakes-and-suspension', 'Brakes & Suspension']]],
  ['automotive-motorcycle--oils-lubricants', 'Oils & Lubricants'],
];

/** Body parts of vehicles are sold by people only, not by shops. */
const SHOP_PARTS = USED_PARTS.map(
  ([id, name, types]): Row => [id, name, types?.filter(([type]) => !type.includes('--body-parts'))],
);

/**
 * The outer key is the channel, the inner one the vertical. B2B has a single vertical, whose last
 * row wraps MOTORS, so car parts are at level 2 there. C2C keeps the body parts that SHOP_PARTS
 * leaves out.
 */
const TREES: Record<string, Record<string, Row[]>> = {
  B2C: { SHOP, BUILD, HEALTH, FARM, MOTORS: SHOP_PARTS },
  C2C: { MARKET: USED_MARKET, MOTORS: USED_PARTS },
  B2B: { SHOP: [...SHOP, ['automotive-motorcycle', 'Spare Parts & Oils', MOTORS]] },
};

/** The categories in this row that have goods: those without others below them. */
export const leaves = ([id, , children = []]: Row): string[] => (children.length > 0 ? children.flatMap(leaves) : [id]);

/**
 * Goes unchanged from a row to all rows below it: node needs the vertical for the commercial id
 * and the channel for listable.
 */
interface TreeKind {
  channel: string;
  vertical: string;
}

/** The category whose picture is shown for this one: itself, or the first one with goods. */
export const picturedBy = (row: Row): string =>
  existsSync(categoryPicture(row[0])) ? row[0] : (leaves(row)[0] ?? row[0]);

/**
 * Calls itself for the children, raising the level by one each time. The category_ids are the ids
 * with goods below the row: for food--bakery those of bread and cakes, for bakery--bread just its
 * own.
 */
function node(row: Row, kind: TreeKind, level = 1): object {
  const [id, name, children = []] = row;
  const covered = leaves(row);
  // In Health, clients take a group for a category with goods, too, and expect its id here.
  const isSold = children.length === 0 || kind.vertical === 'HEALTH';
  // In the SHOP tree food--bakery gets null as its commercial id and bakery--bread its own id. The
  // key listable exists only for C2C: elsewhere the condition is false, and spreading false adds
  // nothing.
  return {
    id,
    name,
    level,
    image_category_id: picturedBy(row),
    category_ids: covered,
    commercial_category_id: isSold ? id : null,
    ...(kind.channel === 'C2C' && { listable: children.length === 0 }),
    children: children.map((child) => node(child, kind, level + 1)),
  };
}

/**
 * Gives an empty list for an unknown channel or vertical, whereas categoryTree gives undefined,
 * which lets its callers tell a missing marketplace from an empty one.
 */
export const rowsOf = (channel: string, vertical: string): Row[] => TREES[channel]?.[vertical] ?? [];

/** The categories of one marketplace in a sales channel; nothing for one that does not exist. */
export function categoryTree(channel: string, vertical: string) {
  const rows = TREES[channel]?.[vertical];
  return rows?.map((row) => node(row, { channel, vertical }));
}

/**
 * The flatMap joins the verticals of all channels, and flat joins their rows; flattening once more
 * would break the tuples apart. The order counts for find, which takes the first match: B2C comes
 * first, then C2C, B2B and the farm produce. The row food is in here twice, through B2C and B2B.
 */
const ROWS = [...Object.values(TREES).flatMap(Object.values).flat(), ...FARM_PRODUCE] as Row[];

/**
 * Goes depth first: a row is compared before its children, and everything below it is searched
 * before the next row. When an id stands in several trees, only the earliest row is returned.
 */
function find(id: string, rows = ROWS): Row | undefined {
  for (const row of rows) {
    // The empty list for a row without children is essential. Passing undefined would bring in the
    // default ROWS, and the search would start from the top again without end.
    const found = row[0] === id ? row : find(id, row[2] ?? []);
    if (found) return found;
  }
  return undefined;
}

/** The categories right below this one, or the topmost of the shops. */
export const categoriesBelow = (id?: string): Row[] => (id ? (find(id)?.[2] ?? []) : SHOP);

/** The categories in which customers may ask the shops for something, each with the id that has its picture. */
export const askedCategories = (): { category_id: string; name: string }[] =>
  [...SHOP, ...BUILD, ...MOTORS, ['agricultural-supplies', 'Farm Supplies'] satisfies Row].map((row) => ({
    category_id: picturedBy(row),
    name: row[1],
  }));

/**
 * Does not look below a row that matches. The same category can come back once per tree:
 * food--bakery is found in B2C and in B2B, so soldIn lists bread and cakes for each, and its
 * callers must expect repeated ids.
 */
const findAll = (id: string, rows = ROWS): Row[] =>
  rows.flatMap((row) => (row[0] === id ? [row] : findAll(id, row[2] ?? [])));

/** The categories within this one that have goods, in whichever tree it stands. */
export const soldIn = (id: string): string[] => findAll(id).flatMap(leaves);

/**
 * ROWS has another row with this id, the B2B one with MOTORS below it, so a search there doesn't
 * lead to this group.
 */
const PARTS_ROOT: Row = ['automotive-motorcycle', 'Motor Parts & Accessories', USED_PARTS];

/** The categories in which people may list own things. Vehicle parts stand below a group of their own. */
export const sellingTree = () =>
  [...USED_MARKET, PARTS_ROOT].map((row) => node(row, { channel: 'C2C', vertical: 'MARKET' }));

/** The names of the groups down to this category. */
export function usedCategoryPath(id: string, rows: Row[] = [...USED_MARKET, PARTS_ROOT]): string[] {
  // Names are put together on the way back up from the match, and a branch without the id gives an
  // empty list and is passed over. A match directly below PARTS_ROOT gives two names, with Motor
  // Parts & Accessories first.
  for (const [rowId, name, children = []] of rows) {
    const below = rowId === id ? [] : usedCategoryPath(id, children);
    if (rowId === id || below.length > 0) return [name, ...below];
  }
  // A match gives at least its own name, so an empty list means that none of the rows has this id.
  return [];
}

/** The categories in which people sell within this one. */
export function usedCategoriesIn(id: string): string[] {
  // The default ROWS would not do: its B2C rows come first, so a group of vehicle parts could be
  // found in SHOP_PARTS, without its body parts.
  const row = find(id, [...USED_MARKET, ...USED_PARTS]);
  return row ? leaves(row) : [];
}

/**
 * Holds only categories with goods, so isUsedPart is false for a group that has others below it.
 */
const PARTS = USED_PARTS.flatMap(leaves);

export const isUsedPart = (categoryId: string): boolean => PARTS.includes(categoryId);
