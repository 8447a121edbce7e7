import { useQuery } from '@tanstack/react-query';
import { deleteSavedItem } from '../../../api/calls/savedItems';
import { savedItemsQuery } from '../../../shared/savedItemsQuery';
import { useWriteThenRead } from '../../../shared/useWriteThenRead';

/** What the customer keeps for later, and the way to take something out. */
export function useSavedItems() {
  const query = useQuery(savedItemsQuery);
  const { running, busy, problem, write } = useWriteThenRead(
    query.refetch,
    () => 'That item was not removed. Check your connection and try again.',
  );
  const remove = (savedItemId: string) =>
    write({
      name: savedItemId,
      send: () => deleteSavedItem(savedItemId),
      isDone: ({ saved_items }) => !saved_items.some((item) => item.saved_item_id === savedItemId),
    });
  return { query, remove, removing: running, busy, problem };
}
