import { AnswerAlert, Button, pickImage, Select, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { addAssetFile } from '../../../api/calls/businessAssets';
import type { BusinessAssetDetail } from '../../../records/business/assets';
import { BackTo } from '../../page/BackTo';
import { ASSET_FILE_KIND_LABELS, choicesOf } from '../assetWords';
import type { AssetWrites } from '../useAsset';

interface AddFileProps {
  detail: BusinessAssetDetail;
  writes: AssetWrites;
  onClose: () => void;
}

/** Adds a picture of a thing, or of one of its papers. */
export function AddFile({ detail, writes, onClose }: AddFileProps) {
  const { asset, businessId, files } = detail;
  const [kind, setKind] = useState('PHOTO');
  const [label, setLabel] = useState('Picture');
  const [problem, setProblem] = useState<string>();
  const failure = problem ?? writes.failureOf('FILE');
  const add = async () => {
    setProblem(undefined);
    const picked = await pickImage({ source: 'gallery' }).catch((error: Error) => {
      setProblem(error.message || 'Could not complete this action.');
    });
    if (!picked) return;
    const known = new Set(files.map(({ id }) => id));
    await writes.write({
      name: 'FILE',
      send: () =>
        addAssetFile(businessId, asset.id, {
          version: asset.version,
          kind,
          label,
          format: 'IMAGE',
          data: picked.base64,
        }),
      isDone: (now) => now.files.some((file) => !known.has(file.id) && file.kind === kind && file.label === label),
      isAsSeen: (now) => now.asset.version === asset.version,
      onDone: onClose,
    });
  };
  return (
    <Stack gap={3}>
      <BackTo label="Back" onBack={onClose} />
      <Select
        label="What is it?"
        options={choicesOf(ASSET_FILE_KIND_LABELS)}
        value={kind}
        onValueChange={setKind}
        disabled={writes.busy}
      />
      <TextInput label="Document name" value={label} onChangeText={setLabel} editable={!writes.busy} />
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      <Button loading={writes.running === 'FILE'} disabled={writes.busy} onPress={() => void add()}>
        Choose picture
      </Button>
      <ThemedText variant="bodySmall" tone="muted">
        Only authorized staff can request a temporary private link. Documents are not proof of verified legal ownership.
      </ThemedText>
    </Stack>
  );
}
