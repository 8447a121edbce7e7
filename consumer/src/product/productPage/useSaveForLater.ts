/*
 * Saves one piece of a product for later and reports the outcome to the page state. A failure ends
 * the action there with a text to show; a success marks the product as saved and has the list of
 * saved items read anew.
 */
import { useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import type { Dispatch } from 'react';
import { saveItem } from '../../api/calls/savedItems';
import { serverMessage } from '../../api/serverMessage';
import { savedItemsQuery } from '../../shared/savedItemsQuery';
import type { ProductPageAction } from './productPageState';

/** Keeps the product among the customer's saved items. */
export function useSaveForLater(productId: string, dispatch: Dispatch<ProductPageAction>) {
  const queries = useQueryClient();
  const { busy: saving, run } = useOneAction();

  const saveForLater = (preferredMerchantId: string | undefined) =>
    run('save', async () => {
      try {
        await saveItem({ productId, quantity: 1, preferredMerchantId });
      } catch (error) {
        // Shares the `error` field with adding to the cart, so the newer text replaces the older.
        return dispatch({ type: 'failed', text: serverMessage(error, 'Could not save this item for later.') });
      }
      dispatch({ type: 'saved' });
      // Not awaited, so the action does not wait for the list to be read again.
      void queries.invalidateQueries({ queryKey: savedItemsQuery.queryKey });
    });

  return { saveForLater, saving };
}
