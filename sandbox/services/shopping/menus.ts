/*
 * Searches the restaurants and lays them out, either as entries of a list or as one full menu.
 * Both forms start with lookOf, so a restaurant looks the same in the list and on its own page. A
 * search is cleaned once in findRestaurants, and the same words then choose the restaurants and
 * the dishes shown for them.
 */
import { WARDS, wardAndTown } from '../../records/places';
import { goodsPhoto } from '../../samples/categoryPicture';
import { type Dish, FOOD_TYPES, type Restaurant } from '../../samples/restaurants';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { matches, searchesFor } from './goods';
import { dishesOf, restaurantsIn } from './meals';
import { isCooking, nextOpening } from './openingHours';
import { readSearch } from './readSearch';
import { readWords } from './soldWords';

export const photoOfDish = ({ id, categoryId }: Dish) => goodsPhoto(id, categoryId);
const wardOf = ({ wardId }: Restaurant) => WARDS.find(({ id }) => id === wardId);

function lookOf(world: World, restaurant: Restaurant) {
  const { id, name, state, rating, reviews, sponsored = false, preparation } = restaurant;
  // The reason is set even while the restaurant is open, so it means something only together with
  // open_now.
  return {
    merchant_id: id,
    store_slug: id,
    name,
    ward_name: wardAndTown(restaurant.wardId),
    open_now: isCooking(world, restaurant),
    open_reason: state === 'closedByHand' ? 'MANUAL_OVERRIDE' : 'SCHEDULE',
    next_opening_at: nextOpening(world, restaurant),
    rating,
    review_count: reviews,
    sponsored,
    prep_minutes_estimate: preparation,
  };
}

/**
 * Extras of 0 don't count: prices of 0 and 500 make a dish "from" its usual price, while 0 alone
 * doesn't.
 */
export const hasDearerChoice = ({ options = [] }: Pick<Dish, 'options'>) =>
  options.some(({ prices = [] }) => prices.some((extra) => extra > 0));

/** All words by which people may ask for a dish. */
const wordsFor = ({ name, alsoCalled = '' }: Dish) => `${name} ${alsoCalled} food meal breakfast lunch dinner supper`;

/**
 * A foodType is the category id of a dish. The cityId "NEARBY" shuts out no restaurant, just like
 * a missing one.
 */
interface Wanted {
  q?: string;
  foodType?: string;
  cityId?: string;
}

/**
 * All three conditions must hold, and one that isn't set holds by itself. The name, the place and
 * all dishes form one text, so a search can find words from any of them.
 */
const isWanted = (restaurant: Restaurant, { q, foodType, cityId }: Wanted) =>
  (!foodType || dishesOf(restaurant).some(({ categoryId }) => categoryId === foodType)) &&
  (!cityId || cityId === 'NEARBY' || wardOf(restaurant)?.cityId === cityId) &&
  matches([restaurant.name, wardAndTown(restaurant.wardId), ...dishesOf(restaurant).map(wordsFor)].join(' '), q);

/** Two dishes of a restaurant, first those that fit the search or the chosen kind of food. */
function previewOf(restaurant: Restaurant, { q = '', foodType }: Wanted): Dish[] {
  const dishes = dishesOf(restaurant);
  const searches = searchesFor(q);
  // Either the kind of food or one of the searches is enough. Without a search, only the kind
  // counts.
  const wanted = dishes.filter(
    (dish) => dish.categoryId === foodType || (q && searches.some((one) => matches(wordsFor(dish), one))),
  );
  // The set keeps the first place of a dish that is in both lists. If only the third of four
  // dishes is wanted, the preview shows the third and then the first.
  return [...new Set([...wanted, ...dishes])].slice(0, 2);
}

/** The restaurants as lists show them, each with two of its dishes. */
export function findRestaurants(world: World, { q, ...where }: Wanted = {}) {
  // Only the words are replaced; the town and the kind of food pass through as they came.
  const wanted = { ...where, q: readWords(readSearch(q).words) };
  return restaurantsIn(world)
    .filter((one) => isWanted(one, wanted))
    .map((one) => ({
      ...lookOf(world, one),
      food_types: FOOD_TYPES.filter((type) => dishesOf(one).some((dish) => dish.categoryId === type.category_id)),
      food_preview: previewOf(one, wanted).map((dish) => ({
        merchant_product_id: dish.id,
        name: dish.name,
        usual_price: dish.price,
        from_price: hasDearerChoice(dish),
        photo_url: photoOfDish(dish),
      })),
    }));
}

/** All that a restaurant cooks. */
export function restaurantMenu(world: World, ref: unknown) {
  const restaurant = restaurantsIn(world).find(({ id }) => id === ref);
  if (!restaurant) throw new Refusal(404, 'This restaurant does not exist.');
  // A restaurant has one pair of hours, which is repeated for days 1 to 6. Day 0 is closed and has
  // no minutes.
  const [opens_minute, closes_minute] = restaurant.hours;
  // Section ids come from the position in the menu, starting at 1, so moving a section changes its
  // id. An option counts as not required unless it says otherwise, because its own fields are
  // spread last. Prices are text here, but numbers in the preview of findRestaurants.
  return {
    ...lookOf(world, restaurant),
    description: restaurant.description,
    checked_at: world.timeIn(0),
    opening_hours: [0, 1, 2, 3, 4, 5, 6].map((day_of_week) =>
      day_of_week === 0
        ? { day_of_week, closed: true, opens_minute: null, closes_minute: null }
        : { day_of_week, closed: false, opens_minute, closes_minute },
    ),
    sections: Object.entries(restaurant.menu).map(([name, dishes], place) => ({
      menu_section_id: `${restaurant.id}-${place + 1}`,
      name,
      items: dishes.map((dish) => ({
        merchant_product_id: dish.id,
        name: dish.name,
        description: dish.description ?? null,
        price: String(dish.price),
        photo_url: photoOfDish(dish),
        sold_out: dish.soldOut === true,
        menu_price_valid: true,
        options: (dish.options ?? []).map((option) => ({ required: false, ...option })),
        ingredients: dish.ingredients ?? null,
        allergens: dish.allergens ?? null,
        portion_note: dish.portion ?? null,
      })),
    })),
  };
}
