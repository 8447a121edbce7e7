import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { IntoView } from '../../layout/IntoView';
import type { ApplicationForm } from '../save/useApplicationForm';

interface FormOutcomeProps {
  form: ApplicationForm;
  /** Counts what the server still misses. */
  showsMissing?: boolean;
}

/** What is still missing, and what became of the last action. */
export function FormOutcome({ form, showsMissing = true }: FormOutcomeProps) {
  const { missingFields, version } = form.application;
  return (
    <>
      {showsMissing && missingFields.length > 0 && version > 1 && (
        <ThemedText tone="muted" testID="application-missing">
          Still needed: {missingFields.length} item(s).
        </ThemedText>
      )}
      {form.error && (
        <IntoView key={form.error}>
          <InlineAlert tone="alert">{form.error}</InlineAlert>
        </IntoView>
      )}
      {form.isSaved && <InlineAlert>Saved.</InlineAlert>}
    </>
  );
}
