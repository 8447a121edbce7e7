import type { MenuDish } from '../../records/restaurants/restaurantRecord';

/** Stays the same between two reads of a dish if nothing has changed that matters to its buyer. */
export const mealOfferKey = (dish: MenuDish): string =>
  JSON.stringify([
    dish.merchant_product_id,
    dish.price,
    dish.sold_out,
    dish.options,
    dish.menu_price_valid,
    dish.ingredients,
    dish.allergens,
    dish.portion_note,
  ]);
