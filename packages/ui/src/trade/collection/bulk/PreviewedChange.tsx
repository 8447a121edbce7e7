import { memo, useDeferredValue } from 'react';
import { Button } from '../../../controls/buttons/Button';
import { Badge } from '../../../controls/cards/Badge';
import { ThemedText } from '../../../controls/text/ThemedText';
import { codeWords } from '../../../format/codeText';
import { IntoView } from '../../../layout/IntoView';
import { Stack } from '../../../layout/Stack';
import type { SellerList } from '../useSellerCollection';
import type { BulkPreview, BulkPreviewItem } from './bulkChange';
import { changeText, commissionText, previewSummary } from './bulkTexts';

interface PreviewedChangeProps {
  preview: BulkPreview;
  list: SellerList;
  onBack: () => void;
}

const MOST_SHOWN = 200;
/** How many items fill the screen: these are drawn before the others. */
const FIRST_SHOWN = 12;

/** What the change would do to each item, and the tap that makes it. */
export function PreviewedChange({ preview, list, onBack }: PreviewedChangeProps) {
  const { actions, bulk } = list;
  const { action, summary } = preview;
  const apply = `Apply to ${summary.eligible}`;
  return (
    <>
      <IntoView>
        <ThemedText variant="subheading">
          {`Review: ${actions.find((one) => one.action === action)?.label ?? codeWords(action)}`}
        </ThemedText>
      </IntoView>
      <ThemedText>{previewSummary(preview)}</ThemedText>
      <PreviewItems preview={preview} />
      {bulk.isUnclear && (
        <ThemedText variant="bodySmall">
          {`This change may have been made already. Press "${apply}" again to find out: nothing changes twice.`}
        </ThemedText>
      )}
      <Button
        block
        loading={bulk.running === 'apply'}
        disabled={bulk.isBusy || !bulk.mayApply}
        onPress={bulk.apply}
        testID="collection-apply"
      >
        {apply}
      </Button>
      <Button block variant="secondary" disabled={bulk.isBusy || !bulk.mayGoBack} onPress={onBack}>
        Back
      </Button>
    </>
  );
}

/** Memoised, since there may be many items: they are drawn once for each preview. */
const PreviewItems = memo(function PreviewItems({ preview: { action, items } }: { preview: BulkPreview }) {
  const hidden = items.length - MOST_SHOWN;
  const shown = useDeferredValue(MOST_SHOWN, FIRST_SHOWN);
  return (
    <Stack gap={3} testID="collection-preview-items">
      {items.slice(0, shown).map((item) => (
        <PreviewRow key={item.id} item={item} action={action} />
      ))}
      {hidden > 0 && <ThemedText tone="muted">{`…and ${hidden} more.`}</ThemedText>}
    </Stack>
  );
});

function PreviewRow({ item, action }: { item: BulkPreviewItem; action: string }) {
  const { id, name, eligible, commission, reason, warnings } = item;
  const change = changeText(action, item);
  return (
    <Stack gap={1}>
      <Badge tone={eligible ? 'success' : 'neutral'}>{eligible ? 'Will change' : 'No change'}</Badge>
      <ThemedText variant="label">{name || id}</ThemedText>
      {change && <ThemedText>{change}</ThemedText>}
      {commission && (
        <ThemedText variant="bodySmall" tone="muted">
          {commissionText(commission)}
        </ThemedText>
      )}
      {reason && <ThemedText variant="bodySmall">{reason}</ThemedText>}
      {warnings.map((warning) => (
        <ThemedText key={warning} variant="bodySmall">{`Note: ${warning}`}</ThemedText>
      ))}
    </Stack>
  );
}
