import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { SaveOutcome } from '../fields/SaveOutcome';
import type { ApplicationForm } from '../save/useApplicationForm';

interface FormOutcomeProps {
  form: ApplicationForm;
  /** Tells how many things the server still needs. */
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
      {/* The form retries a failed save by itself, except after somebody else's change. Nobody has tapped, so the
          page stays where the applicant may be typing. */}
      {!error && isChangedElsewhere && saveFailure && <InlineAlert tone="alert">{saveFailure}</InlineAlert>}
    </>
  );
}
