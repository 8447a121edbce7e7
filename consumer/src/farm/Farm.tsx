import { useState } from 'react';
import type { ConsumerScreenProps } from '../navigation/ConsumerScreen';
import { farmNavigationEnabled } from '../verticals/activeVerticals';
import { FarmGoods } from './FarmGoods';
import { FarmGroups } from './FarmGroups';
import { FarmUnavailable } from './FarmUnavailable';
import { validFarmHomeParams } from './farmParams';

/** The farm marketplace: its groups, or the goods of a group or search. */
export function Farm({ route: { params }, navigation }: ConsumerScreenProps<'Farm'>) {
  const [searches, setSearches] = useState(1);
  if (!farmNavigationEnabled() || !validFarmHomeParams(params)) return <FarmUnavailable />;
  const { groupId, q, cityId } = params ?? {};
  if (!groupId && !q) return <FarmGroups navigation={navigation} cityId={cityId} />;
  // Nothing that was chosen for one group or search may narrow the next.
  const key = JSON.stringify([groupId, q, cityId, searches]);
  return (
    <FarmGoods
      key={key}
      navigation={navigation}
      groupId={groupId}
      q={q}
      cityId={cityId}
      onSearchAgain={() => setSearches(searches + 1)}
    />
  );
}
