/*
 * Builds the buyer's page of one order. orderStage and buyerTracking turn the order, the member's
 * permissions and a possibly pending payment into flags, and these decide which cards appear and
 * where. Drafts get a badge and an editor in place of tracking. Whether goods are being counted is
 * kept by the parent, while the open state of problems and details is kept here.
 */
import { Badge, Button, InlineAlert, IntoView } from '@marevo/ui';
import { useQueryClient } from '@tanstack/react-query';
import { useReducer, useState } from 'react';
import { PoProblemsCard } from '../claims/PoProblemsCard';
import { PoReceivingCard } from '../receiving/PoReceivingCard';
import type { WholesalePurchaseOrder } from '../records/PurchaseOrder';
import { useMyPermissions } from '../session/capabilities';
import { useAuth } from '../session/MerchantAuthContext';
import { LandedCostCard } from './documents/LandedCostCard';
import { OrderDetails } from './documents/OrderDetails';
import { DraftEditor } from './draft/DraftEditor';
import { OrderGoods } from './goods/OrderGoods';
import { OrderChat } from './OrderChat';
import { orderStage } from './orderStage';
import { BuyerActions, RareActions } from './payment/BuyerActions';
import { useMayBePaying } from './payment/useMayBePaying';
import { WholesaleInstalmentPreview } from './payment/WholesaleInstalmentPreview';
import { refreshOrder } from './refreshOrder';
import { BuyerDeliveryPin } from './tracking/BuyerDeliveryPin';
import { BuyerTrackingCard } from './tracking/BuyerTrackingCard';
import { buyerOrderAction, buyerTrackingGroup, withoutCount } from './tracking/buyerOrderStates';
import { buyerTracking } from './tracking/buyerTracking';
import { useOwnSteps } from './tracking/useOwnSteps';
import type { useOrderRead } from './useOrderRead';

interface BuyerOrderProps {
  order: WholesalePurchaseOrder;
  query: ReturnType<typeof useOrderRead>['query'];
  isCurrent: boolean;
  /**
   * While false, the actions on this page are disabled; the toggles for problems and details still
   * work.
   */
  isFresh: boolean;
  /**
   * Held by the parent and changed through onCount. The card shows only if the stage also allows
   * counting, so a leftover true does no more than wait.
   */
  isCounting: boolean;
  onCount: (isOpen: boolean) => void;
}

