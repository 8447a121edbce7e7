import { errorMessage } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { submitPurchaseOrder, updatePurchaseOrder } from '../../api/calls/purchaseOrders';
import type { PurchaseOrderChange } from '../../records/OrderQuote';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { useSessionCheck } from '../../session/useSessionCheck';
import { useOrderArrival } from '../useOrderArrival';
import { hasLines } from './draftQuantities';

/** Of the editor. */
export type DraftPart = 'goods' | 'place' | 'group' | 'send';

interface DraftAction {
  part: DraftPart;
  /** Tells it from others of its part. */
  name?: string;
}

interface DraftWritesOptions {
  order: WholesalePurchaseOrder;
  /** Has the order read again. */
  onRefresh: () => unknown;
}

/** Changes a draft or sends it, as the buyer sees it: the server refuses both when it has a newer version. */
export function useDraftWrites({ order, onRefresh }: DraftWritesOptions) {
  const { purchase_order_id: id, version: expected_version } = order;
  const queries = useQueryClient();
  const requireSession = useSessionCheck();
  const hasArrived = useOrderArrival(id);
  const { running, busy, run } = useOneAction();
  const [failure, setFailure] = useState<{ part: DraftPart; text: string }>();

  /** Whether it was done; it lasts until the order on screen is the new one. Nothing, while another write runs. */
  const write = async (
    { part, name = part }: DraftAction,
    call: () => Promise<unknown>,
    isDone: (fresh: WholesalePurchaseOrder) => boolean,
  ) => {
    let done = false;
    const isTaken = await run(name, async () => {
      setFailure(undefined);
      try {
        requireSession('Sign in again.');
        await call().catch((error) => hasArrived(error, isDone));
        done = true;
      } catch (error) {
        setFailure({ part, text: errorMessage(error, 'Something went wrong') });
      }
      await onRefresh();
      // A new version has its price read by itself; on a slow line nobody should wait for that of the old one, too.
      await queries.invalidateQueries({ queryKey: ['po-quote', id], refetchType: done ? 'none' : 'active' });
    });
    return isTaken ? done : undefined;
  };

  return {
    /** Names the write on its way. */
    running,
    busy,
    failure,
    change: (change: PurchaseOrderChange, action: DraftAction) =>
      write(
        action,
        () => updatePurchaseOrder(id, { ...change, expected_version }),
        // Somebody else may have made the newer version: typed quantities are given up only where it holds them.
        ({ version, lines }) => version > expected_version && (!change.lines || hasLines(lines, change.lines)),
      ),
    send: (expected_total: string) =>
      write(
        { part: 'send' },
        () => submitPurchaseOrder(id, { expected_total, expected_version }),
        ({ status }) => status !== 'DRAFT',
      ),
  };
}

export type DraftWrites = ReturnType<typeof useDraftWrites>;
