import { errorMessage } from '@marevo/ui';
import { useKeptAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { getOrderNow, reportDeliveryProblem } from '../../api/calls/orders';
import { checkedWrite } from './checkedWrite';
import { PROBLEM_STATES, problemText } from './problemReport';
import { useRefreshOrder } from './useRefreshOrder';

/** The report of a problem with a whole order. What was entered outlives a closed form. */
export function useProblemReport(orderId: string) {
  const refresh = useRefreshOrder(orderId);
  const { busy, run } = useKeptAction(`report ${orderId}`);
  const [isOpen, setOpen] = useState(false);
  const [choice, setChoice] = useState('');
  const [description, setDescription] = useState('');
  const [problem, setProblem] = useState<string>();
  const [isSent, setSent] = useState(false);
  const [sendOnce] = useState(() => sender(orderId));
  const text = problemText(choice, description);

  const send = () =>
    void run('send', async () => {
      // A second failure with the same words is news too.
      setProblem(undefined);
      try {
        await sendOnce(() => reportDeliveryProblem(orderId, { evidenceType: 'TEXT', descriptionText: text }));
      } catch (error) {
        setProblem(errorMessage(error, 'Could not submit your report.'));
        return;
      }
      setSent(true);
      setOpen(false);
      refresh();
    });

  const open = () => setOpen(true);
  const close = () => setOpen(false);
  return { isOpen, open, close, choice, setChoice, description, setDescription, text, problem, isSent, busy, send };
}

/** An order with a reported problem is under review. */
const sender = (orderId: string) =>
  checkedWrite<unknown>(async () => {
    const state = (await getOrderNow(orderId))?.order.state;
    return state !== undefined && PROBLEM_STATES.has(state);
  });
