import type { MenuDish } from '../../records/restaurants/restaurantRecord';

/** Equal for two reads of a dish when nothing has changed that matters to who orders it. */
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
