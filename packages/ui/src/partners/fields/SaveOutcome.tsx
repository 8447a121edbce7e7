import { InlineAlert } from '../../controls/cards/InlineAlert';
import { IntoView } from '../../layout/IntoView';

interface SaveOutcomeProps {
  error?: string;
  isSaved: boolean;
}

/** What became of the last save. */
export const SaveOutcome = ({ error, isSaved }: SaveOutcomeProps) => (
  <>
    {error && (
      <IntoView key={error}>
        <InlineAlert tone="alert">{error}</InlineAlert>
      </IntoView>
    )}
    {isSaved && <InlineAlert>Saved.</InlineAlert>}
  </>
);
