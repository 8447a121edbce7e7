/*
 * Saves the applied search as an alert after it is confirmed to find nothing. `appliedText` both
 * names the write and supplies its filters, which ties a failure or success to one search. Sending
 * first notes the ids already saved, so that a lost answer can be settled by looking for a new
 * one.
 */
import { AnswerAlert, Button, Stack } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { getSavedAssetSearches, saveAssetSearch } from '../../api/calls/assets';
import { isAssistedCommerce } from '../../api/clientSession';
import type { AssetSavedSearch } from '../../records/assets/AssetListing';
import { lookFirst } from '../../shared/beforeSending';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import type { MarketSearch } from './useMarketSearch';

/** Offers to tell the customer once a search that finds nothing has a result. */
export function SearchAlert({ search }: { search: MarketSearch }) {
  const { market, state, appliedText, page, isConfirmed, hasChanges, online } = search;
  const { vertical, words } = market;
  // Doesn't read by itself; it is handed to the write below, whose `isDone` judges the list.
  const saved = useQuery({
    queryKey: ['asset-searches', vertical],
    queryFn: () => getSavedAssetSearches(vertical),
    enabled: false,
  });
  const { write, busy, failureOf, isDone } = useCustomerWrites({ record: `asset-searches ${vertical}`, query: saved });
  // Another search has another name, so it can be saved although this one already is.
  const name = `save ${appliedText}`;
  const failure = hasChanges ? undefined : failureOf(name);
  const isSaved = !hasChanges && isDone(name);
  // An empty later page doesn't mean that the search finds nothing, hence the offset of 0.
  const canAsk = isConfirmed && !hasChanges && state.offset === 0 && page?.results.length === 0;

  const ask = () => {
    // Set within `send`, before the request; `isDone` must not be asked earlier. If reading the
    // list fails, nothing is saved.
    let before: string[];
    const filters = Object.fromEntries(new URLSearchParams(appliedText));
    void write({
      name,
      sends: filters,
      send: async () => {
        before = idsOf(await lookFirst(() => getSavedAssetSearches(vertical)));
        return saveAssetSearch({ name: words.alertName, filters });
      },
      // The list doesn't show the filters of a search: one that was not there before must be this one.
      isDone: (now) => idsOf(now).some((id) => !before.includes(id)),
      isFinal: true,
    });
  };

  if (!canAsk && !failure && !isSaved) return null;
  return (
    <Stack gap={3}>
      {canAsk && (
        <Button icon="bell" testID="asset-save-search" loading={busy} disabled={!online || isSaved} onPress={ask}>
          Tell me when one is available
        </Button>
      )}
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      {isSaved && (
        <AnswerAlert tone="success">{isAssistedCommerce() ? SAVED_FOR_CUSTOMER : words.alertSaved}</AnswerAlert>
      )}
    </Stack>
  );
}

const SAVED_FOR_CUSTOMER = "Saved. Marevo tells the customer, in the customer's own app, when one is for sale.";

/**
 * A missing or null list counts as empty.
 */
const idsOf = ({ searches }: { searches?: AssetSavedSearch[] | null }) =>
  (searches ?? []).map(({ search_id }) => search_id);
