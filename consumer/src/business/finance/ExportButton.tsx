import { AnswerAlert, Button, errorMessage, Stack } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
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
  const { busy, run } = useOneAction();
  const [problem, setProblem] = useState<string>();

  const exportRecords = async () => {
    const isSameSession = captureSessionGuard();
    const fail = (text: string) => isSameSession() && setProblem(text);
    setProblem(undefined);
    let records: Records;
    try {
      records = await load();
    } catch (error) {
      fail(errorMessage(error, 'Could not get records.'));
      return;
    }
    if (!isSameSession()) return;
    await save(records).catch(() => fail(failureText));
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
