import { AnswerAlert, Button, errorMessage, Stack } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { captureSessionGuard } from '../../api/clientSession';

interface ExportButtonProps<Records> {
  label: string;
  disabled?: boolean;
  /** Gets what goes into the file. */
  load: () => Promise<Records> | Records;
  /** Hands the file to the phone's other apps. */
  save: (records: Records) => Promise<void>;
  /** Said when no app could take the file. */
  failureText: string;
}

/** Hands records to another app as a file, and tells beside itself when that fails. */
export function ExportButton<Records>({ label, disabled, load, save, failureText }: ExportButtonProps<Records>) {
  const { busy, problem, run } = useOneAction((failure) => errorMessage(failure, 'Could not get records.'));

  const exportRecords = async () => {
    const isSameSession = captureSessionGuard();
    const records = await load();
    if (!isSameSession()) return;
    await save(records).catch(() => {
      throw new Error(failureText);
    });
  };

  return (
    <Stack gap={2}>
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      <Button
        block
        variant="secondary"
        loading={busy}
        disabled={disabled}
        onPress={() => void run('export', exportRecords)}
      >
        {label}
      </Button>
    </Stack>
  );
}
