import { QueryState, Screen } from '@marevo/ui';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { getPurchaseOrder } from '../api/calls/purchaseOrders';
import { useBackTo } from '../navigation/useBackTo';
import type { WholesaleScreenProps } from '../navigation/WholesaleScreen';
import { useAuth } from '../session/MerchantAuthContext';
import { DraftEditor } from './draft/DraftEditor';
import { BuyerActions } from './payment/BuyerActions';
import { refreshOrder } from './refreshOrder';
import { BuyerDeliveryPin } from './tracking/BuyerDeliveryPin';
import { BuyerTrackingCard } from './tracking/BuyerTrackingCard';
import { buyerTracking } from './tracking/buyerTracking';

/** One purchase order, from the draft to the goods on the shelf. */
export function PurchaseOrder({ route }: WholesaleScreenProps<'PurchaseOrder'>) {
  const { id } = route.params;
  const { session } = useAuth();
  const queries = useQueryClient();
  const query = useQuery({ queryKey: ['po', id, session?.token], queryFn: () => getPurchaseOrder(id) });
  const back = useBackTo('Wholesale', 'Buy stock');
  const onRefresh = () => refreshOrder(queries, id);
  const disabled = query.isFetching || query.isError;
  return (
    <Screen
      title={query.data?.po_number ?? 'Wholesale order'}
      subtitle={query.data?.wholesaler.business_name}
      back={back}
    >
      <QueryState query={query}>
        {(order) => {
          const tracking = buyerTracking({
            lifecycle: order.lifecycle,
            paid: order.order?.paid ?? false,
            paymentPending: order.payment_pending,
            needsAttention: order.tracking_attention,
            toPickupPoint: order.delivery.destination_type === 'PUDO_STATION',
          });
          return order.status === 'DRAFT' ? (
            <DraftEditor key={order.version} order={order} onRefresh={onRefresh} disabled={disabled} />
          ) : (
            <>
              <BuyerTrackingCard
                order={order}
                tracking={tracking}
                checkedAt={query.dataUpdatedAt}
                isFresh={!disabled}
                onCheck={onRefresh}
              />
              {tracking.pin && <BuyerDeliveryPin key={order.lifecycle} order={order} disabled={disabled} />}
              <BuyerActions order={order} onRefresh={onRefresh} disabled={disabled} showSecondary={false} />
            </>
          );
        }}
      </QueryState>
    </Screen>
  );
}
