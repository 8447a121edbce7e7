/*
 * Fetches a document through `load`, checks it and hands it to the device to be saved. One session
 * guard, taken before the fetch, covers the whole way, so a document fetched in one session is not
 * saved or reported in another. `outcome` drives the message below the button and is cleared at
 * each new try.
 */
import { saveFile } from '@marevo/device';
import { AnswerAlert, Button, isOnline, Stack, useNetworkStatus } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { captureSessionGuard } from '../../api/clientSession';
import { isReceiptDocument, type ReceiptDocument } from '../../records/payments/receiptDocument';

interface PaymentPdfButtonProps {
  load: () => Promise<ReceiptDocument>;
  label?: string;
}

/** Saves a document of the server as a PDF file, in a folder that the user chooses. */
export function PaymentPdfButton({ load, label = 'Download PDF receipt' }: PaymentPdfButtonProps) {
  const { online } = useNetworkStatus();
  const { busy, run } = useOneAction();
  // Undefined shows no message: before the first try, during one, and after a save that ended in
  // some way other than 'saved'.
  const [outcome, setOutcome] = useState<'saved' | 'failed'>();

  const save = async () => {
    if (!isOnline()) return;
    setOutcome(undefined);
    const isSameSession = captureSessionGuard();
    try {
      const document = await load();
      if (!isSameSession()) return;
      // Caught just below, so the user reads the general failure text and not this one.
      if (!isReceiptDocument(document)) throw new Error('The server sent no PDF file.');
      const { filename: name, base64 } = document;
      // The guard goes along as `isStillWanted`, because the session can also change while the
      // file is being saved.
      const end = await saveFile({ name, base64, mimeType: 'application/pdf', isStillWanted: isSameSession });
      if (end === 'saved' && isSameSession()) setOutcome('saved');
    } catch {
      if (isSameSession()) setOutcome('failed');
    }
  };

  return (
    <Stack gap={2}>
      <Button
        block
        variant="secondary"
        size="lg"
        icon="document"
        loading={busy}
        disabled={!online}
        onPress={() => void run('save', save)}
      >
        {busy ? 'Getting document…' : label}
      </Button>
      {outcome === 'failed' && <AnswerAlert tone="warning">Could not save the PDF. Try again.</AnswerAlert>}
      {outcome === 'saved' && <AnswerAlert>PDF saved to your selected folder.</AnswerAlert>}
    </Stack>
  );
}
