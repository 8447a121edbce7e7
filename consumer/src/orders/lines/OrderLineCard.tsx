import {
  AmountBeside,
  AnswerAlert,
  Badge,
  Button,
  Card,
  formatTime,
  formatUgx,
  Icon,
  InlineAlert,
  IntoView,
  lookUp,
  Row,
  Stack,
  ThemedText,
  useHasChanged,
} from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { OrderLine } from '../../records/orders/orderRecord';
import { isRouteOpen } from '../../session/isRouteOpen';
import { VisitStoreLink } from '../../shared/VisitStoreLink';
import { joined } from '../../texts/joined';
import { ORDER_STATE_LABEL, orderStateText, orderStateTone } from '../../texts/orderTexts';
import { addressBeside } from '../addressBeside';
import { goodsOfPart } from '../boughtItem';
import { AT_SHOP, isPartDone, type OrderView } from '../detail/orderView';
import { healthLineLabel } from '../healthGoods';
import { Muted } from '../Muted';
import { CancellationForm } from './CancellationForm';
import { isCancellable } from './useCancellations';
import type { OrderActions } from './useOrderActions';
import { wasPaid } from './wasPaid';

interface OrderLineCardsProps {
  view: OrderView;
  actions: OrderActions;
}

/** What each shop sends, with its state. */
export const OrderLineCards = ({ view, actions }: OrderLineCardsProps) =>
  view.record.lines.map((line, index, lines) => (
    <OrderLineCard
      key={line.order_line_id}
      line={line}
      isFirstOfShop={lines.findIndex(({ merchant_id }) => merchant_id === line.merchant_id) === index}
      view={view}
      actions={actions}
    />
  ));

interface OrderLineCardProps {
  line: OrderLine;
  /** Only the first card of a shop has the button to write to it. */
  isFirstOfShop: boolean;
  view: OrderView;
  actions: OrderActions;
}

/** The part of an order that one shop sends. */
export function OrderLineCard({ line, isFirstOfShop, view, actions: { cancellations, chat } }: OrderLineCardProps) {
  const { order_line_id: lineId, merchant_id: merchantId, merchant, line_state, line_subtotal } = line;
  const group = line.fulfillmentGroup;
  const name = merchant?.business_name ?? `Merchant ${merchantId}`;
  const address = addressBeside(name, group?.pickup_address);
  const isHealth = view.healthLineIds.has(lineId);
  const goods = view.record.lines.length > 1 ? goodsOfPart(view.record, lineId) : '';
  const cancellation = cancellations.stateOf(line);
  const isRequested = cancellation !== undefined && cancellation !== 'refused';
  // The answer comes into view when it arrives, but not each time that the page is opened, nor once the cancellation is
  // approved: the customer may be about to pay then.
  const isAnswer = cancellations.isAnswer(lineId);
  const [wasAnswered] = useState(isAnswer);
  const RequestedAlert = isAnswer && !wasAnswered && cancellation !== 'approved' ? AnswerAlert : InlineAlert;
  const canCancel = isCancellable(line, cancellation);
  const isFormOpen = canCancel && cancellations.formLineId === lineId;
  // Nor does a form that was left open on an earlier visit: the customer now looks for the state of the order.
  const hasMoved = useHasChanged(isFormOpen);
  const canWrite = isFirstOfShop && isRouteOpen('MerchantChat');
  return (
    <Card>
      <Stack gap={3}>
        <Row align="flex-start">
          <Icon name="store" />
          <AmountBeside
            amount={<ThemedText variant="numeric">{formatUgx(line_subtotal)}</ThemedText>}
            style={styles.shop}
          >
            <ThemedText variant="subheading">{name}</ThemedText>
            <VisitStoreLink merchantId={merchantId} merchantName={name} />
          </AmountBeside>
        </Row>
        <Stack gap={2}>
          {/* Says what "Cancel this item" is about, also where one shop has two parts. */}
          {goods !== '' && <ThemedText>{goods}</ThemedText>}
          <Badge tone={orderStateTone(line_state)}>{stateText(line_state, isHealth && !view.isUnpaid)}</Badge>
          {stateFacts(line, isHealth).map((fact) => (
            <Muted key={fact} text={fact} />
          ))}
          {view.needsPin && group?.type === 'PICKUP' && address && <ThemedText>{`Collect at ${address}`}</ThemedText>}
        </Stack>
        {(canWrite || (canCancel && !isFormOpen)) && (
          <Row gap={2} evenButtons>
            {canWrite && (
              <Button
                variant="secondary"
                size="sm"
                icon="chats"
                about={name}
                disabled={chat.busy}
                onPress={() => void chat.openChat({ merchantId, title: '', orderId: view.orderId })}
              >
                Message the merchant
              </Button>
            )}
            {canCancel && !isFormOpen && (
              <Button
                variant="secondary"
                size="sm"
                icon="close"
                about={name}
                disabled={view.closedText !== undefined}
                onPress={() => cancellations.open(lineId)}
              >
                Cancel this item
              </Button>
            )}
          </Row>
        )}
        {canCancel && !isFormOpen && <Muted text={view.closedText} />}
        {isRequested && (
          <RequestedAlert tone="success">
            {cancellation === 'approved' ? 'Cancellation approved.' : 'Cancellation requested — pending review.'}
          </RequestedAlert>
        )}
        {cancellation === 'requested' && isStillBrought(view, line) && (
          <Muted text="If it comes before Marevo has decided, giving the PIN means taking it." />
        )}
        {cancellation === 'refused' && !isFormOpen && (
          <InlineAlert tone="warning">Marevo did not approve the cancellation of this item.</InlineAlert>
        )}
        {isFormOpen && (
          <IntoView on={hasMoved ? undefined : 'earlier'}>
            <CancellationForm
              record={view.record}
              line={line}
              closedText={view.closedText}
              cancellations={cancellations}
            />
          </IntoView>
        )}
      </Stack>
    </Card>
  );
}

/** Whether somebody may still bring these goods and ask for the PIN: what is not paid stays at its shop. */
const isStillBrought = ({ record, needsPin }: OrderView, line: OrderLine): boolean =>
  needsPin && wasPaid(record) && line.fulfillmentGroup?.type === 'DELIVERY' && !isPartDone(line);

/** Unpaid medicines have the general words: no shop begins before the payment. */
const stateText = (state: string, isPaidHealth: boolean): string =>
  (isPaidHealth && state !== 'RESOLVED_REFUND' && healthLineLabel(state)) || orderStateText(state);

function stateFacts({ line_state, estimated_ready_at: ready, fulfillmentGroup: group }: OrderLine, isHealth: boolean) {
  const isCooking = line_state === 'MERCHANT_ACCEPTED' || line_state === 'PREPARING';
  const isDelivery = group?.type === 'DELIVERY';
  // Nobody looks for a delivery partner before the shop has packed. All other states of the delivery count: the shop's
  // own may stay at "PREPARING" after the goods have left.
  const isUnpacked = AT_SHOP.has(line_state) && line_state !== 'READY' && group?.state === 'AWAITING_RIDER_ASSIGNMENT';
  const state = lookUp(ORDER_STATE_LABEL, group?.state ?? '') ?? (isDelivery && 'Check delivery');
  const way = joined([isDelivery ? 'Delivery' : 'Pickup', !isUnpacked && state], ' · ');
  return [
    ...(!isHealth && ready && isCooking ? [`Food ready around ${formatTime(ready)} (the restaurant's estimate)`] : []),
    ...(group ? [way] : []),
  ];
}

const styles = StyleSheet.create({ shop: { flex: 1 } });
