/*
 * Draws the saved items, or the caller's `empty` part, from the query in `useSavedItems`, which
 * also does the removing. A failure to remove shows below the list, and the rows stay.
 */
import { AnswerAlert, QueryState, Stack, TapShield } from '@marevo/ui';
import type { ReactNode } from 'react';
import { SavedItemRow } from './SavedItemRow';
import { useSavedItems } from './useSavedItems';

interface SavedItemListProps {
  /** Stands there when nothing is saved. */
  empty: ReactNode;
}

/** What the customer keeps for later, and the way to take something out. */
export function SavedItemList({ empty }: SavedItemListProps) {
  // `removing` is the id of one item and marks the row that shows progress. `busy` disables the
  // button in every row meanwhile.
  const { query, remove, removing, busy, problem } = useSavedItems();
  return (
    <>
      <QueryState query={query} compact skeletonRows={3}>
        {({ saved_items }) =>
          saved_items.length === 0 ? (
            empty
          ) : (
            <Stack gap={2}>
              {saved_items.map((item) => (
                <SavedItemRow
                  key={item.saved_item_id}
                  item={item}
                  busy={removing === item.saved_item_id}
                  disabled={busy}
                  onRemove={() => remove(item.saved_item_id)}
                />
              ))}
            </Stack>
          )
        }
      </QueryState>
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      <TapShield key={query.data?.saved_items.length} />
    </>
  );
}
