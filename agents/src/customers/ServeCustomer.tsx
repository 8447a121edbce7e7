import {
  type AssistanceContext,
  AssistedInstalments,
  Button,
  InlineAlert,
  Row,
  Stack,
  useNetworkStatus,
  usePhoneBack,
  useStartAtTop,
} from '@marevo/ui';
import { useIsMounted } from '@marevo/ui/writes';
import { type Dispatch, useCallback, useRef, useState } from 'react';
import type { AssistedOverlay } from '../assisted/AssistedOverlay';
import { openAssistance, replaceAssistance } from '../assisted/assistance';
import { FailureOf } from '../shared/FailureOf';
import { useAgentAction } from '../shared/useAgentAction';
import type { DirectoryMove, OpenCustomer } from './directoryState';
import { instalmentReader } from './instalmentReader';
import { nameOverShop } from './nameOverShop';
import { newCustomers } from './newCustomers';
import { RecentOrders } from './RecentOrders';
import { readOrdersAnew } from './recentOrdersQuery';
import { ShopTimeOver } from './ShopTimeOver';
import { useUnsavedCustomer } from './useCustomerDraft';
import type { useRecentOrders } from './useRecentOrders';
import { WaitingWholesale } from './WaitingWholesale';

interface ServeCustomerProps {
  tab: string;
  view: OpenCustomer;
  /** False while a shop covers the page. */
  visible: boolean;
  orders: ReturnType<typeof useRecentOrders>;
  /** The page is about to open anew, with another phone number: that would end whatever the agent begins now. */
  isCorrected: boolean;
  move: Dispatch<DirectoryMove>;
  onLeave: () => void;
  onShop: (session: AssistedOverlay) => void;
}

/** What an agent does for the customer beside them. */
export function ServeCustomer({ tab, view, visible, orders, isCorrected, move, onLeave, onShop }: ServeCustomerProps) {
  const { customer, contextId, contextState } = view;
  const { running, busy, failure, act, buttonState } = useAgentAction();
  const isMounted = useIsMounted();
  const { online } = useNetworkStatus();
  const { isUnsaved } = useUnsavedCustomer(customer);
  const [timeWasOver, setTimeWasOver] = useState(false);
  /** Counts the shops that were opened: after each, the payments are read anew, since they may have changed there. */
  const [shops, setShops] = useState(0);
  const isNew = newCustomers().has(customer.reference);
  // After a shop, reads wait for the next context: the one of the shop is about to end.
  const isLasting = contextState === 'opened' || contextState === 'renewed';
  // While the page asks whose the orders are, it tells no more of somebody who may be a stranger.
  const mayBeStranger = isCorrected || (isNew && orders.orders?.length !== 0);
  const assistanceId = visible && online && isLasting && !mayBeStranger ? contextId : undefined;
  useStartAtTop();
  const keepContext = ({ id }: AssistanceContext) =>
    move({ type: 'contextChanged', contextId: id, contextState: 'opened' });
  /**
   * The state "renewing" keeps `useRecentOrders` from renewing the context, too: that would end the one which the shop
   * is about to get.
   */
  const openForShop = async (isWanted: () => boolean) => {
    move({ type: 'contextChanged', contextId, contextState: 'renewing' });
    try {
      return await openAssistance(tab, customer.reference);
    } catch (error) {
      // Not the state from before: if that was "renewing", the renewal has ended since.
      if (isWanted()) move({ type: 'contextChanged', contextId, contextState: 'opened' });
      throw error;
    }
  };

  const shop = (mode: AssistedOverlay['mode'], orderId?: string) =>
    act(orderId ?? mode, openForShop, (context) => {
      move({ type: 'contextChanged', contextId: context.id, contextState: 'lent' });
      // The agent has seen the orders from before, and was asked whose they are.
      if (orders.orders) newCustomers().delete(customer.reference);
      setTimeWasOver(false);
      setShops((count) => count + 1);
      const onTimeOver = () => setTimeWasOver(true);
      // Not only while this page is shown: by then, "Edit details" may be open in its place.
      const onNotEnded = () => move({ type: 'contextLeft', contextId: context.id });
      onShop({ context, name: nameOverShop(customer), tab, mode, orderId, onTimeOver, onNotEnded });
    });
  const latestShop = useRef(shop);
  latestShop.current = shop;
  // Stays the same function: otherwise each timed read would draw all orders again.
  const openOrder = useCallback((orderId: string) => latestShop.current('consumer', orderId), []);
  const replaceContext = () => replaceAssistance({ tab, customerReference: customer.reference, contextId });
  const shopButton = (mode: AssistedOverlay['mode']) => {
    const { loading, disabled } = buttonState(mode);
    return { loading, disabled: disabled || isCorrected, onPress: () => shop(mode) };
  };
  const edit = () => !busy && move({ type: 'show', part: 'edit' });
  const readOrdersAgain = () =>
    act('orders', replaceContext, (context) => {
      keepContext(context);
      readOrdersAnew(context.id);
    });
  /**
   * Opens a new context if the server refuses the payments in the old one. By then, the agent may have left the
   * customer: none is opened for them.
   */
  const replaceForPayments = async () => {
    if (!isMounted()) throw new Error('The agent has left the customer.');
    const context = await replaceContext();
    if (isMounted()) keepContext(context);
    return context.id;
  };
  usePhoneBack(() => {
    onLeave();
    return true;
  });

  return (
    <Stack gap={5}>
      <Stack gap={2}>
        {timeWasOver && <ShopTimeOver />}
        <Button size="lg" block icon="cart" {...shopButton('consumer')}>
          Shop for customer
        </Button>
        <FailureOf action="consumer" failure={failure} />
        <Row evenButtons gap={2}>
          <Button variant="secondary" size="sm" icon="boxes" {...shopButton('wholesale')}>
            Buy wholesale
          </Button>
          <Button variant="secondary" size="sm" icon="edit" disabled={busy || isCorrected} onPress={edit}>
            Edit details
          </Button>
        </Row>
        <FailureOf action="wholesale" failure={failure} />
        {isUnsaved && (
          <InlineAlert
            tone="warning"
            title="What you changed may not be saved yet"
            action={{ label: 'See why', onPress: edit }}
          />
        )}
        <AssistedInstalments key={shops} readPage={instalmentReader(contextId, replaceForPayments)} />
      </Stack>
      <Stack gap={5}>
        <WaitingWholesale
          assistanceId={assistanceId}
          onOpen={isCorrected ? undefined : (orderId) => shop('wholesale', orderId)}
          opening={running}
          failure={failure}
        />
        <Stack gap={3}>
          <RecentOrders
            {...orders}
            isNew={isNew}
            assistanceId={assistanceId}
            onRetry={readOrdersAgain}
            retrying={buttonState('orders').loading}
            onOpen={openOrder}
            opening={running}
            failure={failure}
          />
          <FailureOf action="orders" failure={failure} />
        </Stack>
        <Stack gap={3}>
          <Button
            variant="secondary"
            block
            icon="trash"
            disabled={busy || isCorrected}
            onPress={() => move({ type: 'show', part: 'delete' })}
          >
            Delete customer details
          </Button>
          <Button variant="secondary" block onPress={onLeave}>
            Back to customers
          </Button>
        </Stack>
      </Stack>
    </Stack>
  );
}
