import { AnswerAlert, Button, InlineAlert, Stack } from '@marevo/ui';
import { useRecordForm } from '@marevo/ui/writes';
import { changeAsset } from '../../../api/calls/businessAssets';
import type { BusinessAssetBook, BusinessAssetDetail } from '../../../records/business/assets';
import { BackTo } from '../../page/BackTo';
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
  const { values, change, notice, decide } = useRecordForm<AssetForm>(assetForm(asset), asset.version);
  const { save, Fields } = CHANGE_FORMS[action];
  const failure = writes.failureOf(action);
  const sent = ASSET_CHANGES[action](values);
  const submit = () => {
    decide();
    void writes.write({
      name: action,
      send: () => changeAsset(businessId, asset.id, { action, version: asset.version, ...sent }),
      isDone: (now) => showsChange(now, action, sent, detail),
      isAsSeen: (now) => now.asset.version === asset.version,
      onDone: onClose,
    });
  };
  return (
    <Stack gap={3}>
      <BackTo label="Back" onBack={onClose} />
      <Fields asset={asset} form={values} book={book} onChange={change} disabled={writes.busy} />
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
