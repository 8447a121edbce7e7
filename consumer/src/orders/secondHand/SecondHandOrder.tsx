import { Button, InlineAlert, IntoView, paymentStatusKind, Row, Screen, SectionBoundary, Stack } from '@marevo/ui';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { partsPurchaseTitle } from '../../cart/hasPartsPurchase';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { OrderPaymentDeliverySection } from '../../payments/orderSection/OrderPaymentDeliverySection';
import { numbered, useOrderNumber } from '../../session/OrderNumbers';
import { orderNumberText } from '../../texts/orderTexts';
import { DeliveryPrice } from '../DeliveryPrice';
import type { OrderView } from '../detail/orderView';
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
      {isPaymentFirst && payment}
      {isPinToCome && <PinToCome pin={pin} />}
      <CollectionPin view={view} things={ready} />
      {collection.map(
        (entry) =>
          !ready.includes(entry) && (
            <CollectionCard key={entry.line_id} entry={entry} items={items} isPaid={paymentKind === 'PAID'} />
          ),
      )}
      {collection.length === 0 && (
        <InlineAlert tone="warning">Collection details are not available yet. Refresh or contact Marevo.</InlineAlert>
      )}
      <SectionBoundary>
        <OrderReturnsSection orderId={orderId} personalSale partItemIds={partItemIds} />
      </SectionBoundary>
      {!isPaymentFirst && payment}
      <SupportContact orderId={orderId} onOpenCase={(caseId) => navigation.navigate('SupportCase', { caseId })} />
    </Screen>
  );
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
