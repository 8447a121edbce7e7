/*
 * Holds the fixed table of farm groups, which ties names and symbols for the customer to category
 * ids of the catalogue, and finds groups in it by id, by section or by category. The order of the
 * table is more than display: the look-ups return the first match, so a category listed in two
 * groups would belong to the earlier one. The table is shared and read-only, and its entries are
 * handed out without copying.
 */
import { type ListedCategory, listedId } from '../tree/listedCategory';

/**
 * A new section also needs an entry in FARM_HOME_SECTIONS. The type check doesn't ask for it,
 * because an array may leave out a value.
 */
export type FarmSection = 'FOOD_ANIMALS' | 'SUPPLIES';

/**
 * The order of the categories matters, as the first one lends its picture when the group names
 * none: "farm-crops" gets that of "fresh-produce-fruits-vegetables--fruits". "farm-meat" names a
 * picture and has no categories, while "farm-animals" has neither. A category is a plain id, or a
 * pair of id and name where the name is given by hand, as for "Hoes, Pangas & Slashers".
 */
export interface FarmGroup {
  /**
   * Must be unique among the groups and differ from the category ids, since farmGroupOf takes
   * either kind and tries the groups first. It also becomes the node's id in the merchants' tree.
   */
  id: string;
  name: string;
  /**
   * Each group stands in one section only, so it appears once on the Farm home.
   */
  section: FarmSection;
  /** Drawn if the group has no picture. */
  symbol: string;
  /**
   * Plain words for the customer, with no link to the categories: "farm-animals" names cattle and
   * goats but lists no category.
   */
  examples: readonly string[];
  /** A category whose picture stands for the group, if that of the first one doesn't. */
  picture?: string;
  /** What merchants sell in the group. Produce and animals have no categories of their own. */
  categories?: readonly ListedCategory[];
}

/**
 * The titles are kept apart from the groups, which know their section only by its id.
 */
export const FARM_HOME_SECTIONS: readonly { id: FarmSection; title: string }[] = [
  { id: 'FOOD_ANIMALS', title: 'Food & Animals' },
  { id: 'SUPPLIES', title: 'Farm Supplies' },
];

