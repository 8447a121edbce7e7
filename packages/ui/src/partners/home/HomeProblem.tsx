import { Button } from '../../controls/buttons/Button';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { AnswerAlert } from '../../layout/AnswerAlert';
import type { ApplicantHome } from './useApplicantHome';

interface HomeProblemProps {
  home: ApplicantHome;
  /** Offers to ask for the applications again. */
  mayRetry: boolean;
}

/** What went wrong last. It comes into view if the user has asked for something. */
export function HomeProblem({ home: { problem, isBusy, isOver, check }, mayRetry }: HomeProblemProps) {
  if (!problem) return null;
  const Alert = problem.isAsked ? AnswerAlert : InlineAlert;
  return (
    <>
      <Alert tone="alert">{problem.text}</Alert>
      {mayRetry && !isOver && (
        <Button
          block
          size="lg"
          variant="secondary"
          icon="refresh"
          disabled={isBusy}
          onPress={() => void check()}
          testID="applicant-retry"
        >
          Try again
        </Button>
      )}
    </>
  );
}
