import { AnswerAlert, errorMessage } from '@marevo/ui';
import type { OrderView } from '../detail/orderView';
import { ProblemReport } from './ProblemReport';
import type { OrderActions } from './useOrderActions';

interface OrderProblemsProps {
  view: OrderView;
  actions: OrderActions;
}

/** The report of a problem with the whole order. */
export const OrderProblems = ({ view, actions: { report, chat } }: OrderProblemsProps) => (
  <>
    <ProblemReport view={view} report={report} />
    {chat.error !== undefined && (
      <AnswerAlert tone="alert">{errorMessage(chat.error, 'Could not open the chat with the merchant.')}</AnswerAlert>
    )}
  </>
);
