import { AnswerAlert } from '@marevo/ui';
import type { ItemSending } from './ReturnWork';

interface SendingProblemProps {
  sending: ItemSending;
  /** Follows the reason while it is unclear whether the return was requested. */
  advice: string;
  checkLabel: string;
}

/** Why a request did not go through, or the way to find out whether it did. */
export function SendingProblem({ sending, advice, checkLabel }: SendingProblemProps) {
  const { failure, looking, lookAgain } = sending;
  if (!failure) return null;
  return (
    <AnswerAlert
      tone="alert"
      action={failure.isUnclear ? { label: checkLabel, loading: looking, onPress: lookAgain } : undefined}
    >
      {failure.isUnclear ? `${failure.text} ${advice}` : failure.text}
    </AnswerAlert>
  );
}
