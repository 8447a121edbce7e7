import {
  Badge,
  Button,
  InlineAlert,
  IntoView,
  ORDER_EXCEPTION_STATES,
  paymentStatusKind,
  Row,
  Screen,
  SectionBoundary,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { partsPurchaseTitle } from '../../cart/line/hasPartsPurchase';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { orderPaymentQuery } from '../../payments/orderPaymentQuery';
import { OrderPaymentDeliverySection } from '../../payments/orderSection/OrderPaymentDeliverySection';
import { useMayBePaidYet } from '../../payments/useMayBePaidYet';
import { numbered, useOrderNumber } from '../../session/OrderNumbers';
import { orderNumberText, orderStateText, orderStateTone } from '../../texts/orderTexts';
import { DeliveryPrice } from '../DeliveryPrice';
import type { OrderView } from '../detail/orderView';
import { isRefundKnown, RefundsCard } from '../lines/RefundsCard';
import { useCancellations } from '../lines/useCancellations';
import { OrderPaymentBadge } from '../OrderPaymentBadge';
import { Outdated } from '../Outdated';
import { PinToCome } from '../pin/PinToCome';
import { OrderReturnsSection } from '../returns/OrderReturnsSection';
import { WaitingReturns } from '../returns/WaitingReturns';
import { SupportContact } from '../support/SupportContact';
import { useMissingParts } from '../useMissingParts';
import { CollectionCard } from './CollectionCard';
import { CollectionPin } from './CollectionPin';

/** An order of things bought from people. */
export function SecondHandOrder({ view }: { view: OrderView }) {
  const { record, orderId, items, pin, needsPin, failed, refresh, hasParts, partItemIds } = view;
  const navigation = useNavigation<ConsumerNavigation>();
  const { isReadingOrder, readAgain } = useMissingParts(orderId, refresh);
  const collection = record.c2c_collection ?? [];
  const ready = collection.filter(({ state }) => state === 'READY' || state === 'DIRECT_HANDOVER_READY');
  const paymentKind = paymentStatusKind(record.payment?.state);
  const isPinToCome =
    needsPin && paymentKind === 'PAID' && ready.length === 0 && collection.some(({ state }) => IS_COMING.has(state));
  /** The order as a whole was cancelled, or refunded. */
  const isCancelled = view.isClosed && ORDER_EXCEPTION_STATES.has(view.state);
  // Stricter than for other orders, whose customers can cancel parts themselves: most pages read no refunds here.
  const cancelled = collection.filter(({ state }) => state === 'CANCELLED');
  const mayBeRefunded = paymentKind === 'PAID' && (isCancelled || cancelled.length > 0);
  const { refunds } = useCancellations({ ...view, mayBeRefunded });
  // If the whole order is cancelled, `RefundsCard` says where to ask for money that is missing.
  const isRefundMissing = mayBeRefunded && !isCancelled && refunds.filter(isRefundKnown).length < cancelled.length;
  const isPaymentFirst = useIsPaymentFirst(paymentKind !== 'PAID');
  // Without a key, so that it is drawn anew where it moves to: the page keeps in place what was in view, and would
  // follow a part with a key.
  const payment = (
    <SectionBoundary>
      <OrderPaymentDeliverySection orderId={orderId} personalSale />
    </SectionBoundary>
  );
  return (
    <Screen
      width="reading"
      title={hasParts ? partsPurchaseTitle(items, true) : 'Second-hand order'}
      subtitle={numbered(useOrderNumber(orderId), orderNumberText(orderId))}
      back={{ label: 'My orders', onPress: () => navigation.navigate('Orders') }}
    >
      {/* After paying, the customer sees what the payment waits for. */}
      <IntoView on={paymentKind === 'PENDING' ? paymentKind : 0}>
        <Row justify="space-between" wrap>
          {failed ? (
            <Outdated text="Could not refresh this order. Do not rely on an old collection status." />
          ) : (
            // Both fit beside the button, which keeps the PIN below in sight.
            <Stack gap={1}>
              {isCancelled && <Badge tone={orderStateTone(view.state)}>{orderStateText(view.state)}</Badge>}
              <OrderPaymentBadge record={record} />
              <DeliveryPrice record={record} />
            </Stack>
          )}
          <Button variant="secondary" size="sm" icon="refresh" loading={isReadingOrder} onPress={readAgain}>
            Refresh
          </Button>
        </Row>
      </IntoView>
      <SectionBoundary>
        <WaitingReturns orderId={orderId} />
      </SectionBoundary>
      <RefundsCard view={view} refunds={refunds} />
      {isCancelled && (paymentKind === 'NOT_STARTED' || paymentKind === 'FAILED') && <NothingPaid orderId={orderId} />}
      {isPaymentFirst && payment}
      {isPinToCome && <PinToCome pin={pin} />}
      <CollectionPin view={view} things={ready} />
      {collection.map(
        (entry) =>
          !ready.includes(entry) && (
            <CollectionCard key={entry.line_id} entry={entry} items={items} isRefundMissing={isRefundMissing} />
          ),
      )}
      {collection.length === 0 && (
        <InlineAlert tone="warning">Collection details are not available yet. Refresh or contact Marevo.</InlineAlert>
      )}
      <SectionBoundary>
        <OrderReturnsSection orderId={orderId} personalSale partItemIds={partItemIds} />
      </SectionBoundary>
      {!isPaymentFirst && payment}
      {collection.some(({ state }) => state === 'PAYMENT_REQUIRED') && (
        <ThemedText>If you no longer want it, ask Marevo Support to cancel this order.</ThemedText>
      )}
      <SupportContact orderId={orderId} onOpenCase={(caseId) => navigation.navigate('SupportCase', { caseId })} />
    </Screen>
  );
}

/** Says that a cancelled order costs nothing, once its payment was read, and unless one may still go through. */
function NothingPaid({ orderId }: { orderId: string }) {
  // Not read here: the part of the page that shows the payment reads it.
  const { data: summary } = useQuery({ ...orderPaymentQuery(orderId), enabled: false });
  const mayBePaidYet = useMayBePaidYet(orderId);
  if (!summary || summary.paid || mayBePaidYet) return null;
  return <ThemedText>It was not paid, so it costs nothing.</ThemedText>;
}

/** Things in these states will be handed over for the PIN, if they are paid. */
const IS_COMING: ReadonlySet<string> = new Set([
  'WAITING_FOR_SELLER',
  'ON_THE_WAY',
  'DIRECT_WAITING_FOR_SELLER',
  'DIRECT_WAITING_FOR_AGENT',
]);

/**
 * An unpaid order begins with its payment. Once it is paid, the payment moves further down, but only while nobody looks
 * at the page.
 */
function useIsPaymentFirst(isUnpaid: boolean): boolean {
  const isShown = useIsFocused();
  const [isFirst, setFirst] = useState(isUnpaid);
  if (!isShown && isFirst !== isUnpaid) setFirst(isUnpaid);
  return isFirst;
}
