import { codeWords, ListRow, LoadError, LongRows, NewestRows, Row, Section, Spinner, ThemedText } from '@marevo/ui';
import { memo } from 'react';
import { StateBadge } from '../orders/StateBadge';
import { type AssistedOrderSummary, orderLine, paymentState, paymentWords } from './recentOrdersQuery';

interface RecentOrdersProps {
  /** The last answer, which stays when a later reading fails. */
  orders?: AssistedOrderSummary[] | null;
  error: unknown;
  onRetry: () => void;
  retrying: boolean;
}

export function RecentOrders({ orders, error, onRetry, retrying }: RecentOrdersProps) {
  return (
    <Section title="Recent orders">
      {!orders && !error && <Spinner label="Loading orders" />}
      {Boolean(error) && (
        <LoadError compact title="Could not load orders." error={error} onRetry={onRetry} retrying={retrying} />
      )}
      {orders?.length === 0 && !error && <ThemedText tone="muted">No orders yet.</ThemedText>}
      {orders && orders.length > 0 && (
        <NewestRows
          rows={orders}
          noun="orders"
          draw={(rows) => (
            <LongRows rows={rows} keyOf={keyOf} rowHeight={76} renderRow={(order) => <OrderRow order={order} />} />
          )}
        />
      )}
    </Section>
  );
}

const keyOf = ({ order_id }: AssistedOrderSummary) => order_id;

const OrderRow = memo(({ order }: { order: AssistedOrderSummary }) => {
  const payment = paymentState(order);
  return (
    <ListRow
      accessibilityLabel={orderLine(order)}
      title={order.order_number}
      subtitle={
        <Row wrap gap={2}>
          <StateBadge state={order.state} text={codeWords(order.state)} />
          {payment && <StateBadge state={payment} text={paymentWords(payment)} />}
        </Row>
      }
    />
  );
});
