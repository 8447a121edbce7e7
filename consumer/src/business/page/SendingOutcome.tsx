import { AnswerAlert } from '@marevo/ui';
import type { useSendOnce } from '../../shared/useSendOnce';

interface SendingOutcomeProps {
  sending: Pick<ReturnType<typeof useSendOnce>, 'failure' | 'isUnclear'>;
  /** Says that it may have arrived, and asks the user to send it again. */
  unclear: string;
}

/** What became of the last try. After a lost answer there is one thing to do, and only that is said. */
export const SendingOutcome = ({ sending: { failure, isUnclear }, unclear }: SendingOutcomeProps) => (
  <>
    {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
    {isUnclear && <AnswerAlert tone="warning">{unclear}</AnswerAlert>}
  </>
);
