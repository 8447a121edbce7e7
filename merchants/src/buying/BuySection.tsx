import { Button, InlineAlert, useBackCloses, useNetworkStatus, useStartAtTop } from '@marevo/ui';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useReducer } from 'react';
import { listMyPurchaseOrders } from '../api/calls/purchaseOrders';
import { ShoppingLists } from '../lists/ShoppingLists';
import { useMerchantTools } from '../navigation/MerchantTools';
import { BuyerPriceRequests } from '../navigation/PriceRequests';
import type { BuyTab, RestockProduct } from '../navigation/routes';
import { useBuyer } from '../session/useBuyer';
import { BuyAgainCard } from './again/BuyAgainCard';
import { changeBuying, PAST_ORDERS, startBuying } from './buyState';
import { OrdersTab } from './orders/OrdersTab';
import { ShopTab } from './ShopTab';
import { ShopFinder } from './shops/ShopFinder';

interface BuySectionProps {
  restock?: RestockProduct;
  /** Spare parts alone. */
  parts?: boolean;
  /** The tab at the start. To open another one later, give the section another key. */
  initialTab?: BuyTab;
  /** Leads to the orders of the past. */
  pastOrders?: boolean;
}

/** Everything a business does to buy stock, in tabs. What is typed in a tab stays also without a connection. */
export function BuySection({ restock, parts = false, initialTab = 'shop', pastOrders = false }: BuySectionProps) {
  const [state, change] = useReducer(changeBuying, pastOrders ? PAST_ORDERS : { tab: initialTab }, startBuying);
  const { online } = useNetworkStatus();
  const isInFront = useIsFocused();
  const { key, isKnown, isReady } = useBuyer();
  const { ApprovalsCard } = useMerchantTools();
  const { tab } = state;
  useStartAtTop(tab);
  const overview = useQuery({
    queryKey: ['my-pos', ...key],
    queryFn: listMyPurchaseOrders,
    // Read again when the buyer comes back from an order.
    enabled: isReady && isInFront && (tab === 'orders' || tab === 'again'),
  });

  const showGoods = () => change({ tab: 'shop' });
  // If another screen has opened this tab, Back leads to that screen.
  const leadsBack = useNavigation().canGoBack() && tab === initialTab;
  useBackCloses(isInFront && tab !== 'shop' && !leadsBack && showGoods);

  const part = { state, change };
  return (
    <>
      {tab !== 'shop' && (
        <Button variant="secondary" icon="arrow-left" onPress={showGoods}>
          {parts ? 'Find spare parts' : 'Find goods'}
        </Button>
      )}
      {tab === 'shop' && <ShopTab {...part} parts={parts} restock={restock} />}
      {tab === 'again' && !parts && <BuyAgainCard {...part} overview={overview} />}
      {isKnown && tab === 'suppliers' && <ShopFinder {...part} parts={parts} />}
      {isKnown && (tab === 'lists' || tab === 'saved') && <ShoppingLists key={tab} initialSaved={tab === 'saved'} />}
      {isKnown && tab === 'prices' && <BuyerPriceRequests />}
      {isKnown && tab === 'approvals' && ApprovalsCard && <ApprovalsCard />}
      {isKnown && tab === 'orders' && <OrdersTab {...part} overview={overview} />}
      {!online && <InlineAlert>No internet. Connect to find current stock and orders.</InlineAlert>}
    </>
  );
}
