import {
  Badge,
  Button,
  Card,
  InlineAlert,
  IntoView,
  lookUp,
  type OrderState,
  OrderStatusLine,
  PaymentStatusBadge,
  Row,
  ThemedText,
} from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ORDER_STATE_LABEL, orderStateTone, orderStatusText } from '../../texts/orderTexts';
import { farmGoodsStatus } from '../farmGoods';
import { healthLineLabel } from '../healthGoods';
import { Muted } from '../Muted';
import { Outdated } from '../Outdated';
import { useMissingParts } from '../useMissingParts';
import { nextStep } from './nextStep';
import { OrderProgress } from './OrderProgress';
import type { OrderView } from './orderView';

const TO_CONFIRM = 'CUSTOMER_CONFIRMATION_PENDING' satisfies OrderState;

const HOW_TO_CONFIRM = 'Giving the PIN at the handover confirms it.';

/** Where the order is. */
export function OrderStatusCard({ view }: { view: OrderView }) {
  return view.isFarm || view.isHealthOnly ? <GoodsStatus view={view} /> : <GeneralStatus view={view} />;
}

/** Farm goods and medicines have words of their own, for each shop. */
function GoodsStatus({ view }: { view: OrderView }) {
  const { orderId, record, isFarm, failed, online, refresh } = view;
  const parts = useMissingParts(orderId, refresh);
  const notice = failed || !online ? 'Could not refresh. These are the last known updates.' : parts.notice;
  const textOf = (state: string) =>
    (isFarm ? farmGoodsStatus(state) : healthLineLabel(state)) ??
    lookUp(ORDER_STATE_LABEL, state) ??
    'Check with Marevo';
  return (
    <Card style={styles.card}>
      <ThemedText variant="heading">Where is my order?</ThemedText>
      <PaymentStatusBadge state={record.payment?.state} />
      {record.lines.map(({ order_line_id, merchant, merchant_id, line_state }) => (
        <View key={order_line_id}>
          <Muted text={merchant?.business_name ?? `Merchant ${merchant_id}`} />
          <ThemedText variant="subheading">{textOf(line_state)}</ThemedText>
          {line_state === TO_CONFIRM && <ThemedText>{HOW_TO_CONFIRM}</ThemedText>}
        </View>
      ))}
      <Row>
        <Button
          variant="secondary"
          size="sm"
          icon="refresh"
          loading={parts.isReadingOrder}
          disabled={isFarm && !online}
          onPress={parts.readAgain}
        >
          Refresh
        </Button>
        {notice && <Outdated text={notice} />}
      </Row>
    </Card>
  );
}

function GeneralStatus({ view }: { view: OrderView }) {
  const { orderId, state, isOffTrack, failed, online, refresh } = view;
  const parts = useMissingParts(orderId, refresh);
  const notice = failed || !online ? 'Could not refresh. This order may have changed.' : parts.notice;
  const [open, setOpen] = useState(false);
  const isRefund = state === 'RESOLVED_REFUND';
  const isUnpaid = state === 'NEW' && nextStep(view) === 'pay';
  const text = isRefund ? 'Refund decision recorded' : (lookUp(ORDER_STATE_LABEL, state) ?? 'Check your order');
  return (
    <Card style={styles.card}>
      <ThemedText variant="overline" tone="muted">
        Status
      </ThemedText>
      <Row gap={2} wrap>
        <ThemedText variant="heading">{text}</ThemedText>
        {isUnpaid ? <Badge tone="warning">Not paid yet</Badge> : <Badge tone={orderStateTone(state)}>{text}</Badge>}
      </Row>
      <OrderStatusLine state={state} audience="customer" hideLabel hideSteps />
      {state === TO_CONFIRM && <ThemedText>{HOW_TO_CONFIRM}</ThemedText>}
      {isOffTrack && !isRefund && <InlineAlert tone="warning">{orderStatusText(state)}</InlineAlert>}
      <Row>
        <Button variant="secondary" size="sm" expanded={open} onPress={() => setOpen(!open)}>
          {open ? 'Hide progress' : 'See progress'}
        </Button>
        {(failed || parts.notice || parts.isReading) && (
          <Button
            variant="secondary"
            size="sm"
            icon="refresh"
            accessibilityLabel="Refresh"
            loading={parts.isReadingOrder}
            disabled={!online}
            onPress={parts.readAgain}
          />
        )}
        {notice && <Outdated text={notice} />}
      </Row>
      {open && (
        <IntoView>
          <OrderProgress state={state} isOffTrack={isOffTrack} />
        </IntoView>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
