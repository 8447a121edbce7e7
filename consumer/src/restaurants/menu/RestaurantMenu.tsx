import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { RestaurantMenuContent } from './RestaurantMenuContent';

/** What a restaurant cooks, from which dishes go into the customer's cart. */
export const RestaurantMenu = ({ route }: ConsumerScreenProps<'RestaurantMenu'>) => (
  <RestaurantMenuContent {...route.params} />
);
