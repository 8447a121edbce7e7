import { EmptyState, IntoView, LongRows, SearchField, Stack, Tabs } from '@marevo/ui';
import {
  countIn,
  type ListedOrder,
  matchingOrders,
  ORDER_PHASE_FILTERS,
  type PhaseFilter,
  searchTerm,
} from './listedOrders';
import { OrderRow } from './OrderRow';
import { useSoughtOrder } from './useSoughtOrder';

export interface OrderSearch {
  filter: PhaseFilter;
  text: string;
}

interface OrderFinderProps {
  orders: readonly ListedOrder[];
  search: OrderSearch;
  onSearch: (search: OrderSearch) => void;
}

/** The orders, by phase and by number. */
export function OrderFinder({ orders: listed, search, onSearch }: OrderFinderProps) {
  const { filter, text } = search;
  const { orders, isLooking, hasFailed } = useSoughtOrder(listed, text);
  const found = matchingOrders(orders, filter, text);
  const isElsewhere = matchingOrders(orders, 'all', text).length > 0;
  const title =
    (isLooking && 'Looking for this order…') ||
    (hasFailed && 'Could not look for this order now.') ||
    (searchTerm(text) ? `No order matches "${text.trim()}".` : 'No orders here.');
  const filters = ORDER_PHASE_FILTERS.map((one) => ({ ...one, count: countIn(orders, one.key) }));
  return (
    <Stack gap={3}>
      <SearchField
        label="Find an order by number"
        placeholder="Order number"
        value={text}
        onChangeText={(typed) => onSearch({ filter, text: typed })}
      />
      <Tabs
        variant="pill"
        accessibilityLabel="Filter orders"
        active={filter}
        onChange={(key) => onSearch({ filter: key as PhaseFilter, text })}
        tabs={filters.filter(({ key, count }) => key === 'all' || key === filter || count > 0)}
      />
      {/* Shows the orders when the filter changes. It may be chosen at the top of the page, in the notice of orders
          that wait, which comes back above the orders with any other filter. In a search only the first: once it is
          cleared, there are so many orders again that its field would leave the page. */}
      <IntoView on={filter} reach={text ? ROW_HEIGHT : undefined}>
        {found.length === 0 ? (
          <EmptyState
            compact
            icon="search"
            title={title}
            action={
              isElsewhere
                ? { label: 'Look under "All"', onPress: () => onSearch({ filter: 'all', text }) }
                : { label: 'Show all orders', onPress: () => onSearch({ filter: 'all', text: '' }) }
            }
          />
        ) : (
          <LongRows
            rows={found}
            keyOf={keyOf}
            rowHeight={ROW_HEIGHT}
            renderRow={(order) => <OrderRow order={order} />}
          />
        )}
      </IntoView>
    </Stack>
  );
}

const ROW_HEIGHT = 124;

const keyOf = ({ order_id }: ListedOrder) => order_id;
