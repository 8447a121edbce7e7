/*
 * Shows saved searches as cards and removes one in two presses: the first only puts the question
 * on the card, the second sends the removal. The state holds a single id, so asking about another
 * search takes the question away from the first. The write gets the list's own query to judge by,
 * and a finished removal also edits the cached list. That edit reaches the screen only because its
 * key equals the one useActivity reads the searches with.
 */
import { AnswerAlert, Button, Card, EmptyState, Section, Stack, ThemedText } from '@marevo/ui';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { removeSavedAssetSearch } from '../../api/calls/assets';
import type { AssetSavedSearch, AssetVertical } from '../../records/assets/AssetListing';
import { ClosingButton } from '../../shared/ClosingButton';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { ugandaDate } from '../visits/ugandaTime';
import type { Activity } from './useActivity';

interface SavedSearchesProps {
  vertical: AssetVertical;
  searches: Activity['searches'];
}

/** The searches of which the customer hears news, and a way to end one. */
export function SavedSearches({ vertical, searches }: SavedSearchesProps) {
  const queries = useQueryClient();
  const work = useCustomerWrites({
    record: `asset-searches ${vertical}`,
    query: searches,
    failureText: 'Removal not confirmed. Refresh and try again.',
  });
  const [asked, ask] = useState<string>();
  const all = searches.data?.searches ?? [];
  const failure = work.failureOf();
  // Asking and confirming both need a current list and no write under way. Keeping the search
  // changes nothing on the server, so its button waits only for a running write.
  const canAct = searches.isCurrent && !work.busy;

  const removeSearch = (id: string) =>
    void work.write({
      name: id,
      sends: 'REMOVE',
      send: () => removeSavedAssetSearch(id),
      // The removal is judged by the list, not by the answer to the request: it is done once no
      // search has this id. A list without `searches` counts as done too, since there is nothing
      // left to find.
      isDone: (now) => !now.searches?.some(({ search_id }) => search_id === id),
      // Compares with the state at the moment of closing, so a question that has meanwhile moved
      // to another search stays open.
      close: () => ask((now) => (now === id ? undefined : now)),
      onDone: () => {
        // Takes the search out of the list at once, even if the list can't be read now.
        queries.setQueryData<{ searches?: AssetSavedSearch[] }>(['asset-searches', vertical], (now) => ({
          searches: now?.searches?.filter(({ search_id }) => search_id !== id),
        }));
      },
    });

  return (
    <Section title="Saved searches and alerts">
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      {all.map(({ search_id: id, name, alerts, last_matched_at }) => (
        <Card key={id}>
          <Stack gap={3} evenButtons>
            <Stack gap={1}>
              <ThemedText variant="subheading">{name}</ThemedText>
              <ThemedText tone="muted">
                {(alerts ? 'Alerts on' : 'Alerts off') +
                  (last_matched_at ? ` · last match ${ugandaDate(last_matched_at)}` : '')}
              </ThemedText>
            </Stack>
            {asked === id ? (
              <>
                <ThemedText accessibilityLiveRegion="polite">Stop this saved search and its alerts?</ThemedText>
                <Button
                  variant="danger"
                  disabled={!canAct}
                  loading={work.running === id}
                  about={name}
                  onPress={() => removeSearch(id)}
                >
                  Remove saved search
                </Button>
                <ClosingButton disabled={work.busy} about={name} onPress={() => ask(undefined)}>
                  Keep search
                </ClosingButton>
              </>
            ) : (
              <Button variant="secondary" disabled={!canAct} about={name} onPress={() => ask(id)}>
                Remove search
              </Button>
            )}
          </Stack>
        </Card>
      ))}
      {searches.isCurrent && all.length === 0 && <EmptyState compact icon="search" title="No saved searches" />}
    </Section>
  );
}
