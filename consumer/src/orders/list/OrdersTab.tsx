import {
  countOf,
  EmptyState,
  failureOf,
  InlineAlert,
  LoadError,
  LoadingSkeleton,
  Stack,
  TapShield,
  useNetworkStatus,
} from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { useOrdersSeen } from '../../cart/placed/useOrderWork';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useWhileShown } from '../../navigation/useWhileShown';
import { InstalmentPurchases } from '../../payments/instalments/InstalmentPurchases';
import { useOrderNumbers } from '../../session/OrderNumbers';
import { useLostOrders } from '../lost/useLostOrders';
import { ordersQuery } from '../ordersQuery';
import { ReadyForCollectionCard } from '../parcels/ReadyForCollectionCard';
import { BuyAgainCard } from './BuyAgainCard';
import { countIn, listedOrders } from './listedOrders';
import { OrderFinder, type OrderSearch } from './OrderFinder';
import { useUnpaidOrders } from './useUnpaidOrders';

interface OrdersTabProps {
  search: OrderSearch;
  onSearch: (search: OrderSearch) => void;
}

export function OrdersTab({ search, onSearch }: OrdersTabProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  useLostOrders();
  const read = useQuery({ ...ordersQuery, enabled: useWhileShown() });
  const { online } = useNetworkStatus();
  // Without a connection the list may come from the phone, where the last order is missing.
  const mayLackOrder = useOrdersSeen(read.data, online && read.isSuccess && !read.isFetching);
  // A user who comes to learn what became of an order sees that first, and may buy the same again below.
  const [isLookedFor, setLookedFor] = useState(mayLackOrder);
  if (mayLackOrder && !isLookedFor) setLookedFor(true);
  const list = mayLackOrder && read.isFetching && !read.isError ? undefined : read.data;
  const unpaid = useUnpaidOrders(list).join(' ');
  const numbers = useOrderNumbers();
  const orders = useMemo(() => listedOrders(list ?? [], unpaid.split(' '), numbers), [list, unpaid, numbers]);
  const waiting = countIn(orders, 'needs-you');
  const isAsked = orders.some(({ phase }) => phase === 'needs-you');
  const isTold = waiting > 0 && search.filter !== 'needs-you';
  return (
    <Stack gap={4}>
      <InstalmentPurchases
        onOrder={(orderId) => navigation.navigate('OrderDetail', { orderId })}
        onHelp={() => navigation.navigate('Help')}
      />
      {isTold && (
        <InlineAlert
          tone="warning"
          title={`${countOf(waiting, 'order needs', 'orders need')} you`}
          action={{ label: 'Show', onPress: () => onSearch({ filter: 'needs-you', text: '' }) }}
        >
          {`Open these orders to see ${isAsked ? 'what you need to do' : 'how they stand'}.`}
        </InlineAlert>
      )}
      {/* Apart, so that what comes late holds no taps back from the notice above. */}
      <Stack gap={4}>
        <ReadyForCollectionCard onOpenOrder={(orderId) => navigation.navigate('OrderDetail', { orderId })} />
        {!isLookedFor && <BuyAgainCard />}
        {read.isError && (
          <LoadError
            {...failureOf(read)}
            compact={read.data !== undefined}
            title={read.data ? 'Your newest orders may be missing here.' : 'Could not load your orders.'}
          />
        )}
        {!list && !read.isError && <LoadingSkeleton rows={4} label="Loading your orders" />}
        {/* Not after a read that failed: a customer who has just ordered, and reads that they haven't, would order a
          second time. */}
        {list?.length === 0 && !read.isError && (
          <EmptyState
            icon="package"
            title="You haven't placed any orders yet."
            description="When you check out, your orders appear here with their progress."
            action={{ label: 'Browse', onPress: () => navigation.navigate('Browse') }}
          />
        )}
        {orders.length > 0 && <OrderFinder orders={orders} search={search} onSearch={onSearch} />}
        {isLookedFor && <BuyAgainCard />}
      </Stack>
      <TapShield key={String(isTold)} />
    </Stack>
  );
}
