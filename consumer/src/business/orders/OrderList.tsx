/*
 * Reads the orders of the business and shows a card for each, in the order received. Pressing a
 * card only reports its id through onOpen; the parent decides what to show next. On the way back
 * the parent gives that id as seenId, and its row is brought into view.
 */
import { Badge, Button, Card, formatMoneyText, IntoView, QueryState, Row, Stack, ThemedText } from '@marevo/ui';
import { Fragment } from 'react';
import { readBusinessOrders } from '../../api/calls/businessOrders';
import type { BusinessOrderRow } from '../../records/business/orders';
import { useBusinessQuery } from '../page/useBusinessQuery';
import { businessOrderText } from './businessOrderText';

interface OrderListProps {
  /** The order that the user has just looked at comes back into view. */
  seenId?: string;
  onOpen: (orderId: string) => void;
}

export function OrderList({ seenId, onOpen }: OrderListProps) {
  // The button says "Checking…" only when there is already a list to refresh. During the first
  // read the skeleton speaks for it.
  const list = useBusinessQuery({ name: ['orders'], read: readBusinessOrders });
  return (
    <>
      <Button variant="secondary" icon="refresh" disabled={list.isFetching} onPress={() => void list.refetch()}>
        {list.isFetching && list.data ? 'Checking…' : 'Refresh'}
      </Button>
      <QueryState query={list} skeleton={<ThemedText>Getting orders…</ThemedText>}>
        {({ orders }) => (
          <Stack gap={3}>
            {orders.length === 0 && <ThemedText>No orders yet.</ThemedText>}
            {orders.map((order) => {
              // Just the row that was last open gets IntoView; a Fragment adds nothing around the
              // others. On a first visit seenId is undefined and matches no row, and the same goes
              // for an order that has left the list.
              const Place = order.id === seenId ? IntoView : Fragment;
              return (
                <Place key={order.id}>
                  <OrderRow order={order} onOpen={onOpen} />
                </Place>
              );
            })}
          </Stack>
        )}
      </QueryState>
    </>
  );
}

const OrderRow = ({ order, onOpen }: Pick<OrderListProps, 'onOpen'> & { order: BusinessOrderRow }) => (
  <Card>
    <Stack gap={2}>
      <ThemedText variant="subheading">{order.supplier}</ThemedText>
      <ThemedText tone="muted">{`${order.number} · ${businessOrderText(order.status)}`}</ThemedText>
      <Row wrap gap={2}>
        <ThemedText>{formatMoneyText(order.amount)}</ThemedText>
        <Badge tone={order.paid ? 'success' : 'neutral'}>{order.paid ? 'Paid' : 'Not paid'}</Badge>
      </Row>
      <Button variant="secondary" about={order.number} onPress={() => onOpen(order.id)}>
        See order
      </Button>
    </Stack>
  </Card>
);
