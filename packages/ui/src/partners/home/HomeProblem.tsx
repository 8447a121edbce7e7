import { Button } from '../../controls/buttons/Button';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { IntoView } from '../../layout/IntoView';
import type { ApplicantHome } from './useApplicantHome';

/** What went wrong last. It comes into view if the user has asked for something. */
export function HomeProblem({ home: { problem, isBusy, isOver, check } }: { home: ApplicantHome }) {
  if (!problem) return null;
  const notice = <InlineAlert tone="alert">{problem.text}</InlineAlert>;
  return (
    <>
      {problem.isAsked ? <IntoView>{notice}</IntoView> : notice}
      {!isOver && (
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
