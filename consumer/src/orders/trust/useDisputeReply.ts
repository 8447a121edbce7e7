import { type Dispute, type listDisputes, replyToDispute } from '../../api/calls/disputes';
import { useCustomerForm } from '../../shared/useCustomerForm';
import type { useCustomerWrites } from '../../shared/useCustomerWrites';

type DisputeWrites = ReturnType<typeof useCustomerWrites<Awaited<ReturnType<typeof listDisputes>>>>;

/** What the customer answers to a dispute. The words stay until they have arrived, even if it takes no more replies. */
export function useDisputeReply(dispute: Dispute, { write, running, failureOf, isLastUnclear, isDone }: DisputeWrites) {
  const { dispute_id: id, can_reply = false } = dispute;
  const name = `reply ${id}`;
  const form = useCustomerForm(name, { text: '' }, { outlivesApp: true });
  const { text } = form.values;
  const failure = failureOf(name);
  // Only until the customer begins the next reply.
  const isSent = isDone(name) && text === '';
  // The dispute takes no more replies, so the customer can't try again to find out whether this one arrived.
  const isLeftOpen = isLastUnclear && !can_reply;
  return {
    text,
    change: (typed: string) => form.change({ text: typed }),
    isShown: can_reply || text !== '' || isSent,
    isSent,
    isClosed: !can_reply,
    failure: failure && isLeftOpen ? 'It may have gone through.' : failure,
    isLeftOpen,
    isSending: running === name,
    send: () =>
      void write({
        name,
        sends: text,
        form,
        send: () => replyToDispute(id, text),
        // The dispute doesn't show what was replied.
        isDone: () => 'unknown',
      }),
  };
}
