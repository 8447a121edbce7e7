import type { SentForm } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { submitPurchaseOrder, updatePurchaseOrder } from '../../api/calls/purchaseOrders';
import type { PurchaseOrderChange, PurchaseOrderQuote } from '../../records/OrderQuote';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { useCardWrites } from '../../session/useCardWrites';
import { useFreshOrder } from '../useFreshOrder';
import { showsChange } from './showsChange';

/** The parts of the editor. */
export type DraftPart = 'goods' | 'place' | 'group' | 'send';

interface DraftAction {
  part: DraftPart;
  /** Tells this choice from others in the same part. */
  name?: string;
  form?: SentForm;
}

/** A draft with its price, if that is known. */
interface SeenDraft {
  order: WholesalePurchaseOrder;
  quote?: PurchaseOrderQuote | null;
}

/** Other lists that show an order. */
const LISTS = ['my-pos', 'sales', 'orders'];

/** Changes a draft or sends it, as the buyer sees it: the server refuses both when it has a newer version, and says why. */
export function useDraftWrites({ order, quote }: SeenDraft) {
  const { purchase_order_id: id, version } = order;
  const queries = useQueryClient();
  const { data: current, dataUpdatedAt: readAt, refetch } = useFreshOrder(order);
  const work = useCardWrites<SeenDraft>({
    record: ['po', id],
    query: {
      data: useMemo(() => ({ order: current, quote }), [current, quote]),
      // Counts as newer once the order's own quote is there, which shows more than the order alone.
      dataUpdatedAt: readAt + Number(quote?.version === current.version),
      refetch: async () => ({ data: { order: (await refetch()).data } }),
    },
    alsoChanges: LISTS,
    sessionText: 'Sign in again.',
  });
  const [choice, setChoice] = useState<string>();

  /** Sends a change, and returns whether it was done. */
  const write = async (
    action: DraftAction,
    what: Pick<Parameters<typeof work.write>[0], 'sends' | 'send' | 'isDone'>,
  ) => {
    setChoice(action.name);
    const done = await work.write({
      name: action.part,
      form: action.form,
      ...what,
    });
    // The new version's price is read by itself. On a slow connection, reading the old one's would hold it up.
    void queries.invalidateQueries({ queryKey: ['po-quote', id], refetchType: done ? 'none' : 'active' });
    return done;
  };

  return {
    /** The choice or part that is being sent. */
    running: work.running && (choice ?? work.running),
    busy: work.busy,
    failureOf: (part: DraftPart) => work.failureOf(part),
    change: (change: PurchaseOrderChange, action: DraftAction) =>
      write(action, {
        sends: change,
        send: ({ now }) => updatePurchaseOrder(id, { ...change, expected_version: now?.order.version ?? version }),
        isDone: (now) => now.order.version > version && showsChange(now, change),
      }),
    send: (expected_total: string) =>
      write(
        { part: 'send' },
        {
          sends: expected_total,
          send: () => submitPurchaseOrder(id, { expected_total, expected_version: version }),
          isDone: (now) => now.order.status !== 'DRAFT',
        },
      ),
  };
}

export type DraftWrites = ReturnType<typeof useDraftWrites>;
