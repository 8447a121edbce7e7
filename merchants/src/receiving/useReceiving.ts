import { errorMessage, isOnline } from '@marevo/ui';
import {
  arrivedAnyway,
  isDefiniteRefusal,
  isOutcomeUnclear,
  shortRequestKey,
  useKeptAction,
  useKeptForm,
} from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback, useState } from 'react';
import { closeReceiving, postReceiptLine, receiveGoods, receivingSheet } from '../api/calls/receiving';
import { accountKey } from '../api/clientSession';
import type { GoodsReceipt } from '../records/GoodsReceiving';
import { useMyPermissions } from '../session/capabilities';
import { useAuth } from '../session/MerchantAuthContext';
import { useBuyer } from '../session/useBuyer';
import { type LineCheck, type LineChecks, reviewChecks } from './lineChecks';

/** All that shows received goods: the order, and the store and stock screens of the merchant's own app. */
const CHANGED = [
  'receiving',
  'reconciliation',
  'claims',
  'receiving-queue',
  'po',
  'my-pos',
  'listing-workspace',
  'listing-details',
  'inventory-live-stock',
  'inventory-live-catalog',
  'listing-inventory',
  'my-store-summary',
  'products',
  'restock',
];

const NO_CHECKS: LineChecks = {};
const NOT_SENT: { held?: GoodsReceipt } = {};

/**
 * Counts the goods of an order and records them. What was counted stays through re-reads, refusals and time offline, and
 * when the page is left. A save that may have arrived is held as it was sent, and only the same one can be sent again.
 */
export function useReceiving(orderId: string) {
  const { key, isReady } = useBuyer();
  const { assistedDiscovery = false } = useAuth();
  const mayCount = useMyPermissions()?.includes('purchasing.receive') ?? false;
  const queries = useQueryClient();
  const name = accountKey(`receiving ${orderId}`);
  const { running, run } = useKeptAction(name);
  const { values: checks, change: changeChecks, clear: clearChecks } = useKeptForm<LineChecks>([name], NO_CHECKS);
  const { values: sent, change: changeSent } = useKeptForm([name, 'sent'], NOT_SENT);
  const { held } = sent;
  const setHeld = (receipt?: GoodsReceipt) => changeSent({ held: receipt });
  const [isAsked, setIsAsked] = useState(false);
  const [message, setMessage] = useState<string>();
  const [failure, setFailure] = useState<{ action: string; text: string }>();

  const query = useQuery({
    queryKey: ['receiving', orderId, ...key],
    queryFn: () => receivingSheet(orderId),
    enabled: isReady,
    refetchOnMount: 'always',
  });
  const review = reviewChecks(checks, query.data?.lines ?? []);
  const isFresh = isReady && !query.isFetching && !query.isError;

  const refresh = () => Promise.all(CHANGED.map((name) => queries.invalidateQueries({ queryKey: [name] })));
  const fail = (action: string, error: unknown) =>
    setFailure({ action, text: errorMessage(error, 'Something went wrong') });

  const dropChecks = () => {
    clearChecks();
    setIsAsked(false);
  };

  const send = (receipt: GoodsReceipt) =>
    run('save', async () => {
      setFailure(undefined);
      setMessage(undefined);
      try {
        const answer = await receiveGoods(orderId, receipt);
        setHeld(undefined);
        dropChecks();
        const goesOn = answer?.receipt_number && !assistedDiscovery;
        setMessage(goesOn ? 'Goods recorded. Check stock below.' : 'Goods recorded.');
      } catch (error) {
        fail('save', error);
        // If nothing was sent, an earlier save that may have arrived stays held.
        if (isOutcomeUnclear(error)) setHeld(receipt);
        if (!isDefiniteRefusal(error)) {
          // Offline, the same save can't be sent again. A read tells at once whether the connection is back.
          if (!isOnline()) await query.refetch();
          return;
        }
        setHeld(undefined);
        setIsAsked(false);
      }
      await refresh();
    });

  /** For writes without an idempotency key: after a lost answer, the sheet is read to see whether they were done. */
  const write = (action: string, call: () => Promise<unknown>, isDone: () => Promise<boolean>, done?: string) =>
    run(action, async () => {
      setFailure(undefined);
      setMessage(undefined);
      try {
        await call().catch((error) => arrivedAnyway(error, isDone));
        setMessage(done);
      } catch (error) {
        fail(action, error);
      }
      await refresh();
    });

  return {
    query,
    isReady,
    assisted: assistedDiscovery,
    mayCount,
    /** The sheet is the server's current one, so it may be acted on. */
    isFresh,
    running,
    message,
    failure,

    checks,
    review,
    /** The counts can't change while a save is being confirmed, sent or in doubt. */
    isLocked: running !== undefined || held !== undefined || isAsked,
    check: useCallback(
      (lineId: string, check: LineCheck | undefined) => {
        setMessage(undefined);
        changeChecks({ [lineId]: check });
      },
      [changeChecks],
    ),
    dropChecks,

    canSave: isFresh && running === undefined && !review.isInvalid && !review.isStale && review.counted.length > 0,
    isAsked,
    askToSave: setIsAsked,
    save: () => send({ idempotency_key: shortRequestKey('r-', 6), lines: review.counted }),

    held,
    saveAgain: () => held && send(held),
    dropHeld: () => {
      setHeld(undefined);
      setFailure(undefined);
      dropChecks();
      void query.refetch();
    },

    addToStock: (receiptLineId: string, stockProductId: string) =>
      write(
        receiptLineId,
        () => postReceiptLine(receiptLineId, stockProductId),
        async () => {
          const { receipts } = await receivingSheet(orderId);
          return receipts.some(({ lines }) =>
            lines.some((line) => line.receipt_line_id === receiptLineId && !!line.posted_at),
          );
        },
        'Stock record updated.',
      ),
    finish: () =>
      write(
        'finish',
        () => closeReceiving(orderId),
        async () => (await receivingSheet(orderId)).receipt_status === 'CLOSED',
      ),
  };
}

export type Receiving = ReturnType<typeof useReceiving>;
