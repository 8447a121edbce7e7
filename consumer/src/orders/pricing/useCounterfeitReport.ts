import type { RecordQuery } from '@marevo/ui/writes';
import { reportAuthenticity } from '../../api/calls/orders';
import type { OrderPricing } from '../../records/orders/orderPricing';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { useCustomerWrites } from '../../shared/useCustomerWrites';

/** One report at a time. It is about a merchant's product, so it covers all lines of the order that hold it. */
export function useCounterfeitReport(orderId: string, query: RecordQuery<OrderPricing>) {
  const record = `counterfeit ${orderId}`;
  const form = useCustomerForm(record, { openFor: '', note: '' }, { outlivesApp: true });
  const { values, change } = form;
  const { write, busy, failureOf, forgetOutcome } = useCustomerWrites({
    record,
    query,
    failureText: 'Could not send the report.',
  });

  const open = (merchantProductId: string) => {
    forgetOutcome();
    change({ openFor: merchantProductId });
  };
  const send = (merchantProductId: string) => {
    const report = { merchantProductId, reason: 'SUSPECTED_COUNTERFEIT' as const, note: values.note };
    void write({
      name: merchantProductId,
      sends: report,
      form,
      send: () => reportAuthenticity(orderId, report),
      isDone: ({ items }) =>
        items.some((line) => line.merchant_product_id === merchantProductId && !!line.authenticity_report),
      isFinal: true,
    });
  };

  return {
    ...values,
    setNote: (note: string) => change({ note }),
    problem: failureOf(),
    busy,
    send,
    open,
    /** Keeps the note for the next time. */
    close: () => open(''),
  };
}

export type CounterfeitReportState = ReturnType<typeof useCounterfeitReport>;
