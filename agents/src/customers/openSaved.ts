import { errorMessage } from '@marevo/ui';
import { openAssistance } from '../assisted/assistance';
import type { AgentCustomer } from './customerCalls';
import type { DirectoryMove } from './directoryState';
import { forgetOrders } from './recentOrdersQuery';

/** Opens the page of a customer who was just saved. If that fails, the notice says that they are saved. */
export const openSaved = (tab: string, saved: AgentCustomer): Promise<DirectoryMove> =>
  openAssistance(tab, saved.reference).then(
    ({ id }) => {
      forgetOrders(id);
      return { type: 'open', contextId: id, customer: saved };
    },
    (error: unknown) => {
      const text = `${saved.customer.display_name} is saved, but could not be opened. ${errorMessage(error)}`;
      return { type: 'list', notice: { tone: 'alert', text, saved } };
    },
  );
