import { type AssistedCommerceProps, setAuthChallengeHandler } from '@marevo/ui';
import type { QueryClient } from '@tanstack/react-query';
import { setBaseUrl } from '../api/baseUrl';
import { beginAssistedCommerce } from '../api/clientSession';
import { startProcessServices } from '../api/processServices';
import { type AreaPrompt, areaQuestion } from './areaQuestion';
import { setDeliveryPinAccount } from './savedDeliveryPins';
import { watchExpiry } from './watchExpiry';

interface AssistedSessionOptions extends Omit<AssistedCommerceProps, 'name'> {
  /** What the agent has read for this customer; emptied at the end. */
  queries: QueryClient;
  /** Null: the question is answered. */
  showAreaPrompt: (prompt: AreaPrompt | null) => void;
}

/**
 * Lets the agent shop for the customer until the returned function is called. `onExit` is called when the time is up.
 * Fails while another customer is being served.
 */
export function openAssistedSession(options: AssistedSessionOptions): () => void {
  const { context, agentToken, apiBase, onExit, queries, showAreaPrompt } = options;
  setBaseUrl(apiBase);
  const closeSession = beginAssistedCommerce(agentToken, context.id);
  startProcessServices();
  const area = areaQuestion(showAreaPrompt);
  setAuthChallengeHandler(area.ask);
  setDeliveryPinAccount(`agent:${context.membership_id}:${context.customer_id}`);
  const stopWatching = watchExpiry(context.expires_at, onExit);

  return () => {
    stopWatching();
    area.drop();
    setAuthChallengeHandler(null);
    // The PINs stay on the device, for the next time this agent serves this customer.
    setDeliveryPinAccount(null);
    closeSession();
    void queries.cancelQueries();
    queries.clear();
  };
}