/** What the buyer sees of an order, and can do with it now. */
export function BuyerOrder(props: BuyerOrderProps) {
  const { order, query, isCurrent, isFresh, isCounting, onCount } = props;
  const { purchase_order_id: id, lifecycle } = order;
  const { assistedDiscovery } = useAuth();
  // Undefined until the permissions are known. Most checks treat that as not allowed, but
  // buyerTracking gets the undefined for mayPay and can tell 'not known' from 'no'.
  const known = useMyPermissions();
  const permissions = known ?? [];
  const mayCount = permissions.includes('purchasing.receive');
  const queries = useQueryClient();
  const [showsDetails, setShowsDetails] = useState(false);
  const [showsProblems, setShowsProblems] = useState(false);

  /** How often the buyer has asked for the way to pay, which stands far below. */
  const [payVisits, goToPayment] = useReducer((count: number) => count + 1, 0);

  const stage = orderStage(order);
  // Needed both for the way to pay in the tracking card and for the instalment preview. Each tap
  // there raises payVisits by one, so a second tap also gives BuyerActions a changed value, which
  // a flag would not.
  const mayPayNow = stage.awaitsPayment && permissions.includes('purchasing.pay');
  const isDraft = order.status === 'DRAFT';
  // For a member who may not receive goods the group is judged by withoutCount(order). The result
  // places RareActions: on the page itself for a past order, otherwise inside the details.
  const isPast = buyerTrackingGroup(mayCount ? order : withoutCount(order)) === 'past';
  const tracking = buyerTracking({
    lifecycle,
    paid: stage.isPaid,
    // A payment whose answer was lost counts, too: the page must not ask the buyer to pay again.
    paymentPending: useMayBePaying(order),
    needsAttention: order.tracking_attention,
    toPickupPoint: order.delivery.destination_type === 'PUDO_STATION',
    receiptStatus: order.receipt_status,
    isAssisted: assistedDiscovery,
    mayOrder: permissions.includes('purchasing.place'),
    mayPay: known?.includes('purchasing.pay'),
    mayCount,
  });
  const { steps, noteAction } = useOwnSteps(lifecycle);
  // Notes the user's own action before the order is read again, and returns the refresh so that
  // the caller gets its result.
  const onRefresh = () => {
    noteAction();
    return refreshOrder(queries, id);
  };
  const disabled = !isFresh;
  // Made once and placed at one of two spots: right under the tracking card when there is an
  // issue, otherwise below the goods.
  const help = <OrderChat orderId={id} label="Get help with this order" disabled={disabled} />;
  // The order of the parts is the order on the page. BuyerDeliveryPin has the lifecycle as its
  // key, so it starts afresh at each change and carries no state from one stage into the next.
  // PoReceivingCard starts afresh only when the order enters or leaves DISPATCHED, so other
  // changes leave a count in progress alone.
  return (
    <>
      {isDraft ? (
        <Badge tone="info">{buyerOrderAction(lifecycle)}</Badge>
      ) : (
        <BuyerTrackingCard
          order={order}
          tracking={tracking}
          query={query}
          isCurrent={isCurrent}
          ownSteps={steps}
          onPay={mayPayNow ? goToPayment : undefined}
        />
      )}
      {!isDraft && order.submitted_at && permissions.includes('purchasing.place') && (
        <OrderChat peer orderId={id} label="Chat with shop" disabled={disabled} />
      )}
      {tracking.issue && help}
      {order.rejection_reason && <InlineAlert tone="alert">{`Rejected: ${order.rejection_reason}`}</InlineAlert>}
      {isDraft && <DraftEditor order={order} onRefresh={onRefresh} disabled={disabled} />}
      {tracking.pin && permissions.includes('purchasing.place') && (
        <BuyerDeliveryPin key={lifecycle} order={order} isCurrent={isCurrent} disabled={disabled} />
      )}
      {mayPayNow && <WholesaleInstalmentPreview id={id} />}
      <BuyerActions order={order} onRefresh={onRefresh} disabled={disabled} payVisits={payVisits} />
      {isPast && <RareActions order={order} disabled={disabled} />}
      {stage.canCountGoods && (
        <Button
          block
          variant="secondary"
          expanded={isCounting}
          disabled={disabled}
          onPress={() => onCount(!isCounting)}
        >
          {isCounting ? 'Hide stock receiving' : mayCount ? 'Count and record received goods' : 'See received goods'}
        </Button>
      )}
      {stage.canCountGoods && isCounting && (
        <IntoView>
          {/* Opens anew once the goods are handed over, to read again what the buyer may count. */}
          <PoReceivingCard key={String(lifecycle === 'DISPATCHED')} orderId={id} />
        </IntoView>
      )}
      {stage.canReportProblem && (
        <Button block variant="secondary" expanded={showsProblems} onPress={() => setShowsProblems(!showsProblems)}>
          {showsProblems
            ? 'Hide order problems'
            : mayCount
              ? 'Report a problem / see refunds'
              : 'See problems and refunds'}
        </Button>
      )}
      {stage.canReportProblem && showsProblems && (
        <PoProblemsCard
          order={order}
          disabled={disabled}
          onReceive={
            stage.canCountAgain
              ? () => {
                  // Switches from the problems to the count: the parent opens the receiving card
                  // and the problems close here, so the two do not stand open together after this
                  // tap.
                  onCount(true);
                  setShowsProblems(false);
                }
              : undefined
          }
        />
      )}
      {!isDraft && <OrderGoods order={order} />}
      {!tracking.issue && help}
      <OrderDetails order={order} isOpen={showsDetails} onToggle={() => setShowsDetails(!showsDetails)}>
        {order.invoice && stage.isAccepted && <LandedCostCard order={order} />}
        {!isPast && <RareActions order={order} disabled={disabled} />}
      </OrderDetails>
    </>
  );
}
