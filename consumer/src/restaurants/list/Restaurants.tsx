import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { RestaurantsContent } from './RestaurantsContent';

/** Restaurants that serve what the customer would like to eat. */
export const Restaurants = ({ route }: ConsumerScreenProps<'Restaurants'>) => <RestaurantsContent {...route.params} />;
