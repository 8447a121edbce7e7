/*
 * Gives a screen the customer's saved items together with the removal of one, its progress and its
 * failure text.
 */
import { useQuery } from '@tanstack/react-query';
import { deleteSavedItem } from '../../../api/calls/savedItems';
import { savedItemsQuery } from '../../../shared/savedItemsQuery';
import { useCustomerWrites } from '../../../shared/useCustomerWrites';

/** What the customer keeps for later, and the way to take something out. */
export function useSavedItems() {
  const query = useQuery(savedItemsQuery);
  const { running, busy, failureOf, write } = useCustomerWrites({ record: 'saved items', query });
  const remove = (savedItemId: string) =>
    void write({
      name: savedItemId,
      sends: 'DELETE',
      send: () => deleteSavedItem(savedItemId),
      // Judged by the list and not by the answer to the delete: true once no entry has this id, so
      // an empty list counts too.
      isDone: ({ saved_items }) => !saved_items.some((item) => item.saved_item_id === savedItemId),
      messageOf: () => 'That item was not removed. Check your connection and try again.',
    });
  return { query, remove, removing: running, busy, problem: failureOf() };
}
