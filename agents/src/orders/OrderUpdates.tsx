import {
  InlineAlert,
  type LeftPlace,
  type ListMemory,
  LongList,
  Spinner,
  Stack,
  TapShield,
  ThemedText,
  useHasChanged,
  useLeftPlace,
} from '@marevo/ui';
import { perSignIn } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { OrderUpdateCard } from './OrderUpdateCard';
import { type OrderUpdate, orderUpdatesQuery } from './orderUpdate';

/** Where the agent was when they left for a customer. */
const leftPlace = perSignIn((): LeftPlace & { rows: ListMemory } => ({ rows: { heights: new Map() } }));

interface OrderUpdatesProps {
  /** Must stay the same function: a new one would draw all cards again. */
  onOpen: (update: OrderUpdate) => void;
  /** The id of the order that was tapped, until it opens. The others wait. */
  opening?: string;
  /** What stands below the card of an order, such as why it did not open. */
  below?: (orderId: string) => ReactNode;
}

/** News of the orders that the agent's customers wait for. */
export function OrderUpdates({ onOpen, opening, below }: OrderUpdatesProps) {
  const left = leftPlace('');
  const query = useQuery(orderUpdatesQuery);
  const { data: updates, isError, isLoading, refetch } = query;
  useLeftPlace(left, { isThere: updates !== undefined });
  const shown = [isError, opening, ...(updates ?? []).map(keyOf)].join(' ');
  const hasMoved = useHasChanged(shown);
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
          renderRow={(update) => (
            <Stack gap={2}>
              <OrderUpdateCard
                update={update}
                onOpen={onOpen}
                isOpening={opening === update.order_id}
                disabled={opening !== undefined && opening !== update.order_id}
              />
              {below?.(update.order_id)}
            </Stack>
          )}
        />
      )}
      {/* Wherever cards may have moved under the finger, a tap would open somebody else's shop. */}
      <TapShield key={shown} forNewcomer={hasMoved} />
    </Stack>
  );
}

const keyOf = ({ order_id }: OrderUpdate) => order_id;
