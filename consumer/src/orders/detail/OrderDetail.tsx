import { EmptyState, LoadingSkeleton, Screen, useNetworkStatus } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { forbiddenText } from '../../api/serverMessage';
import { useOrderSeen } from '../../cart/placed/useOrderWork';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { useWhileShown } from '../../navigation/useWhileShown';
import { PayingContext } from '../../payments/PayingContext';
import { orderNumberText } from '../../texts/orderTexts';
import { FoodTracking } from '../food/FoodTracking';
import { isCancelledElsewhere } from '../isCancelledElsewhere';
import { useDeliveryPin } from '../lost/useDeliveryPin';
import { OrderToPay } from '../OrderToPay';
import { useKeepDetailsFresh, useKeepListFresh } from '../ordersQuery';
import { SecondHandOrder } from '../secondHand/SecondHandOrder';
import { AskedBeforePaying } from '../support/AskedBeforePaying';
import { OrdinaryOrder } from './OrdinaryOrder';
import { orderDetailQuery } from './orderDetailQuery';
import { orderView } from './orderView';
import { useReadAhead, useReadUntilPaid } from './useReadAhead';

/** One order: what comes next, where it is, and everything that can be done about it. */
export function OrderDetail({ route, navigation }: ConsumerScreenProps<'OrderDetail'>) {
  const { orderId } = route.params;
  const { online } = useNetworkStatus();
  const order = useQuery({ ...orderDetailQuery(orderId), enabled: useWhileShown() });
  const pin = useDeliveryPin(orderId);
  const refresh = () => order.refetch();
  useReadAhead(orderId, order.isLoading);
  useKeepListFresh(order.data);
  useKeepDetailsFresh(order.data);
  const view = order.data && orderView({ record: order.data, failed: order.isError, online, pin, refresh });
  useOrderSeen(orderId, view && !view.isUnpaid);
  useReadUntilPaid(orderId, view?.isUnpaid === true);
  const openOrders = () => navigation.navigate('Orders');
  const payingUsed = useMemo(
    () => ({ doubt: <AskedBeforePaying orderId={orderId} />, isCancelledElsewhere }),
    [orderId],
  );

  if (!view) {
    return (
      <Screen title={orderNumberText(orderId)} back={{ label: 'My orders', onPress: openOrders }}>
        {order.data === null ? (
          <EmptyState
            icon="package-x"
            title="Order not found."
            description="It may belong to another account, or the link is out of date."
            action={{ label: 'My orders', onPress: openOrders }}
          />
        ) : order.isError ? (
          <EmptyState
            title="Could not load this order"
            description={forbiddenText(order.error)}
            action={{ label: 'Try again', onPress: refresh, loading: order.isFetching }}
          />
        ) : (
          <LoadingSkeleton rows={5} label="Loading the order" />
        )}
      </Screen>
    );
  }
  const { record } = view;
  if (record.order.commerce_model === 'C2C') {
    return (
      <PayingContext value={payingUsed}>
        <SecondHandOrder view={view} />
      </PayingContext>
    );
  }
  return (
    <OrderToPay orderId={orderId} isFood={record.is_restaurant_order === true}>
      {record.is_restaurant_order ? (
        <FoodTracking key={orderId} initial={record} pin={pin} onBack={openOrders} />
      ) : (
        <OrdinaryOrder view={view} />
      )}
    </OrderToPay>
  );
}
