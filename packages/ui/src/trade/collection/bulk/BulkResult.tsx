import { Button } from '../../../controls/buttons/Button';
import { InlineAlert } from '../../../controls/cards/InlineAlert';
import { ThemedText } from '../../../controls/text/ThemedText';
import { Row } from '../../../layout/Row';
import { Stack } from '../../../layout/Stack';
import type { SellerList } from '../useSellerCollection';
import type { BulkApplyResult } from './bulkChange';
import { outcomeText, resultSummary, worthAnotherTry } from './bulkTexts';

const MOST_SHOWN = 100;

/** What became of a change, and of each item that it didn't reach. */
export function BulkResult({ result, list: { bulk } }: { result: BulkApplyResult; list: SellerList }) {
  const again = worthAnotherTry(result);
  const missed = result.results.filter(({ outcome }) => outcome !== 'SUCCESS');
  return (
    <Stack gap={3} testID="collection-results">
      <InlineAlert tone={result.complete ? 'success' : 'warning'}>{resultSummary(result)}</InlineAlert>
      {missed.slice(0, MOST_SHOWN).map((one) => (
        <ThemedText key={one.id} variant="bodySmall">
          {outcomeText(one)}
        </ThemedText>
      ))}
      <Row wrap gap={2}>
        {again.length > 0 && (
          <Button
            size="sm"
            disabled={bulk.isBusy || !bulk.isOn || bulk.isStopped}
            onPress={() => bulk.previewAgain(again)}
            testID="collection-retry"
          >
            {`Preview again for ${again.length}`}
          </Button>
        )}
        <Button size="sm" variant="secondary" disabled={bulk.isBusy} onPress={bulk.closeResult}>
          Done
        </Button>
      </Row>
    </Stack>
  );
}
