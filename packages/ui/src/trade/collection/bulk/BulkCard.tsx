import { Card } from '../../../controls/cards/Card';
import { InlineAlert } from '../../../controls/cards/InlineAlert';
import { IntoView } from '../../../layout/IntoView';
import { Stack } from '../../../layout/Stack';
import type { SellerList } from '../useSellerCollection';
import { BulkResult } from './BulkResult';
import { ChooseChange } from './ChooseChange';
import { PreviewedChange } from './PreviewedChange';

/** From the chosen items over a change and its preview to what became of each. */
export function BulkCard({ list }: { list: SellerList }) {
  const { bulk, state, isBulkOn } = list;
  const { preview, result } = bulk;
  const error = bulk.error ?? state.refusal;
  if (!preview && !result && !(isBulkOn && bulk.chosenCount > 0)) return null;
  return (
    <Card testID="collection-bulk">
      <Stack gap={3}>
        {preview ? <PreviewedChange preview={preview} list={list} /> : isBulkOn && <ChooseChange list={list} />}
        {result && (
          <IntoView>
            <BulkResult result={result} list={list} />
          </IntoView>
        )}
        {error && (
          <IntoView key={error}>
            <InlineAlert tone="alert">{error}</InlineAlert>
          </IntoView>
        )}
      </Stack>
    </Card>
  );
}
