import { readResult } from '@marevo/ui/client';
import { useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { openDigitalItem } from '../../api/calls/orders';
import { captureSessionGuard } from '../../api/clientSession';
import type { OrderRecord } from '../../records/orders/orderRecord';
import { openDocument } from '../../shared/openDocument';
import { orderDetailQuery } from '../detail/orderDetailQuery';
import { isCancellable } from '../lines/useCancellations';
import { nonPhysicalQuery } from './nonPhysicalItems';

/** Opens a download in the browser, or shows how to get at what was bought. */
export function useOpenDigitalItem(orderId: string) {
  const queries = useQueryClient();
  const { running: opening, run } = useOneAction();
  /** How to get at each item: a code stays on screen when another one is opened, or can't be opened again. */
  const [instructions, setInstructions] = useState<Readonly<Record<string, string | null | undefined>>>({});
  const [failure, setFailure] = useState<{ itemId: string; error: unknown }>();

  // What was opened can't be cancelled any more, and may complete its order. A read may lag behind: the order is read
  // until it shows that, and then the items once more.
  const refresh = () => {
    const readItems = () => void queries.invalidateQueries({ queryKey: nonPhysicalQuery(orderId).queryKey });
    const query = orderDetailQuery(orderId);
    const toCancel = (order?: OrderRecord | null) => order?.lines.filter((line) => isCancellable(line)).length ?? 0;
    const before = toCancel(queries.getQueryData(query.queryKey));
    readItems();
    void readResult(queries, query, (now) => before === 0 || toCancel(now) < before)
      .catch(() => undefined)
      .finally(() => before > 0 && readItems());
  };
  const open = (itemId: string) =>
    run(itemId, async () => {
      const isSameSession = captureSessionGuard();
      setFailure(undefined);
      try {
        const answer = await openDigitalItem(itemId).finally(() => isSameSession() && refresh());
        if (answer?.kind === 'ACCESS') setInstructions((all) => ({ ...all, [itemId]: answer.access_instructions }));
        if (answer?.kind === 'DOWNLOAD' && answer.url) await openWebAddress(answer.url);
      } catch (error) {
        setFailure({ itemId, error });
      }
    });

  return { open, opening, instructions, failure };
}

/** The address comes from a seller: anything but a web page could start another app with it. */
async function openWebAddress(address: string): Promise<void> {
  if (!/^https?:\/\//i.test(address)) throw new Error(NOT_OPENED);
  await openDocument(address).catch(() => {
    throw new Error(NOT_OPENED);
  });
}

const NOT_OPENED = 'This download could not be opened.';
