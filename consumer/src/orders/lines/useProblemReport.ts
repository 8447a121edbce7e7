import { withoutRecord } from '@marevo/ui/writes';
import { useState } from 'react';
import { getOrderNow, reportDeliveryProblem } from '../../api/calls/orders';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { PROBLEM_STATES, problemText } from './problemReport';
import { useRefreshOrder } from './useRefreshOrder';

const EMPTY = { choice: '', description: '' };

/** The report of a problem with a whole order. */
export function useProblemReport(orderId: string) {
  const refresh = useRefreshOrder(orderId);
  const [isOpened, setOpen] = useState(false);
  const { values, change, clearSent } = useCustomerForm(`report ${orderId}`, EMPTY);
  const { write, busy, failureOf, isDone, forgetOutcome } = useCustomerWrites({
    record: `report ${orderId}`,
    query: { refetch: async () => ({ data: await getOrderNow(orderId) }) },
    failureText: 'Could not submit your report.',
  });
  const problem = failureOf();
  const text = problemText(values.choice, values.description);

  const send = () =>
    void write({
      name: 'report',
      sends: text,
      send: () => withoutRecord(reportDeliveryProblem(orderId, { evidenceType: 'TEXT', descriptionText: text })),
      // An order with a problem doesn't say whose words have reported it. It takes no second report.
      isDone: ({ order }) => (PROBLEM_STATES.has(order.state) ? undefined : false),
      onDone: () => {
        clearSent(values);
        setOpen(false);
        refresh();
      },
    });

  return {
    ...values,
    change,
    text,
    /** Whoever comes back to the page sees why a report has failed, and its words. */
    isOpen: isOpened || problem !== undefined,
    open: () => setOpen(true),
    close: () => {
      forgetOutcome();
      setOpen(false);
    },
    problem,
    isSent: isDone(),
    busy,
    send,
  };
}
