import { AnswerAlert, Button, errorMessage, Stack } from '@marevo/ui';
import { arrivedAnyway, isOutcomeOpen, useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { getSavedAssetSearches, saveAssetSearch } from '../../api/calls/assets';
import type { AssetVertical } from '../../records/assets/AssetListing';
import type { Market } from './markets';
import type { MarketSearch } from './useMarketSearch';

/** Offers news of a search that finds nothing yet. */
export function SearchAlert({ search }: { search: MarketSearch }) {
  const { market, state, appliedText, page, isConfirmed, hasChanges, online } = search;
  const { running, run } = useOneAction();
  const [last, setLast] = useState<{ text: string; error?: unknown }>();
  const outcome = !hasChanges && last?.text === appliedText ? last : undefined;
  const isSaved = outcome !== undefined && !('error' in outcome);
  const canAsk = isConfirmed && !hasChanges && state.offset === 0 && page?.results.length === 0;

  const ask = () =>
    void run('ask', async () => {
      try {
        await saveOnce(market, appliedText);
        setLast({ text: appliedText });
      } catch (error) {
        setLast({ text: appliedText, error });
      }
    });

  if (!canAsk && !outcome) return null;
  return (
    <Stack gap={3}>
      {canAsk && (
        <Button
          icon="bell"
          testID="asset-save-search"
          loading={running !== undefined}
          disabled={!online || isSaved}
          onPress={ask}
        >
          Tell me when one is available
        </Button>
      )}
      {outcome && (
        <AnswerAlert tone={isSaved ? 'success' : 'alert'}>
          {isSaved ? market.words.alertSaved : errorMessage(outcome.error)}
        </AnswerAlert>
      )}
    </Stack>
  );
}

/** The call takes no request key: after a lost answer, a search that was not there before is this one. */
async function saveOnce({ vertical, words }: Market, text: string): Promise<void> {
  const before = await savedIds(vertical);
  const isThere = async () => (await savedIds(vertical)).some((id) => !before.includes(id));
  const filters = Object.fromEntries(new URLSearchParams(text));
  await saveAssetSearch({ name: words.alertName, filters }).catch((error) =>
    arrivedAnyway(error, isThere, isOutcomeOpen),
  );
}

async function savedIds(vertical: AssetVertical): Promise<string[]> {
  const { searches } = await getSavedAssetSearches(vertical);
  return (searches ?? []).map(({ search_id }) => search_id);
}