/** The groups into which the Farm home sorts produce and supplies, in the order in which it shows them. */
export const FARM_GROUPS: readonly FarmGroup[] = [
  {
    id: 'farm-crops',
    name: 'Crops & Food',
    section: 'FOOD_ANIMALS',
    symbol: '🌽',
    examples: ['Maize', 'Beans', 'Matooke', 'Cassava', 'Tomatoes', 'Fruits'],
    categories: [
      'fresh-produce-fruits-vegetables--fruits',
      'fresh-produce-fruits-vegetables--vegetables',
      'fresh-produce-fruits-vegetables--matooke-and-plantain',
      ['fresh-produce-fruits-vegetables--tubers-cassava-potatoes', 'Tubers (Cassava, Potatoes)'],
    ],
  },
  {
    id: 'farm-animals',
    name: 'Animals',
    section: 'FOOD_ANIMALS',
    symbol: '🐄',
    examples: ['Cattle', 'Goats', 'Sheep', 'Pigs', 'Rabbits'],
  },
  {
    id: 'farm-poultry',
    name: 'Chickens & Birds',
    section: 'FOOD_ANIMALS',
    symbol: '🐔',
    examples: ['Chickens', 'Chicks', 'Ducks', 'Turkeys'],
  },
  {
    id: 'farm-fish',
    name: 'Fish',
    section: 'FOOD_ANIMALS',
    symbol: '🐟',
    examples: ['Live fish', 'Fingerlings', 'Fresh fish'],
  },
  {
    id: 'farm-meat',
    name: 'Meat',
    section: 'FOOD_ANIMALS',
    symbol: '🥩',
    examples: ['Beef', 'Goat meat', 'Chicken meat', 'Pork'],
    picture: 'meat-poultry-fish--beef-and-goat',
  },
  {
    id: 'farm-eggs-milk',
    name: 'Eggs & Milk',
    section: 'FOOD_ANIMALS',
    symbol: '🥚',
    examples: ['Eggs', 'Milk'],
    picture: 'food--dairy-eggs',
  },
  {
    id: 'farm-seeds',
    name: 'Seeds & Seedlings',
    section: 'SUPPLIES',
    symbol: '🌱',
    examples: ['Seeds', 'Seedlings', 'Cuttings'],
    categories: [
      'seeds-seedlings--maize-and-cereal-seeds',
      'seeds-seedlings--vegetable-seeds',
      'seeds-seedlings--bean-and-legume-seeds',
      'seeds-seedlings--seedlings-and-cuttings',
    ],
  },
  {
    id: 'farm-fertilizer',
    name: 'Fertilizer & Manure',
    section: 'SUPPLIES',
    symbol: '🌿',
    examples: ['Fertilizer', 'Manure', 'Compost'],
    categories: [
      'fertilizers--chemical-fertilizers',
      'fertilizers--organic-fertilizers-and-manure',
      'fertilizers--foliar-feeds',
    ],
  },
  {
    id: 'farm-crop-protection',
    name: 'Crop Chemicals',
    section: 'SUPPLIES',
    symbol: '🧴',
    examples: ['Weed killers', 'Insect killers', 'Fungicides'],
    categories: [
      'pesticides-herbicides--insecticides',
      'pesticides-herbicides--herbicides',
      'pesticides-herbicides--fungicides',
    ],
  },
  {
    id: 'farm-feeds',
    name: 'Animal Feeds',
    section: 'SUPPLIES',
    symbol: '🌾',
    examples: ['Chicken feeds', 'Pig feeds', 'Cattle feeds', 'Fish feeds'],
    categories: [
      'animal-feeds--poultry-feeds',
      'animal-feeds--pig-feeds',
      'animal-feeds--cattle-feeds-and-supplements',
      'animal-feeds--fish-feeds',
    ],
  },
  {
    id: 'farm-animal-health',
    name: 'Animal Medicines',
    section: 'SUPPLIES',
    symbol: '💊',
    examples: ['Animal medicines', 'Dewormers', 'Animal health equipment'],
    categories: [
      'veterinary-supplies--veterinary-medicines',
      'veterinary-supplies--dewormers-and-acaricides',
      'veterinary-supplies--veterinary-equipment',
    ],
  },
  {
    id: 'farm-tools',
    name: 'Farm Tools',
    section: 'SUPPLIES',
    symbol: '🛠️',
    examples: ['Hoes', 'Pangas', 'Wheelbarrows'],
    categories: [
      ['farm-tools--hoes-pangas-and-slashers', 'Hoes, Pangas & Slashers'],
      'farm-tools--wheelbarrows-and-carts',
    ],
  },
  {
    id: 'farm-water',
    name: 'Water & Sprayers',
    section: 'SUPPLIES',
    symbol: '💧',
    examples: ['Sprayers', 'Water pumps', 'Irrigation kits'],
    categories: ['irrigation-sprayers--knapsack-sprayers', 'irrigation-sprayers--irrigation-kits-and-pumps'],
  },
  {
    id: 'farm-machines',
    name: 'Farm Machines',
    section: 'SUPPLIES',
    symbol: '🚜',
    examples: ['Tractors', 'Maize mills'],
    categories: ['farm-machinery--tractors-implements', 'farm-machinery--maize-mills-and-processing-machines'],
  },
  {
    id: 'farm-equipment',
    name: 'Farm Equipment',
    section: 'SUPPLIES',
    symbol: '⚙️',
    examples: ['Feeders', 'Drinkers', 'Incubators', 'Beehives'],
    categories: [
      'poultry-equipment--feeders-and-drinkers',
      'poultry-equipment--incubators-and-brooders',
      'pet-animal-supplies--livestock-supplies',
      'beekeeping-and-fish-farming--beehives-and-equipment',
      'beekeeping-and-fish-farming--fish-farming-equipment',
      'pet-animal-supplies--poultry-supplies',
    ],
  },
  {
    id: 'farm-storage',
    name: 'Harvest & Storage',
    section: 'SUPPLIES',
    symbol: '📦',
    examples: ['Drying equipment', 'Storage bags', 'Silos'],
    categories: ['harvest-and-storage--tarpaulins', 'harvest-and-storage--storage-bags-and-silos'],
  },
];

/**
 * Takes a value of unknown type, so a route parameter can be passed in unchecked; what isn't a
 * group's id gives undefined. It is also the first step of farmGroupOf: "farm-tools" is found
 * here, while "farm-tools--wheelbarrows-and-carts" isn't and is then found among the categories of
 * "farm-tools". An id used only as a picture, such as "food--dairy-eggs", leads to no group.
 */
export const farmHomeGroup = (id: unknown): FarmGroup | undefined => FARM_GROUPS.find((group) => group.id === id);

/**
 * Gives a new array in the order of the table, so a caller may sort it without disturbing the
 * others: 6 groups for food and animals, 10 for supplies.
 */
export const farmHomeGroups = (section: FarmSection): FarmGroup[] =>
  FARM_GROUPS.filter((group) => group.section === section);

/** The group that a category stands for or belongs to. */
export const farmGroupOf = (categoryId: string | undefined): FarmGroup | undefined =>
  farmHomeGroup(categoryId) ??
  FARM_GROUPS.find(({ categories }) => categories?.some((category) => listedId(category) === categoryId));
