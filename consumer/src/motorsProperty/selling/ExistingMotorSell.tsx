import { failureOf, InlineAlert, LoadError, LoadingSkeleton, Screen } from '@marevo/ui';
import { MotorSellEditor } from './MotorSellEditor';
import { useSellerListing } from './useListingEditor';

/** Opens a listing of the customer. Once it is there it stays, whatever happens to the connection. */
export function ExistingMotorSell({ listingId }: { listingId: string }) {
  const list = useSellerListing(listingId);
  const { data, online, isError } = list;
  if (data) return <MotorSellEditor data={data} list={list} />;
  return (
    <Screen title="Your listing" width="reading">
      {!online ? (
        <InlineAlert tone="warning">Connect to manage your listing.</InlineAlert>
      ) : isError ? (
        <LoadError {...failureOf(list)} />
      ) : (
        <LoadingSkeleton shape="detail" label="Loading your listing" />
      )}
    </Screen>
  );
}
