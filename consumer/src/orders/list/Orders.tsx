import { Screen, Tabs } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { cartQuery, cartUnits } from '../../cart/cartQuery';
import { useWhileShown } from '../../navigation/useWhileShown';
import { AssetDealsList } from './AssetDealsList';
import { assetDealsQuery, openDeals } from './assetDeals';
import { CartWithOrders } from './CartScreen';
import type { OrderSearch } from './OrderFinder';
import { OrdersTab } from './OrdersTab';

const TITLE = { orders: 'My orders', cart: 'Cart', deals: 'Motors & Property deals' };

/** What the customer ordered, is about to order, and deals for. */
export function Orders() {
  const [tab, setTab] = useState<keyof typeof TITLE>('orders');
  // Kept here, so that it is still there after a look at the cart.
  const [search, setSearch] = useState<OrderSearch>({ filter: 'all', text: '' });
  const { data: cart } = useQuery(cartQuery);
  const deals = useQuery({ ...assetDealsQuery, enabled: useWhileShown() });
  return (
    <Screen title={TITLE[tab]}>
      <Tabs
        accessibilityLabel="Orders or cart"
        active={tab}
        onChange={(key) => setTab(key as keyof typeof TITLE)}
        tabs={[
          { key: 'orders', label: 'Orders', icon: 'package' },
          { key: 'cart', label: 'Cart', icon: 'cart', count: cartUnits(cart) || undefined },
          { key: 'deals', label: 'Deals', icon: 'handshake', count: openDeals(deals.data) || undefined },
        ]}
      />
      {tab === 'orders' && <OrdersTab search={search} onSearch={setSearch} />}
      {tab === 'cart' && <CartWithOrders openOrders={() => setTab('orders')} />}
      {tab === 'deals' && <AssetDealsList deals={deals} />}
    </Screen>
  );
}
