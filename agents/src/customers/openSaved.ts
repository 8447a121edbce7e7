import { errorMessage } from '@marevo/ui';
import { openAssistance } from '../assisted/assistance';
import type { AgentCustomer } from './customerCalls';
import type { DirectoryMove } from './directoryState';

/** Opens the page of a customer who was just saved. If that fails, the notice says that they are saved. */
export const openSaved = (tab: string, customer: AgentCustomer): Promise<DirectoryMove> =>
  openAssistance(tab, customer.reference).then(
    ({ id }) => ({ type: 'open', customer, contextId: id }),
    (error: unknown) => {
      const text = `${customer.customer.display_name} is saved, but could not be opened. ${errorMessage(error)}`;
      return { type: 'list', notice: { tone: 'alert', text, saved: customer } };
    },
  );
