import { QueryState, Stack } from '@marevo/ui';
import type { ReactNode } from 'react';
import { SavedItemRow } from './SavedItemRow';
import type { useSavedItems } from './useSavedItems';

interface SavedItemListProps {
  saved: ReturnType<typeof useSavedItems>;
  /** Stands there when nothing is saved. */
  empty: ReactNode;
}

export const SavedItemList = ({ saved, empty }: SavedItemListProps) => (
  <QueryState query={saved.query} compact skeletonRows={3}>
    {({ saved_items }) =>
      saved_items.length === 0 ? (
        empty
      ) : (
        <Stack gap={2}>
          {saved_items.map((item) => (
            <SavedItemRow
              key={item.saved_item_id}
              item={item}
              busy={saved.removing === item.saved_item_id}
              disabled={saved.busy}
              onRemove={() => saved.remove(item.saved_item_id)}
            />
          ))}
        </Stack>
      )
    }
  </QueryState>
);
