import type { BrowseSelection } from '../../api/calls/browse';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { discoveryRouteKey } from '../../search/discoveryRouteKey';
import { ResultsBody } from './ResultsBody';

/** The offers of one category as a screen of their own. */
export function BrowseResults({ route: { key, params } }: ConsumerScreenProps<'BrowseResults'>) {
  const { vertical, domain, category, title } = params;
  // The stack opens the screen only with parameters that it has checked.
  return (
    <ResultsBody key={discoveryRouteKey(key, vertical, domain, category, title)} scope={params as BrowseSelection} />
  );
}
