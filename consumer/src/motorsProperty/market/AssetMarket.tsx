import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { discoveryRouteKey } from '../../search/discoveryRouteKey';
import { MotorsHome } from '../motorsHome/MotorsHome';
import { MotorsPartsEntry } from '../motorsHome/MotorsPartsEntry';
import { motorsSection } from '../motorsSection';
import { MotorsMarket } from './MotorsMarket';
import { PropertyMarket } from './PropertyMarket';

/** The market of vehicles, their parts, or property. Opened with another search, it starts afresh. */
export function AssetMarket({ route: { params } }: ConsumerScreenProps<'AssetMarket'>) {
  const { vertical, cityId, categoryId, district, maxPrice, compareSeed } = params;
  // A link may bring anything.
  const q = typeof params.q === 'string' ? params.q.trim() : '';
  const section = vertical === 'MOTORS' ? motorsSection(params) : undefined;
  if (section === 'home') return <MotorsHome />;
  if (section === 'parts') {
    return (
      <MotorsPartsEntry
        key={discoveryRouteKey(q, cityId, categoryId)}
        initialTerm={q}
        initialCity={cityId}
        initialCategory={categoryId}
      />
    );
  }
  const Market = section ? MotorsMarket : PropertyMarket;
  return (
    <Market
      key={discoveryRouteKey(q, district, maxPrice, cityId, compareSeed?.listingId)}
      initialTerm={q}
      initialCity={cityId}
      initialDistrict={district}
      initialMaxPrice={maxPrice}
      compareSeed={compareSeed}
    />
  );
}
