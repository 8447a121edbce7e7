import { AnswerAlert, Button, InlineAlert, Stack } from '@marevo/ui';
import { changeAsset } from '../../../api/calls/businessAssets';
import type { BusinessAssetBook, BusinessAssetDetail } from '../../../records/business/assets';
import { BackTo } from '../../page/BackTo';
import { useBusinessRecordForm } from '../../page/useBusinessRecordForm';
import { type AssetForm, assetForm } from '../AssetForm';
import type { AssetWrites } from '../useAsset';
import { ASSET_CHANGES, type AssetAction } from './assetChanges';
import { CHANGE_FORMS } from './ChangeFields';
import { showsChange } from './showsChange';

interface ChangeAssetProps {
  action: AssetAction;
  detail: BusinessAssetDetail;
  book: BusinessAssetBook | undefined;
  writes: AssetWrites;
  onClose: () => void;
}

/** One kind of change of a thing. What was typed stays when somebody else has changed the thing meanwhile. */
export function ChangeAsset({ action, detail, book, writes, onClose }: ChangeAssetProps) {
  const { asset, businessId } = detail;
  const form = useBusinessRecordForm<AssetForm>({
    name: `asset ${asset.id} ${action}`,
    values: assetForm(asset),
    version: asset.version,
    // What happened to a thing stays true, whatever others change meanwhile: what was typed about it is kept.
    keepsUnsent: action === 'ACTIVITY',
  });
  const { values, change, notice } = form;
  const { save, Fields } = CHANGE_FORMS[action];
  const failure = writes.failureOf(action);
  const sent = ASSET_CHANGES[action](values);
  const submit = () =>
    void writes.write({
      name: action,
      sends: sent,
      form,
      send: ({ now }) => changeAsset(businessId, asset.id, { action, version: (now ?? detail).asset.version, ...sent }),
      isDone: (now) => showsChange(now, action, sent, detail),
      isAsSeen: (now) => now.asset.version === asset.version,
      // What happened to a thing is added, and can't be changed afterwards.
      isFinal: action === 'ACTIVITY',
      close: () => {
        form.clear();
        onClose();
      },
    });
  const leave = () => {
    if (!writes.busy) form.clear();
    onClose();
  };
  return (
    <Stack gap={3}>
      <BackTo label="Back" onBack={leave} />
      <Fields
        asset={asset}
        form={values}
        book={book}
        // Keeps the day that stood there when the user began to type, even if midnight passes.
        onChange={(typed) => change({ on: values.on, ...typed })}
        disabled={writes.busy}
      />
      {notice && !failure && <InlineAlert tone="warning">{notice}</InlineAlert>}
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      <Button
        loading={writes.running === action}
        disabled={writes.busy || Object.values(sent).includes(undefined)}
        onPress={submit}
      >
        {save}
      </Button>
    </Stack>
  );
}
