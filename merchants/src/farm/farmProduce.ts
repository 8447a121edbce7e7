/*
 * Holds the fixed list of farm goods and derives everything else from it. The table groups short
 * slugs under a label and a picture; on loading, it is flattened into one list of produce with ids
 * and readable names. The lookups by group and by id search that list, so a new slug in the table
 * reaches them all.
 */
import { isDevelopmentBuild } from '@marevo/device';

/** What farms sell, by group: a picture for the group, and the goods in it. */
const PRODUCE = {
  'farm-crops': {
    label: 'Crops & food',
    picture: '🌽',
    slugs:
      'maize beans rice millet sorghum groundnuts simsim soybeans coffee sunflower matooke cassava sweet-potatoes irish-potatoes tomatoes onions leafy-vegetables other-vegetables fruits honey',
  },
  'farm-animals': { label: 'Animals', picture: '🐄', slugs: 'cattle goats sheep pigs rabbits' },
  'farm-poultry': { label: 'Chickens & birds', picture: '🐔', slugs: 'chickens chicks ducks turkeys' },
  'farm-fish': { label: 'Fish', picture: '🐟', slugs: 'live-fish fingerlings fresh-fish' },
  'farm-eggs-milk': { label: 'Eggs & milk', picture: '🥚', slugs: 'eggs milk' },
  'farm-seeds': { label: 'Seeds & seedlings', picture: '🌱', slugs: 'seedlings cuttings planting-seed' },
  'farm-fertilizer': { label: 'Manure & compost', picture: '🌿', slugs: 'manure compost' },
};

/**
 * Taken from the table's keys, so a new group widens the type by itself.
 */
type FarmGroupId = keyof typeof PRODUCE;

/**
 * Object.keys is typed as plain strings, hence the cast. The order of the table is the order of
 * the groups and of the goods.
 */
const GROUP_IDS = Object.keys(PRODUCE) as FarmGroupId[];

/** @public */
export const FARM_SELLER_GROUPS = GROUP_IDS.map((id) => ({
  id,
  label: PRODUCE[id].label,
  picture: PRODUCE[id].picture,
}));

interface FarmProduce {
  id: string;
  name: string;
  groupId: FarmGroupId;
  /** Shown, not sold yet. */
  status: 'STAGED';
}

/**
 * Makes the shown name from the slug, so 'sweet-potatoes' becomes 'Sweet Potatoes'.
 */
const nameOf = (slug: string) =>
  slug
    .split('-')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');

/** The goods that a farmer may look at before farms can sell. */
export const FARM_SELLER_PRODUCE_PREVIEW: readonly FarmProduce[] = GROUP_IDS.flatMap((groupId) =>
  PRODUCE[groupId].slugs
    .split(' ')
    .map((slug) => ({ id: `farm-produce:${slug}`, name: nameOf(slug), groupId, status: 'STAGED' as const })),
);

/**
 * An unknown group gives an empty list.
 */
export const farmerChoices = (groupId: string): FarmProduce[] =>
  FARM_SELLER_PRODUCE_PREVIEW.filter((produce) => produce.groupId === groupId);

/**
 * Needs the full id: 'farm-produce:honey' is found, 'honey' alone gives undefined.
 */
export const farmerChoice = (id: string): FarmProduce | undefined =>
  FARM_SELLER_PRODUCE_PREVIEW.find((produce) => produce.id === id);

/**
 * Off in the app that people install.
 * @public
 */
export const farmSellerPreviewEnabled = (enabled: boolean = isDevelopmentBuild()): boolean => enabled === true;
