import type { ConsumerRouteParams } from '../navigation/routes';
import type { DishPreview, RestaurantRecord } from '../records/restaurants/restaurantRecord';

/** Opens a restaurant's menu, or one dish of it. */
export const restaurantMenuParams = (
  { store_slug, merchant_id, name }: RestaurantRecord,
  dish?: DishPreview,
): ConsumerRouteParams['RestaurantMenu'] => ({
  storeRef: store_slug || merchant_id,
  name,
  ...(dish && { dishId: dish.merchant_product_id, dishName: dish.name }),
});
