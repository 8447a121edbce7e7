/*
 * Reads one listing and chooses between its page, an error with a retry, and a skeleton.
 */
import { LoadError, LoadingSkeleton, Screen } from '@marevo/ui';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { UsedListingPage } from './UsedListingPage';
import { useUsedListing } from './useUsedListing';

/** The page of one thing that a person sells. */
export function UsedListingContent({ route: { params } }: ConsumerScreenProps<'UsedListing'>) {
  const { listingId } = params;
  const read = useUsedListing(listingId);
  // This comes before the error check, so a failed refresh keeps the page open. UsedListingPage
  // gets the whole `read` and shows that error itself in compact form.
  if (read.listing) return <UsedListingPage listingId={listingId} listing={read.listing} read={read} />;
  return (
    <Screen title="Second Hand" width="reading">
      {read.error ? (
        <LoadError
          title="Couldn't load this item"
          error={read.error}
          onRetry={read.readAgain}
          retrying={read.isReading}
        />
      ) : (
        <LoadingSkeleton shape="detail" />
      )}
    </Screen>
  );
}
