import {
  InlineAlert,
  type LeftPlace,
  type ListMemory,
  LongList,
  Spinner,
  Stack,
  ThemedText,
  useLeftPlace,
} from '@marevo/ui';
import { perSignIn } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { OrderUpdateCard } from './OrderUpdateCard';
import { type OrderUpdate, orderUpdatesQuery } from './orderUpdate';

/** Where the agent was when they left for a customer. */
const leftPlace = perSignIn((): LeftPlace & { rows: ListMemory } => ({ rows: { heights: new Map() } }));

interface OrderUpdatesProps {
  enabled: boolean;
  /** Must stay the same function: a new one would draw all cards again. */
  onCustomer: (name: string) => void;
}

/** News of the orders that the agent's customers wait for. */
export function OrderUpdates({ enabled, onCustomer }: OrderUpdatesProps) {
  const left = leftPlace('');
  const query = useQuery({ ...orderUpdatesQuery, enabled });
  const { data: updates, isError, isLoading, refetch } = query;
  useLeftPlace(left, { isThere: updates !== undefined });
  if (!enabled) return null;
  return (
    <Stack gap={3}>
      <ThemedText variant="heading">Order updates</ThemedText>
      {isError && (
        // `isFetching` is read only here: otherwise each timed read would draw the list again.
        <InlineAlert
          tone="alert"
          action={{ label: 'Try again', loading: query.isFetching, onPress: () => void refetch() }}
        >
          Could not check orders. Last shown information may be old.
        </InlineAlert>
      )}
      {isLoading && <Spinner label="Loading orders" />}
      {updates?.length === 0 && !isError && <ThemedText tone="muted">No customer orders yet.</ThemedText>}
      {updates && (
        <LongList
          rows={updates}
          keyOf={keyOf}
          rowHeight={150}
          memory={left.rows}
          renderRow={(update) => <OrderUpdateCard update={update} onCustomer={onCustomer} />}
        />
      )}
    </Stack>
  );
}

const keyOf = ({ order_id }: OrderUpdate) => order_id;
