import {
  AnswerAlert,
  GoodsLine,
  goodsText,
  InlineAlert,
  ListRow,
  LoadError,
  LoadingSkeleton,
  LongRows,
  NewestRows,
  Row,
  Section,
  Spinner,
  ThemedText,
  TOKENS,
} from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { isDue } from '../orders/isDue';
import { stateWords } from '../orders/orderWords';
import { StateBadge } from '../orders/StateBadge';
import type { ActionFailure } from '../shared/useAgentAction';
import { orderGoodsQuery } from './orderGoodsQuery';
import { type AssistedOrderSummary, orderLine, paymentOf } from './recentOrdersQuery';

interface RecentOrdersProps {
  /** The last answer, which stays when a later reading fails. */
  orders?: AssistedOrderSummary[] | null;
  error: unknown;
  /** The customer was added just now: orders that are there already may be somebody else's. */
  isNew?: boolean;
  /** The context in which to read what was bought. Left out while nothing may be read. */
  assistanceId?: string;
  onRetry: () => void;
  retrying: boolean;
  /** Must stay the same function: a new one would draw all orders again. */
  onOpen: (orderId: string) => void;
  /** The order that was tapped, until it opens. */
  opening?: string;
  failure?: ActionFailure;
}

export function RecentOrders({
  orders,
  error,
  isNew,
  assistanceId,
  onRetry,
  retrying,
  onOpen,
  opening,
  failure,
}: RecentOrdersProps) {
  return (
    <Section title="Recent orders">
      {/* As high as the newest orders will be, so that "Delete customer details" below stays in its place. */}
      {!orders && !error && <LoadingSkeleton rows={8} label="Loading orders" />}
      {Boolean(error) && (
        <LoadError compact title="Could not load orders." error={error} onRetry={onRetry} retrying={retrying} />
      )}
      {orders?.length === 0 && !error && <ThemedText tone="muted">No orders yet.</ThemedText>}
      {isNew && orders && orders.length > 0 && (
        <InlineAlert tone="warning">
          Ask whether these orders are theirs. If not, the phone number is somebody else's.
        </InlineAlert>
      )}
      {orders && orders.length > 0 && (
        <NewestRows
          rows={orders}
          noun="orders"
          isDue={isDue}
          draw={(rows) => (
            <LongRows
              rows={rows}
              keyOf={keyOf}
              rowHeight={76}
              renderRow={(order) => (
                <>
                  <OrderRow
                    order={order}
                    isNew={isNew}
                    assistanceId={assistanceId}
                    isOpening={opening === order.order_id}
                    onOpen={onOpen}
                  />
                  {failure?.action === order.order_id && (
                    <View style={styles.failure}>
                      <AnswerAlert tone="alert">{failure.text}</AnswerAlert>
                    </View>
                  )}
                </>
              )}
            />
          )}
        />
      )}
    </Section>
  );
}

const keyOf = ({ order_id }: AssistedOrderSummary) => order_id;

interface OrderRowProps extends Pick<RecentOrdersProps, 'isNew' | 'assistanceId' | 'onOpen'> {
  order: AssistedOrderSummary;
  isOpening: boolean;
}

const OrderRow = memo(({ order, isNew, assistanceId, isOpening, onOpen }: OrderRowProps) => {
  const { data } = useQuery(orderGoodsQuery(order, assistanceId));
  // They may have been read for somebody else with this number.
  const goods = isNew ? undefined : data;
  const payment = paymentOf(order);
  return (
    <ListRow
      accessibilityLabel={[orderLine(order), goodsText(goods)].filter(Boolean).join(' · ')}
      title={
        <Row gap={2}>
          <ThemedText variant="subheading">{order.order_number}</ThemedText>
          {/* In one line, so that the rows below stay where they are when it comes. */}
          <View style={styles.goods}>
            <GoodsLine goods={goods} />
          </View>
        </Row>
      }
      subtitle={
        <Row wrap gap={2}>
          <StateBadge state={order.state} text={stateWords(order.state)} />
          {payment && <StateBadge {...payment} />}
        </Row>
      }
      meta={isOpening && <Spinner size="small" label="Opening the order" />}
      onPress={() => onOpen(order.order_id)}
    />
  );
});

const styles = StyleSheet.create({
  goods: { flex: 1 },
  failure: { paddingHorizontal: TOKENS.space[3], paddingBottom: TOKENS.space[3] },
});
