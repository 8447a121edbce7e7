import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { SaveOutcome } from '../fields/SaveOutcome';
import type { ApplicationForm } from '../save/useApplicationForm';

interface FormOutcomeProps {
  form: ApplicationForm;
  /** Counts what the server still misses. */
  showsMissing?: boolean;
}

/** What is still missing, and what became of the last action. */
export function FormOutcome({ form, showsMissing = true }: FormOutcomeProps) {
  const { application, isChangedElsewhere, error, saveFailure } = form;
  const { missingFields, version } = application;
  return (
    <>
      {showsMissing && missingFields.length > 0 && version > 1 && (
        <ThemedText tone="muted" testID="application-missing">
          Still needed: {missingFields.length} item(s).
        </ThemedText>
      )}
      <SaveOutcome error={error} isSaved={form.isSaved} />
      {/* It tries again by itself, but for what somebody else has changed. Nobody has tapped for that, and they may type. */}
      {!error && isChangedElsewhere && saveFailure && <InlineAlert tone="alert">{saveFailure}</InlineAlert>}
    </>
  );
}
