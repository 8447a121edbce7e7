import { Button } from '../../controls/buttons/Button';
import type { ApplicationForm } from '../save/useApplicationForm';

interface UnsentPaperProps {
  form: ApplicationForm;
  kind: string;
  label: string;
  /** The action that sends a photo of this paper. */
  action: string;
}

/** Sends the photo that has not arrived, so that nobody has to take it again. */
export function UnsentPaper({ form, kind, label, action }: UnsentPaperProps) {
  const { unsentPapers, running, run, calls } = form;
  const photo = unsentPapers[kind];
  if (photo === undefined || running === action) return null;
  return (
    <Button
      variant="secondary"
      about={label}
      disabled={running !== undefined}
      onPress={() => void run(action, () => calls.uploadDocument({ kind, dataBase64: photo }))}
    >
      Send this photo again
    </Button>
  );
}
