/*
 * Reads one order and hands it to the buyer's or the shop's view, whichever side the read settles
 * on. The frame around them holds the title, the way back and the notices on failure, access and
 * connection. Whether goods are being counted is kept here because it flows both ways: the buyer's
 * view changes it, and the read takes it into account.
 */
import { InlineAlert, LoadingSkeleton, Screen } from '@marevo/ui';
import { useState } from 'react';
import { useMerchantNavigation } from '../navigation/MerchantNavigation';
import type { WholesaleScreenProps } from '../navigation/WholesaleScreen';
import { useAuth } from '../session/MerchantAuthContext';
import { NoAccess } from '../shared/NoAccess';
import { ReadFailed } from '../shared/ReadFailed';
import { BuyerOrder } from './BuyerOrder';
import { ShopOrder } from './ShopOrder';
import { useOrderRead } from './useOrderRead';

/** One purchase order, from the draft to the goods on the shelf. */
export function PurchaseOrder({ route, navigation }: WholesaleScreenProps<'PurchaseOrder'>) {
  const { id, side: askedSide, receiving = false } = route.params;
  const { session } = useAuth();
  const menus = useMerchantNavigation();
  // The route's receiving flag sets only the first value. Later changes come from the buyer's view
  // through onCount.
  const [isCounting, setIsCounting] = useState(receiving);
  // The side returned may differ from the one asked for, so everything below goes by the returned
  // one.
  const { query, online, side, hasAccess, order, isCurrent, isFresh } = useOrderRead({
    id,
    side: askedSide,
    isCounting,
  });
  // Nothing typed or shown for one business outlives the change to another.
  const owner = `${session?.merchantId} ${session?.token}`;

  const isBuyer = side === 'BUYER';
  // With the list directly below, goBack keeps that screen. With a catalogue between, or no screen
  // below at all, popTo goes to the list's orders tab instead.
  const back = isBuyer
    ? {
        label: 'Buy stock',
        // Goes back to the list as the buyer left it, with its search.
        onPress: () =>
          navigation.getState().routes.at(-2)?.name === 'Wholesale'
            ? navigation.goBack()
            : navigation.popTo('Wholesale', { wholesaleSide: 'BUY', buyTab: 'orders' }),
      }
    : { label: 'Orders', onPress: () => menus.open('Orders', { activity: 'WHOLESALE' }) };
  // The parts don't exclude each other: after a failed read, an order that is still held appears
  // below the error.
  return (
    <Screen
      title={order?.po_number ?? 'Wholesale order'}
      subtitle={(isBuyer ? order?.wholesaler : order?.buyer)?.business_name}
      back={back}
      testID="purchase-order"
    >
      {query.isError && <ReadFailed query={query} title="Couldn't load the purchase order" />}
      {!hasAccess && <NoAccess />}
      {query.isLoading && <LoadingSkeleton shape="detail" />}
      {order && isBuyer && (
        <BuyerOrder
          key={owner}
          order={order}
          query={query}
          isCurrent={isCurrent}
          isFresh={isFresh}
          isCounting={isCounting}
          onCount={setIsCounting}
        />
      )}
      {order && !isBuyer && <ShopOrder key={owner} order={order} query={query} isFresh={isFresh} />}
      {/* Stands below all buttons, so that it pushes none away. */}
      {!online && (
        <InlineAlert>
          {order && !isBuyer
            ? 'No internet. Connect before changing this order.'
            : 'Connect to see the current order and make changes.'}
        </InlineAlert>
      )}
    </Screen>
  );
}
