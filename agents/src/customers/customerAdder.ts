import { SessionChangedError } from '@marevo/ui';
import { arrivedAnyway, isDefiniteRefusal } from '@marevo/ui/writes';
import { bearerToken } from '../session/bearerToken';
import { type AgentCustomer, addCustomer, type CustomerDetails, changeCustomer, findCustomer } from './customerCalls';

/**
 * Saves a new customer once, however often the agent taps after lost answers. The server takes no request id for this,
 * so the list tells whether an earlier try has arrived.
 */
export function customerAdder() {
  let unsure: CustomerDetails | undefined;

  return async (details: CustomerDetails): Promise<AgentCustomer> => {
    const token = bearerToken();
    const arrived = unsure && (await findCustomer(unsure));
    if (bearerToken() !== token) throw new SessionChangedError('Account changed.');
    // The agent may have corrected the details since.
    if (arrived) return changeCustomer(arrived.reference, details);
    try {
      return await addCustomer(details);
    } catch (error) {
      unsure = isDefiniteRefusal(error) ? undefined : details;
      return arrivedAnyway(error, () => findCustomer(details));
    }
  };
}
