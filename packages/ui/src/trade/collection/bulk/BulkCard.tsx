import { useState } from 'react';
import { Card } from '../../../controls/cards/Card';
import { AnswerAlert } from '../../../layout/AnswerAlert';
import { IntoView } from '../../../layout/IntoView';
import { Stack } from '../../../layout/Stack';
import type { SellerList } from '../useSellerCollection';
import { BulkResult } from './BulkResult';
import { ChooseChange } from './ChooseChange';
import { PreviewedChange } from './PreviewedChange';

/** Leads the seller from the chosen items to a change, its preview and its result. */
export function BulkCard({ list }: { list: SellerList }) {
  const { bulk } = list;
  const { preview, result } = bulk;
  const error = bulk.error ?? list.state.refusal;
  if (!preview && !result && !bulk.isReady) return null;
  return (
    <Card testID="collection-bulk">
      <Stack gap={3}>
        <NextStep list={list} />
        {result && (
          <IntoView>
            <BulkResult result={result} list={list} />
          </IntoView>
        )}
        {error && <AnswerAlert tone="alert">{error}</AnswerAlert>}
      </Stack>
    </Card>
  );
}

function NextStep({ list }: { list: SellerList }) {
  const { preview, isOn, goBack } = list.bulk;
  const [returns, setReturns] = useState(0);
  const back = () => {
    setReturns(returns + 1);
    goBack();
  };
  if (preview) return <PreviewedChange preview={preview} list={list} onBack={back} />;
  if (!isOn) return null;
  // "Back" stands at the end of a long preview, so the form that takes its place is brought into view.
  return returns > 0 ? (
    <IntoView>
      <ChooseChange list={list} />
    </IntoView>
  ) : (
    <ChooseChange list={list} />
  );
}
