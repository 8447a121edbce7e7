import { AnswerAlert } from '../../layout/AnswerAlert';

interface SaveOutcomeProps {
  error?: string;
  isSaved: boolean;
}

/** What became of the last save. */
export const SaveOutcome = ({ error, isSaved }: SaveOutcomeProps) => (
  <>
    {error && <AnswerAlert tone="alert">{error}</AnswerAlert>}
    {isSaved && <AnswerAlert>Saved.</AnswerAlert>}
  </>
);
