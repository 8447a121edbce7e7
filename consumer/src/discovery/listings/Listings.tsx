import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { HOME_VERTICAL_ORDER } from '../../verticals/homeVerticalRows';
import { ListingsContent } from './ListingsContent';

/** The list of goods as a screen of its own. */
export function Listings({ route: { params = {} } }: ConsumerScreenProps<'Listings'>) {
  const presentation = HOME_VERTICAL_ORDER.find((one) => one === params.presentation);
  return <ListingsContent initial={{ ...params, presentation }} />;
}
