/*
 * Fetches the listings named by the route's `ids` and shows a placeholder, a request to choose
 * again, or the comparison itself. The query runs while the device is online and the screen has
 * focus, and its answer goes stale at once, so coming back to the screen reads again. A failed or
 * paused refresh keeps the earlier answer on screen, under a warning.
 */
import { Button, failureOf, InlineAlert, LoadError, LoadingSkeleton, Screen, useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { compareAssets } from '../../api/calls/assets';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { MotorCompare } from './MotorCompare';
import { PropertyCompare } from './PropertyCompare';

/** Two to four listings beside each other, as they stand now. */
export function AssetCompare({ route: { params } }: ConsumerScreenProps<'AssetCompare'>) {
  const { ids, motors, property } = params;
  const { online } = useNetworkStatus();
  const isShown = useIsFocused();
  const query = useQuery({
    queryKey: ['asset-compare', ids, motors, property],
    // `motors` wins over `property`. With neither set no vertical is named, and the `vertical` of
    // the answer picks the layout below.
    queryFn: () => compareAssets(ids, motors ? 'MOTORS' : property && 'PROPERTY'),
    enabled: online && isShown,
    staleTime: 0,
    retry: false,
  });
  const { data, isError, isFetching, isPaused, refetch } = query;
  const failure = isError && <LoadError {...failureOf(query)} />;

  // Offline with nothing held, the query never starts, so a skeleton would stay for good; the text
  // asks for a connection instead.
  if (!data) {
    return (
      <Screen title="Compare">
        {failure ||
          (online ? (
            <LoadingSkeleton shape="detail" />
          ) : (
            <InlineAlert tone="warning">Connect to compare current listings.</InlineAlert>
          ))}
      </Screen>
    );
  }
  const listings = data.listings ?? [];
  if (listings.length < 2) {
    return (
      <Screen title="Compare">
        <InlineAlert tone="warning">Some listings are no longer available. Choose again.</InlineAlert>
      </Screen>
    );
  }
  const isVehicles = motors || data.vertical === 'MOTORS';
  const Comparison = isVehicles ? MotorCompare : PropertyCompare;
  return (
    <Screen title={isVehicles ? 'Compare vehicles' : 'Compare property'}>
      {(!online || isError || isFetching || isPaused) && (
        <InlineAlert tone="warning">Comparison may be outdated. Refresh before making a decision.</InlineAlert>
      )}
      {failure}
      <Button variant="secondary" size="sm" icon="refresh" disabled={!online || isFetching} onPress={() => refetch()}>
        Refresh comparison
      </Button>
      <Comparison listings={listings} />
    </Screen>
  );
}
