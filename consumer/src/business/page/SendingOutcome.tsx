import { AnswerAlert, errorMessage } from '@marevo/ui';
import { isOutcomeOpen, type useKeptForm } from '@marevo/ui/writes';

interface SendingOutcomeProps {
  /** One that is sent under a key, so a second try of the same does no harm. */
  form: Pick<ReturnType<typeof useKeptForm>, 'failure' | 'isUnclear'>;
  /** Says that it may have arrived, and to send it again. */
  unclear: string;
  /** For a failure without words of its own. */
  failed: string;
}

/** What became of the last try. After a lost answer there is one thing to do, and only that is said. */
export const SendingOutcome = ({ form: { failure, isUnclear }, unclear, failed }: SendingOutcomeProps) => (
  <>
    {failure !== undefined && !isOutcomeOpen(failure) && (
      <AnswerAlert tone="alert">{errorMessage(failure, failed)}</AnswerAlert>
    )}
    {isUnclear && <AnswerAlert tone="warning">{unclear}</AnswerAlert>}
  </>
);
