/*
 * Lets a member choose a picture and sends it at once, with the kind and name entered in the form.
 * The picture is put into the form before it is sent, so after a failure it can be sent again
 * without choosing it anew. Choosing and sending each have their own busy state, and the inputs
 * are locked while either one runs.
 */
import { AnswerAlert, Button, Select, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { addAssetFile } from '../../../api/calls/businessAssets';
import type { BusinessAssetDetail } from '../../../records/business/assets';
import { pickImage } from '../../../shared/pickers';
import { BackTo } from '../../page/BackTo';
import { useBusinessForm } from '../../page/useBusinessForm';
import { ASSET_FILE_KIND_LABELS, choicesOf } from '../assetWords';
import type { AssetWrites } from '../useAsset';

interface AddFileProps {
  detail: BusinessAssetDetail;
  writes: AssetWrites;
  onClose: () => void;
}

/** `data`: the picture that has not arrived yet. */
const NEW_FILE = { kind: 'PHOTO', label: 'Picture', data: '' };

/** Adds a picture of a thing, or of one of its papers. */
export function AddFile({ detail, writes, onClose }: AddFileProps) {
  const { asset, businessId, files } = detail;
  const form = useBusinessForm(`file of ${asset.id}`, NEW_FILE);
  const { values, change } = form;
  const picking = useOneAction();
  const [problem, setProblem] = useState<string>();
  // A problem with choosing hides the outcome of an earlier write, so `choose` clears it before it
  // starts.
  const failure = problem ?? writes.failureOf('FILE');
  const busy = writes.busy || picking.busy;

  const send = (file: typeof NEW_FILE, isDecided?: boolean) => {
    // The ids from before sending tell the new file from an older one with the same kind and name.
    // The name is compared trimmed: " Roof " typed here matches "Roof" in the record.
    const known = new Set(files.map(({ id }) => id));
    return writes.write({
      name: 'FILE',
      sends: file,
      form,
      isDecided,
      send: () => addAssetFile(businessId, asset.id, { version: asset.version, ...file, format: 'IMAGE' }),
      isDone: (now) =>
        now.files.some(({ id, kind, label }) => !known.has(id) && kind === file.kind && label === file.label.trim()),
      isFinal: true,
      isAsSeen: (now) => now.asset.version === asset.version,
      changedText: 'This item has changed meanwhile. Send the photo again.',
      close: onClose,
    });
  };
  const choose = async () => {
    setProblem(undefined);
    try {
      const picked = await pickImage({ source: 'gallery' });
      // Without a picked image nothing changes, and an earlier unsent picture stays in the form.
      if (!picked) return;
      change({ data: picked.base64 });
      // `values` still holds the form as it was at the last render, so the new picture is passed
      // along explicitly.
      await send({ ...values, data: picked.base64 });
    } catch (error) {
      setProblem((error instanceof Error && error.message) || 'Could not complete this action.');
    }
  };
  const leave = () => {
    // While something is still running its outcome is kept, but the form closes either way.
    if (!busy) writes.forgetOutcome();
    onClose();
  };
  return (
    <Stack gap={3} evenButtons>
      <BackTo label="Back" onBack={leave} />
      <Select
        label="What is it?"
        options={choicesOf(ASSET_FILE_KIND_LABELS)}
        value={values.kind}
        onValueChange={(kind) => change({ kind })}
        disabled={busy}
      />
      <TextInput
        label="Document name"
        value={values.label}
        onChangeText={(label) => change({ label })}
        editable={!busy}
      />
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      {values.data !== '' && !busy && <Button onPress={() => void send(values, true)}>Send this photo again</Button>}
      <Button
        variant={values.data !== '' && !busy ? 'secondary' : 'primary'}
        loading={writes.running === 'FILE'}
        disabled={busy}
        onPress={() => void picking.run('pick', choose)}
      >
        Choose picture
      </Button>
      <ThemedText variant="bodySmall" tone="muted">
        Only authorized staff can request a temporary private link. Documents are not proof of verified legal ownership.
      </ThemedText>
    </Stack>
  );
}
