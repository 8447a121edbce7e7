/*
 * Flattens the nested category lists into rows, each of which names its parent and its channels.
 * The walk goes down from each topmost branch and puts a category before those below it, so the
 * order of the lists is the order of the rows. It runs once, when the module loads.
 */
import type { CatalogueChannel } from '../../records/CatalogueTree';
import { type ListedCategory, listedId, listedName } from '../tree/listedCategory';
import type { CategoryBranch } from './CategoryBranch';
import { BABY_CATEGORIES } from './rows/baby';
import { BEAUTY_CATEGORIES } from './rows/beauty';
import { BUILDING_CATEGORIES } from './rows/building';
import { COMPUTERS_CATEGORIES } from './rows/computers';
import { ELECTRONICS_CATEGORIES } from './rows/electronics';
import { FASHION_CATEGORIES } from './rows/fashion';
import { FOOD_CATEGORIES } from './rows/food';
import { FURNITURE_CATEGORIES } from './rows/furniture';
import { GARDEN_CATEGORIES } from './rows/garden';
import { HOME_APPLIANCES_CATEGORIES } from './rows/homeAppliances';
import { HOME_KITCHEN_CATEGORIES } from './rows/homeKitchen';
import { LEISURE_CATEGORIES } from './rows/leisure';
import { PHARMACY_CATEGORIES } from './rows/pharmacy';
import { PHONES_CATEGORIES } from './rows/phones';
import { SHOES_CATEGORIES } from './rows/shoes';
import { VEHICLES_CATEGORIES } from './rows/vehicles';

/** One category of the built-in list. */
export interface CataloguePreviewRow {
  id: string;
  name: string;
  /** Null for a topmost category. */
  parent: string | null;
  channels: readonly CatalogueChannel[];
}

/**
 * Rows refer to these two arrays without copying them, so a change to one would reach many rows.
 */
const EVERYBODY: readonly CatalogueChannel[] = ['B2C', 'C2C'];
const BUSINESSES: readonly CatalogueChannel[] = ['B2C'];

/** The general catalogue that the app knows without the server, in the order in which it is shown. */
export const CATALOGUE_PREVIEW_ROWS: readonly CataloguePreviewRow[] = [
  FOOD_CATEGORIES,
  PHONES_CATEGORIES,
  ELECTRONICS_CATEGORIES,
  HOME_APPLIANCES_CATEGORIES,
  COMPUTERS_CATEGORIES,
  FASHION_CATEGORIES,
  SHOES_CATEGORIES,
  BEAUTY_CATEGORIES,
  BABY_CATEGORIES,
  HOME_KITCHEN_CATEGORIES,
  FURNITURE_CATEGORIES,
  LEISURE_CATEGORIES,
  PHARMACY_CATEGORIES,
  GARDEN_CATEGORIES,
  BUILDING_CATEGORIES,
  VEHICLES_CATEGORIES,
].flatMap((branches) => branches.flatMap((branch) => rowsOf(branch, null, EVERYBODY)));

/**
 * A branch a for businesses only, with b and c below it, gives three rows: a with parent null,
 * then b and c with parent a, all with B2C alone.
 */
function rowsOf(
  category: ListedCategory | CategoryBranch,
  parent: string | null,
  channelsAbove: readonly CatalogueChannel[],
): CataloguePreviewRow[] {
  if (isListed(category)) {
    return [{ id: listedId(category), name: listedName(category), parent, channels: channelsAbove }];
  }
  const { id, name = listedName(id), businessesOnly, categories = [] } = category;
  // The restriction can only be added on the way down. Nothing below a branch for businesses only
  // can bring C2C back.
  const channels = businessesOnly ? BUSINESSES : channelsAbove;
  return [{ id, name, parent, channels }, ...categories.flatMap((below) => rowsOf(below, id, channels))];
}

function isListed(category: ListedCategory | CategoryBranch): category is ListedCategory {
  // A pair of id and name is an object to typeof, just like a branch, so it takes the array check
  // to tell them apart.
  return typeof category === 'string' || Array.isArray(category);
}
