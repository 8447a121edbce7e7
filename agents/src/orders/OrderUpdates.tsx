import { InlineAlert, LongList, Spinner, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { OrderUpdateCard } from './OrderUpdateCard';
import { type OrderUpdate, orderUpdatesQuery } from './orderUpdate';

/** News of the orders that the agent's customers wait for. */
export function OrderUpdates({ enabled }: { enabled: boolean }) {
  const query = useQuery({ ...orderUpdatesQuery, enabled });
  const { data: updates, isError, isLoading, refetch } = query;
  if (!enabled) return null;
  return (
    <Stack gap={3}>
      <ThemedText variant="heading">Order updates</ThemedText>
      {isError && (
        // Whether it is being read is asked only here: else each timed read would draw the list again.
        <InlineAlert
          tone="alert"
          action={{ label: 'Try again', loading: query.isFetching, onPress: () => void refetch() }}
        >
          Could not check orders. Last shown information may be old.
        </InlineAlert>
      )}
      {isLoading && <Spinner label="Loading orders" />}
      {updates?.length === 0 && <ThemedText tone="muted">No customer orders yet.</ThemedText>}
      {updates && (
        <LongList
          rows={updates}
          keyOf={keyOf}
          rowHeight={150}
          renderRow={(update) => <OrderUpdateCard update={update} />}
        />
      )}
    </Stack>
  );
}

const keyOf = ({ order_id }: OrderUpdate) => order_id;
