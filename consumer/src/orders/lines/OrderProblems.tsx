import { AnswerAlert, errorMessage, ORDER_EXCEPTION_STATES } from '@marevo/ui';
import type { OrderView } from '../detail/orderView';
import { ProblemReport } from './ProblemReport';
import { RefundsCard } from './RefundsCard';
import type { OrderActions } from './useOrderActions';

interface OrderProblemsProps {
  view: OrderView;
  actions: OrderActions;
}

/** Refunds, and the report of a problem with the whole order. */
export const OrderProblems = ({ view, actions: { cancellations, report, chat } }: OrderProblemsProps) => (
  <>
    <RefundsCard
      refunds={cancellations.refunds}
      lines={view.record.lines}
      isDecided={view.state === 'RESOLVED_REFUND'}
      isDue={view.mayBeRefunded && view.isClosed && ORDER_EXCEPTION_STATES.has(view.state)}
    />
    <ProblemReport view={view} report={report} />
    {chat.error !== undefined && (
      <AnswerAlert tone="alert">{errorMessage(chat.error, 'Could not open the chat with the merchant.')}</AnswerAlert>
    )}
  </>
);
