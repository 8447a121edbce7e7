/*
 * Chooses the screen for a market by the route's parameters: MOTORS leads to the vehicles' home
 * page, the entry for parts or the vehicle search, and everything else leads to property. The
 * parameters become initial values of the chosen screen, while the home page gets none of them.
 */
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { MotorsHome } from '../motorsHome/MotorsHome';
import { MotorsPartsEntry } from '../motorsHome/MotorsPartsEntry';
import { motorsSection } from '../motorsSection';
import { MotorsMarket } from './MotorsMarket';
import { PropertyMarket } from './PropertyMarket';

/** The market of vehicles, their parts, or property. */
export function AssetMarket({ route: { params } }: ConsumerScreenProps<'AssetMarket'>) {
  const { vertical, cityId, categoryId, district, maxPrice, compareSeed } = params;
  // A link may bring anything.
  const q = typeof params.q === 'string' ? params.q.trim() : '';
  const section = vertical === 'MOTORS' ? motorsSection(params) : undefined;
  if (section === 'home') return <MotorsHome />;
  if (section === 'parts') {
    return <MotorsPartsEntry initialTerm={q} initialCity={cityId} initialCategory={categoryId} />;
  }
  // Without a section the vertical isn't MOTORS; a section other than home and parts means the
  // search for vehicles.
  const Market = section ? MotorsMarket : PropertyMarket;
  return (
    <Market
      initialTerm={q}
      initialCity={cityId}
      initialDistrict={district}
      initialMaxPrice={maxPrice}
      compareSeed={compareSeed}
    />
  );
}
