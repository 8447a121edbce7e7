import { Card, formatDateTime, formatUgx, KeyValueList, SectionBoundary, ThemedText, withNumber } from '@marevo/ui';
import { hundredths } from '@marevo/ui/hundredths';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { orderPaymentQuery } from '../../payments/orderPaymentQuery';
import type { OrderRecipient, OrderRecord } from '../../records/orders/orderRecord';
import { windowText } from '../../texts/windowText';
import { orderRewardsQuery } from '../extras/orderRewardsQuery';
import { MyRidersCard } from '../lines/MyRidersCard';
import { isCancellable } from '../lines/useCancellations';
import type { OrderActions } from '../lines/useOrderActions';
import { isOnlyCodes, nonPhysicalQuery } from '../nonPhysical/nonPhysicalItems';
import { OrderNonPhysical0161 } from '../nonPhysical/OrderNonPhysical0161';
import { OrderPaymentBadge } from '../OrderPaymentBadge';
import { orderPrices, priceOfGoods } from '../pricing/orderPrices';
import { orderPricingQuery } from '../pricing/orderPricingQuery';
import { rowsToTotal } from '../pricing/rowsToTotal';
import { isRecipientReached, RecipientLink } from '../RecipientLink';
import { WhereTo } from '../WhereTo';
import type { OrderView } from './orderView';

const PAID_NOTE = 'This order is paid and cannot be changed. To add items, place a new order.';

const CANCEL_NOTE = 'To cancel, use "Cancel this item" below, or ask for help with this order.';

/** What was agreed about the payment and the way to the customer. */
export function PaymentAndDeliveryCard({ view, actions }: { view: OrderView; actions: OrderActions }) {
  const { record, orderId, needsPin } = view;
  const { delivery, recipient, payment } = record;
  // Not read here: the part of the page that takes the payment reads it.
  const { data: summary } = useQuery({ ...orderPaymentQuery(orderId), enabled: false });
  const total = summary?.order_total ?? '';
  const prices = orderPrices(record);
  const isOtherSum = Number(total) > 0 && prices !== hundredths(total);
  const { data: pricing } = useQuery({ ...orderPricingQuery(orderId), enabled: isOtherSum });
  const { data: rewards } = useQuery({ ...orderRewardsQuery(orderId), enabled: isOtherSum });
  // Not read here: the part that shows it reads it.
  const { data: bought } = useQuery({ ...nonPhysicalQuery(orderId), enabled: false });
  const isCodes = isOnlyCodes(record, bought);
  const canCancel = record.lines.some((line) => isCancellable(line, actions.cancellations.stateOf(line)));
  return (
    <Card style={styles.card}>
      <ThemedText variant="heading">Payment and delivery</ThemedText>
      <KeyValueList
        columns={2}
        items={[...agreedFacts(record), ...(isOtherSum ? rowsToTotal({ prices, total, pricing, rewards }) : [])]}
      />
      {delivery?.factors_line ? (
        <ThemedText variant="caption" tone="muted">
          {delivery.factors_line}
        </ThemedText>
      ) : null}
      {!isCodes && <WhereTo record={record} />}
      {recipient && <Recipient recipient={recipient} isExpected={needsPin && !isCodes} />}
      <OrderPaymentBadge record={record} />
      {payment?.state === 'PAID' && needsPin && (
        <ThemedText variant="caption" tone="muted">
          {`${PAID_NOTE} ${canCancel ? CANCEL_NOTE : 'For anything else, ask for help with this order.'}`}
        </ThemedText>
      )}
      {/* Codes alone stand where other orders have their PIN. */}
      {!isCodes && (
        <SectionBoundary>
          <OrderNonPhysical0161 orderId={orderId} />
        </SectionBoundary>
      )}
      {delivery && <MyRidersCard />}
    </Card>
  );
}

function agreedFacts(record: OrderRecord) {
  const { order, delivery } = record;
  const { delivery_timing: timing, delivery_scheduled_for: from, delivery_window_end: until } = order;
  const window = windowText({ earliest: from, latest: until });
  return [
    { label: 'Placed', value: formatDateTime(order.created_at) },
    { label: 'How', value: order.fulfillment_type === 'DELIVERY' ? 'Delivery' : 'Pickup' },
    ...(timing && timing !== 'ASAP' && from
      ? [{ label: 'Delivery time', value: until ? window : `From ${window}`, wide: true }]
      : []),
    { label: 'Items', value: formatUgx(priceOfGoods(record)) },
    ...(delivery ? [{ label: 'Delivery', value: formatUgx(delivery.total) }] : []),
  ];
}

const PIN_NOTE = 'The handover still needs your delivery PIN';

interface RecipientProps {
  recipient: OrderRecipient;
  /** The recipient has yet to receive something. */
  isExpected: boolean;
}

/** Somebody else who receives the order for the customer, and whether they know of it. */
function Recipient({ recipient, isExpected }: RecipientProps) {
  const { name, phone, confirmed } = recipient;
  const notice = confirmed
    ? `They confirmed they will receive it. ${PIN_NOTE}: share it only with them.`
    : isRecipientReached(recipient)
      ? `We emailed them the delivery authorization. ${PIN_NOTE}: share it only with them.`
      : `We could not reach them directly. Send them the link below so they can confirm. ${PIN_NOTE}.`;
  return (
    <>
      <ThemedText>{`Receiving it: ${withNumber(name || 'your recipient', phone)}`}</ThemedText>
      {isExpected && (
        <>
          <ThemedText variant="caption" tone="muted">
            {notice}
          </ThemedText>
          <RecipientLink recipient={recipient} label="Send the link to them" />
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
