import {
  Badge,
  Button,
  Card,
  IntoView,
  lookUp,
  Row,
  SectionBoundary,
  Stack,
  ThemedText,
  UnfoldButton,
} from '@marevo/ui';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ORDER_STATE_LABEL, orderStateTone } from '../../texts/orderTexts';
import type { OrderActions } from '../lines/useOrderActions';
import { OrderPaymentBadge } from '../OrderPaymentBadge';
import { Outdated } from '../Outdated';
import { ON_THE_WAY, StateRow } from '../StateRow';
import { useMissingParts } from '../useMissingParts';
import { GoodsNews } from './GoodsNews';
import { OrderProgress } from './OrderProgress';
import type { OrderView } from './orderView';
import { stateWords } from './shopNews';

interface OrderStatusProps {
  view: OrderView;
  actions: OrderActions;
}

/** Where the order is. */
export const OrderStatusCard = (props: OrderStatusProps) =>
  props.view.isFarm || props.view.isHealthOnly ? <GoodsStatus {...props} /> : <GeneralStatus {...props} />;

interface StatusProps extends OrderStatusProps {
  title: string;
  state: string;
  badge: ReactNode;
}

/** The state of an order with its news: both cards below begin with that. */
function Status({ view, actions, title, state, badge }: StatusProps) {
  const isOnTheWay = [view.state, ...view.record.lines.map(({ line_state }) => line_state)].some((one) =>
    ON_THE_WAY.has(one),
  );
  return (
    <Stack gap={1}>
      <StateRow
        orderId={view.orderId}
        title={
          <Row gap={2}>
            <ThemedText variant="overline" tone="muted">
              {title}
            </ThemedText>
            {!isOnTheWay && view.state !== 'MARKED_DELIVERED' && <View style={styles.badge}>{badge}</View>}
          </Row>
        }
        text={state}
        isOnTheWay={isOnTheWay}
      />
      <SectionBoundary>
        <GoodsNews view={view} actions={actions} />
      </SectionBoundary>
    </Stack>
  );
}

/** Farm goods and medicines have words of their own. */
function GoodsStatus({ view, actions }: OrderStatusProps) {
  const { orderId, record, state, isFarm, isHealthOnly, failed, online, refresh } = view;
  const parts = useMissingParts(orderId, refresh);
  const notice = failed || !online ? 'Could not refresh. These are the last known updates.' : parts.notice;
  return (
    <Card style={styles.card}>
      <Status
        view={view}
        actions={actions}
        title="Where is my order?"
        state={stateWords(view, state, isHealthOnly)}
        badge={<OrderPaymentBadge record={record} />}
      />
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

function GeneralStatus({ view, actions }: OrderStatusProps) {
  const { orderId, state, isUnpaid, isOffTrack, failed, online, refresh } = view;
  const parts = useMissingParts(orderId, refresh);
  const notice = failed || !online ? 'Could not refresh. This order may have changed.' : parts.notice;
  const [open, setOpen] = useState(false);
  const text =
    state === 'RESOLVED_REFUND' ? 'Refund decision recorded' : (lookUp(ORDER_STATE_LABEL, state) ?? 'Check your order');
  return (
    <Card style={styles.card}>
      <Status
        view={view}
        actions={actions}
        title="Status"
        state={text}
        badge={
          isUnpaid && state === 'NEW' ? (
            <Badge tone="warning">Not paid yet</Badge>
          ) : (
            <Badge tone={orderStateTone(state)}>{text}</Badge>
          )
        }
      />
      <Row>
        <UnfoldButton expanded={open} onPress={() => setOpen(!open)}>
          {open ? 'Hide progress' : 'See progress'}
        </UnfoldButton>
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

const styles = StyleSheet.create({
  card: { gap: 8 },
  // The badge is higher than the words beside it: the margin keeps it from pushing down what stands below.
  badge: { flexShrink: 1, marginVertical: -4 },
});
