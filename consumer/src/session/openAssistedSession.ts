import { type AssistedCommerceProps, setAuthChallengeHandler } from '@marevo/ui';
import { watchExpiry, writesEnded } from '@marevo/ui/client';
import type { QueryClient } from '@tanstack/react-query';
import { setBaseUrl } from '../api/baseUrl';
import { beginAssistedCommerce, captureSessionGuard, refuseNewCalls } from '../api/clientSession';
import { startProcessServices } from '../api/processServices';
import { type AreaPrompt, areaQuestion } from './areaQuestion';
import { deliveryPinsSettled, setDeliveryPinAccount } from './savedDeliveryPins';

interface AssistedSessionOptions extends Omit<AssistedCommerceProps, 'name' | 'orderNumbers'> {
  /** What the agent has read for this customer; emptied at the end. */
  queries: QueryClient;
  /** Shows the question for an area. Called with null once it is answered. */
  showAreaPrompt: (prompt: AreaPrompt | null) => void;
  /** The time is up, but something that was sent still waits for its answer. */
  onEnding?: () => void;
}

/**
 * Lets the agent shop for the customer until the returned function is called. `onExit` is called when the time is up
 * and all that was sent before has been answered. Fails while another customer is being served.
 */
export function openAssistedSession(options: AssistedSessionOptions): () => void {
  const { context, agentToken, apiBase, onExit, queries, showAreaPrompt, onEnding } = options;
  setBaseUrl(apiBase);
  const account = `agent:${context.membership_id}:${context.customer_id}`;
  const closeSession = beginAssistedCommerce(agentToken, { assistanceId: context.id, account });
  startProcessServices();
  const isSameSession = captureSessionGuard();
  const area = areaQuestion(showAreaPrompt);
  setAuthChallengeHandler(area.ask);
  setDeliveryPinAccount(account);

  const end = async () => {
    const ended = writesEnded(onEnding);
    refuseNewCalls();
    area.drop();
    await ended;
    await deliveryPinsSettled();
    if (isSameSession()) onExit();
  };
  const stopWatching = watchExpiry(context.expires_at, () => void end());

  return () => {
    stopWatching();
    area.drop();
    setAuthChallengeHandler(null);
    // The PINs stay on the device, for the next time this agent serves this customer.
    setDeliveryPinAccount(null);
    closeSession();
    // `cancelQueries` is not called: a read that it cuts off would succeed with the copy from before it.
    queries.clear();
  };
}
