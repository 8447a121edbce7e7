/*
 * Picks one of three views from a single availability query: a skeleton or an error while there is
 * no data, the start page without a selling profile, and otherwise the hub. The terms hook gets
 * the same query and `openNew`, and its result goes to whichever of the two pages is shown.
 */
import { failureOf, LoadError, LoadingSkeleton, Screen } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { ConsumerScreenProps } from '../navigation/ConsumerScreen';
import { SellerHub } from './hub/SellerHub';
import { SellStart } from './hub/SellStart';
import { sellingAvailabilityQuery } from './hub/sellingAccess';
import { useSellingTerms } from './hub/useSellingTerms';
import { SELLING_WORDS } from './sellingWords';

/** Where a customer, or an agent for a customer, sells the customer's own things. */
export function Sell({ route, navigation }: ConsumerScreenProps<'Sell'>) {
  const words = SELLING_WORDS[route.params?.presentation ?? 'MARKET'];
  const openNew = () => navigation.navigate('SellListing', words.newListingParams);
  const availability = useQuery(sellingAvailabilityQuery);
  const terms = useSellingTerms(availability, openNew);
  const { data, isPending, isFetching } = availability;
  const leadsToItems = route.params?.itemsAt !== undefined;
  // Tests the data, not the error: a failed refetch keeps what was read before, so the hub stays
  // on screen.
  if (!data) {
    return (
      <Screen title="Sell" width="reading">
        {isPending ? <LoadingSkeleton shape="detail" /> : <LoadError {...failureOf(availability)} />}
      </Screen>
    );
  }
  if (!data.has_profile) {
    return <SellStart title={words.startTitle} acceptLabel={words.accept} availability={data} terms={terms} />;
  }
  // A new `itemsAt` changes the key, so the hub mounts afresh; while it is set, `section` is
  // ignored.
  return (
    <SellerHub
      key={route.params?.itemsAt}
      leadsToItems={leadsToItems}
      firstSection={leadsToItems ? undefined : route.params?.section}
      title={words.title}
      newLabel={words.newListing}
      onNew={openNew}
      availability={data}
      isChecking={isFetching}
      terms={terms}
    />
  );
}
