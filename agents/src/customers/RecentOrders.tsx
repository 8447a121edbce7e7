import { ListGroup, ListRow, LoadError, Section, Spinner, ThemedText } from '@marevo/ui';
import { type AssistedOrderSummary, orderLine } from './recentOrders';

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
        <ListGroup>
          {orders.map((order) => (
            <ListRow key={order.order_id} title={orderLine(order)} />
          ))}
        </ListGroup>
      )}
    </Section>
  );
}
