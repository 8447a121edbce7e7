import { errorMessage } from '@marevo/ui';
import { isOutcomeOpen, useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { reportAuthenticity } from '../../api/calls/orders';
import type { OrderPricing } from '../../records/orders/orderPricing';

/** One report at a time. It is about a merchant's product, so it covers all lines of the order that hold it. */
export function useCounterfeitReport(orderId: string, readAgain: () => Promise<{ data?: OrderPricing }>) {
  const [openFor, setOpenFor] = useState<string>();
  const [note, setNote] = useState('');
  const [problem, setProblem] = useState<string>();
  const { busy, run } = useOneAction();

  const isReported = async (merchantProductId: string) => {
    const { data } = await readAgain();
    return data?.items.some((line) => line.merchant_product_id === merchantProductId && line.authenticity_report);
  };

  const send = (merchantProductId: string) =>
    void run('send', async () => {
      try {
        await reportAuthenticity(orderId, { merchantProductId, reason: 'SUSPECTED_COUNTERFEIT', note });
      } catch (error) {
        setProblem(errorMessage(error, 'Could not send the report.'));
        // It may have arrived all the same: then the line says so, and nothing has failed.
        if (!isOutcomeOpen(error) || !(await isReported(merchantProductId))) return;
      }
      setOpenFor(undefined);
      setNote('');
      setProblem(undefined);
      void readAgain();
    });

  return {
    openFor,
    note,
    setNote,
    problem,
    busy,
    send,
    open: (merchantProductId: string) => {
      setOpenFor(merchantProductId);
      setProblem(undefined);
    },
    /** Keeps the note for the next time. */
    close: () => setOpenFor(undefined),
  };
}

export type CounterfeitReportState = ReturnType<typeof useCounterfeitReport>;
