import { Button } from '../../../controls/buttons/Button';
import { InlineAlert } from '../../../controls/cards/InlineAlert';
import type { Registration } from './useRegistration';

const CHANGED = 'Changed meanwhile. Check and save again.';

/**
 * Tells why the draft is not saved. Only after a change by somebody else does it offer to discard the applicant's own
 * words.
 */
export function UnsavedDraft({ registration }: { registration: Registration }) {
  const { form, reload } = registration;
  const { saveFailure, isChangedElsewhere, error, running } = form;
  const reason = isChangedElsewhere ? CHANGED : saveFailure;
  if (!reason) return null;
  return (
    <>
      {reason !== error && (
        <InlineAlert tone="alert">
          Changes could not be saved: {reason.replace(/\.$/, '')}. Continue or go back to retry.
        </InlineAlert>
      )}
      {isChangedElsewhere && (
        <Button
          variant="secondary"
          loading={running === 'reload'}
          disabled={running !== undefined}
          onPress={() => void reload()}
        >
          Discard unsaved changes and reload saved draft
        </Button>
      )}
    </>
  );
}
