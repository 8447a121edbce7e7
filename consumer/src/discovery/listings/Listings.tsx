import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { discoveryRouteKey } from '../../search/discoveryRouteKey';
import { HOME_VERTICAL_ORDER } from '../../verticals/homeVerticalRows';
import { ListingsContent } from './ListingsContent';

/** The list of goods as a screen of its own. */
export function Listings({ route: { key, params = {} } }: ConsumerScreenProps<'Listings'>) {
  const { categoryId, q, title, cityId, presentation } = params;
  return (
    <ListingsContent
      key={discoveryRouteKey(key, categoryId, q, title, cityId, presentation)}
      initial={{ ...params, presentation: HOME_VERTICAL_ORDER.find((one) => one === presentation) }}
    />
  );
}
