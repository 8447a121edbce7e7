import { useQuery } from '@tanstack/react-query';
import { getOrderNow, reportDeliveryProblem } from '../../api/calls/orders';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { orderDetailQuery } from '../detail/orderDetailQuery';
import { PROBLEM_STATES, problemText } from './problemChoices';
import { useRefreshOrder } from './useRefreshOrder';

/** The report of a problem with a whole order. */
export function useProblemReport(orderId: string) {
  const refresh = useRefreshOrder(orderId);
  const { data, dataUpdatedAt } = useQuery({ ...orderDetailQuery(orderId), enabled: false });
  const form = useCustomerForm(`report ${orderId}`, { choice: '', description: '' }, { outlivesApp: true });
  const { write, busy, failureOf, isDone } = useCustomerWrites({
    record: `report ${orderId}`,
    query: { data, dataUpdatedAt, refetch: async () => ({ data: await getOrderNow(orderId) }) },
    failureText: 'Could not submit your report.',
  });
  const text = problemText(form.values.choice, form.values.description);

  const send = () =>
    void write({
      name: 'report',
      sends: text,
      form,
      send: () => reportDeliveryProblem(orderId, { evidenceType: 'TEXT', descriptionText: text }),
      // An order takes only one report, and had none before this one was sent.
      isDone: (now) => !!now && PROBLEM_STATES.has(now.order.state),
      isFinal: true,
      onDone: refresh,
    });

  return { form, text, problem: failureOf(), isSent: isDone(), busy, send };
}
