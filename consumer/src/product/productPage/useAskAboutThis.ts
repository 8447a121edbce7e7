/*
 * Sends a product name to the assistant as a search, then opens the conversation once the request
 * has succeeded. Start and failure go to the page state through dispatch, while `asking` tells the
 * page that a request is running.
 */
import { shortRequestKey, useOneAction } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import type { Dispatch } from 'react';
import { assistantTurn } from '../../api/calls/assistant';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useIsInFront } from '../../navigation/useIsInFront';
import type { ProductPageAction } from './productPageState';

/** Hands the product to the shopping assistant and opens the conversation. */
export function useAskAboutThis(dispatch: Dispatch<ProductPageAction>) {
  const navigation = useNavigation<ConsumerNavigation>();
  const queries = useQueryClient();
  const isInFront = useIsInFront();
  const { busy: asking, run } = useOneAction();

  const askAboutThis = (name: string) =>
    run('ask', async () => {
      // Takes away the failure of an earlier try before the new one starts.
      dispatch({ type: 'askStarted' });
      try {
        await assistantTurn({ clientMessageId: shortRequestKey(), action: { type: 'search', query: name } });
      } catch {
        // Returning here leaves the customer on the product page, with the thread neither
        // refreshed nor opened.
        return dispatch({ type: 'askFailed' });
      }
      void queries.invalidateQueries({ queryKey: ['assistant-thread'] });
      // The customer may have gone to another screen during the request, and must not be pulled
      // away from it.
      if (isInFront()) navigation.navigate('Assistant', { latest: true });
    });

  return { askAboutThis, asking };
}
