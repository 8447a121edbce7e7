/*
 * Shows one listing in two stages. `AssetListing` loads the first copy and deals with loading,
 * failure, no connection and unsupported types. `LiveListing` then takes that copy over, keeps it
 * current through `usePolledListing` and picks the page for a vehicle or a property.
 */
import { failureOf, InlineAlert, LoadError, LoadingSkeleton, Screen, useNetworkStatus } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { isRouteOpen } from '../../session/isRouteOpen';
import { assetListingQuery } from '../assetQueries';
import { ListingProfessionals } from './ListingProfessionals';
import { MotorListing } from './MotorListing';
import { PropertyListing } from './PropertyListing';
import { usePolledListing } from './usePolledListing';

/** One vehicle or property for sale. */
export function AssetListing({ route: { params } }: ConsumerScreenProps<'AssetListing'>) {
  const { listingId } = params;
  const { online } = useNetworkStatus();
  const first = useQuery(assetListingQuery(listingId));
  const { data, isError, dataUpdatedAt } = first;
  // Only a missing first copy leads to these states. Once there is data, an error of this query no
  // longer replaces the page.
  if (!data) {
    return (
      <Screen title="Listing" width="reading">
        {isError ? (
          <LoadError {...failureOf(first)} />
        ) : online ? (
          <LoadingSkeleton shape="detail" label="Loading the listing" />
        ) : (
          <InlineAlert tone="warning">Connect to view the listing.</InlineAlert>
        )}
      </Screen>
    );
  }
  const { vertical } = data.listing;
  // `LiveListing` treats whatever is not MOTORS as a property, so other types have to stop here.
  if (vertical !== 'MOTORS' && vertical !== 'PROPERTY') {
    return (
      <Screen title="Listing" width="reading">
        <InlineAlert tone="warning">Unsupported listing type.</InlineAlert>
      </Screen>
    );
  }
  // Polling sits in a component of its own because it needs the first copy, and a hook may not be
  // called after an early return. `dataUpdatedAt` goes along to tell how old that copy is.
  return <LiveListing listingId={listingId} first={{ data, dataUpdatedAt }} />;
}

interface LiveListingProps {
  listingId: string;
  /**
   * Taken from the hook's second parameter, so the two cannot drift apart.
   */
  first: Parameters<typeof usePolledListing>[1];
}

function LiveListing({ listingId, first }: LiveListingProps) {
  // The page is drawn from `copy` and the error from `query`, so a failed read shows above the
  // listing instead of replacing it.
  const { copy, query } = usePolledListing(listingId, first);
  const { title, vertical } = copy.data.listing;
  const isVehicle = vertical === 'MOTORS';
  return (
    <Screen title={title} width="reading">
      {query.isError && (
        // The page of a vehicle has its own button to read again.
        <LoadError {...failureOf(query, true)} onRetry={isVehicle ? undefined : query.refetch} />
      )}
      {isVehicle ? (
        <MotorListing {...copy} />
      ) : (
        <PropertyListing
          {...copy}
          professionals={
            isRouteOpen('AssetProfessionals') && <ListingProfessionals listingId={listingId} vertical={vertical} />
          }
        />
      )}
    </Screen>
  );
}
