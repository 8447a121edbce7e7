import { AssistedInstalments, Button, InlineAlert, Stack, usePhoneBack, useStartAtTop } from '@marevo/ui';
import { type Dispatch, useState } from 'react';
import type { AssistedOverlay } from '../assisted/AssistedOverlay';
import { openAssistance } from '../assisted/assistance';
import { FailureOf } from '../shared/FailureOf';
import { useAgentAction } from '../shared/useAgentAction';
import type { DirectoryMove, OpenCustomer } from './directoryState';
import { instalmentReader } from './instalmentReader';
import { RecentOrders } from './RecentOrders';
import type { useRecentOrders } from './useRecentOrders';

interface ServeCustomerProps {
  tab: string;
  view: OpenCustomer;
  orders: ReturnType<typeof useRecentOrders>;
  move: Dispatch<DirectoryMove>;
  onLeave: () => void;
  onShop: (session: AssistedOverlay) => void;
}

/** What an agent does for the customer beside them. */
export function ServeCustomer({ tab, view, orders, move, onLeave, onShop }: ServeCustomerProps) {
  const { customer, contextId } = view;
  const { busy, failure, act, buttonState } = useAgentAction();
  const [timeWasOver, setTimeWasOver] = useState(false);
  useStartAtTop();
  const openContext = () => openAssistance(tab, customer.reference);
  /** Nothing renews the context by itself meanwhile: that would end the one which the shop is about to get. */
  const openForShop = async (isWanted: () => boolean) => {
    move({ type: 'hold', contextId, contextState: 'renewing' });
    try {
      return await openContext();
    } catch (error) {
      // Never the state from before: a renewal that was under way then has ended since.
      if (isWanted()) move({ type: 'hold', contextId, contextState: 'opened' });
      throw error;
    }
  };

  const shop = (mode: AssistedOverlay['mode']) => () =>
    act(mode, openForShop, (context) => {
      move({ type: 'hold', contextId: context.id, contextState: 'opened' });
      setTimeWasOver(false);
      const onTimeOver = () => setTimeWasOver(true);
      onShop({ context, name: customer.customer.display_name, tab, mode, onTimeOver });
    });
  const readOrdersAgain = () =>
    act('orders', openContext, ({ id }) => move({ type: 'hold', contextId: id, contextState: 'opened' }));
  usePhoneBack(() => {
    onLeave();
    return true;
  });

  return (
    <Stack gap={5}>
      <Stack gap={3}>
        {timeWasOver && <InlineAlert>The shop closed because its time was over: open it again to go on.</InlineAlert>}
        <Button size="lg" block icon="cart" {...buttonState('consumer')} onPress={shop('consumer')}>
          Shop for customer
        </Button>
        <FailureOf action="consumer" failure={failure} />
        <Button
          variant="secondary"
          size="lg"
          block
          icon="boxes"
          {...buttonState('wholesale')}
          onPress={shop('wholesale')}
        >
          Buy wholesale
        </Button>
        <FailureOf action="wholesale" failure={failure} />
        <Button
          variant="secondary"
          block
          icon="edit"
          disabled={busy}
          onPress={() => move({ type: 'show', part: 'edit' })}
        >
          Edit details
        </Button>
        <AssistedInstalments key={contextId} readPage={instalmentReader(contextId)} />
      </Stack>
      <Stack gap={3}>
        <RecentOrders {...orders} onRetry={readOrdersAgain} retrying={buttonState('orders').loading} />
        <FailureOf action="orders" failure={failure} />
      </Stack>
      <Stack gap={3}>
        <Button
          variant="secondary"
          block
          icon="trash"
          disabled={busy}
          onPress={() => move({ type: 'show', part: 'delete' })}
        >
          Delete customer details
        </Button>
        <Button variant="secondary" block onPress={onLeave}>
          Back to customers
        </Button>
      </Stack>
    </Stack>
  );
}
