import { shortRequestKey, useOneAction } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import type { Dispatch } from 'react';
import { assistantTurn } from '../../api/calls/assistant';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { isRouteOpen } from '../../navigation/routes';
import { useIsInFront } from '../../navigation/useIsInFront';
import { useOptionalAuth } from '../../session/ConsumerAuthContext';
import type { ProductPageAction } from './productPageState';

/** Hands the product to the shopping assistant and opens the conversation. */
export function useAskAboutThis(dispatch: Dispatch<ProductPageAction>) {
  const navigation = useNavigation<ConsumerNavigation>();
  const queries = useQueryClient();
  const assisted = useOptionalAuth()?.assisted;
  const isInFront = useIsInFront();
  const { busy: asking, run } = useOneAction();

  const askAboutThis = (name: string) =>
    run('ask', async () => {
      dispatch({ type: 'askStarted' });
      // The closed screen says so itself, and needs no question for that.
      if (!isRouteOpen('Assistant', assisted)) return navigation.navigate('Assistant');
      try {
        await assistantTurn({ clientMessageId: shortRequestKey(), action: { type: 'search', query: name } });
      } catch {
        return dispatch({ type: 'askFailed' });
      }
      void queries.invalidateQueries({ queryKey: ['assistant-thread'] });
      if (isInFront()) navigation.navigate('Assistant', { latest: true });
    });

  return { askAboutThis, asking };
}
