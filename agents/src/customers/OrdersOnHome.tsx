import { randomUuid } from '@marevo/device';
import { useCallback, useRef, useState } from 'react';
import type { AssistedOverlay } from '../assisted/AssistedOverlay';
import { endAssistance, openAssistance } from '../assisted/assistance';
import { OrderUpdates } from '../orders/OrderUpdates';
import type { OrderUpdate } from '../orders/orderUpdate';
import { FailureOf } from '../shared/FailureOf';
import { useAgentAction } from '../shared/useAgentAction';
import { customerOfNews } from './customerOfNews';
import { searchNextFor } from './leftList';
import { nameOverShop } from './nameOverShop';
import { ShopTimeOver } from './ShopTimeOver';

interface OrdersOnHomeProps {
  /** False while a shop covers Home. */
  visible: boolean;
  onShop: (session: AssistedOverlay) => void;
  /** Opens the list of customers. */
  onCustomers: () => void;
}

/** The news of orders. A tap opens the order in its customer's shop, or else a search for the customer. */
export function OrdersOnHome({ visible, onShop, onCustomers }: OrdersOnHomeProps) {
  const { running, failure, act } = useAgentAction();
  // One for all orders: the next one that opens also ends a right to act whose answer was lost.
  const [tab] = useState(randomUuid);
  /** The order whose shop has closed at its time limit. */
  const [timeOver, setTimeOver] = useState<string>();

  const open = (update: OrderUpdate) => {
    const { order_id: orderId, customer_name } = update;
    const openCustomer = async (isWanted: () => boolean) => {
      setTimeOver(undefined);
      const customer = await customerOfNews(update, isWanted);
      if (!customer || !isWanted()) return undefined;
      try {
        return { context: await openAssistance(tab, customer.reference), name: nameOverShop(customer) };
      } finally {
        // Home was left meanwhile: no shop will end this right, which may exist although its answer was lost.
        if (!isWanted()) void endAssistance(tab);
      }
    };
    act(orderId, openCustomer, (opened) => {
      if (opened) {
        onShop({ ...opened, tab, mode: 'consumer', orderId, onTimeOver: () => setTimeOver(orderId) });
        return;
      }
      searchNextFor(customer_name);
      onCustomers();
    });
  };
  const latestOpen = useRef(open);
  latestOpen.current = open;
  // Stays the same function: otherwise each tap would draw all orders again.
  const openOrder = useCallback((update: OrderUpdate) => latestOpen.current(update), []);

  // Drawn anew after a shop: the news is read again, and the page goes back to where it was.
  if (!visible) return null;
  return (
    <OrderUpdates
      onOpen={openOrder}
      opening={running}
      below={(orderId) => (
        <>
          <FailureOf action={orderId} failure={failure} />
          {timeOver === orderId && <ShopTimeOver />}
        </>
      )}
    />
  );
}
