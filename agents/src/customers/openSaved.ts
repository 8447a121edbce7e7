import { errorMessage } from '@marevo/ui';
import { openAssistance } from '../assisted/assistance';
import type { DirectoryMove, OpenCustomer } from './directoryState';
import { forgetOrders } from './recentOrdersQuery';

/** Opens the page of a customer who was just saved. If that fails, the notice says that they are saved. */
export const openSaved = (tab: string, saved: Pick<OpenCustomer, 'customer' | 'isNew'>): Promise<DirectoryMove> =>
  openAssistance(tab, saved.customer.reference).then(
    ({ id }) => {
      forgetOrders(id);
      return { type: 'open', contextId: id, ...saved };
    },
    (error: unknown) => {
      const text = `${saved.customer.customer.display_name} is saved, but could not be opened. ${errorMessage(error)}`;
      return { type: 'list', notice: { tone: 'alert', text, saved } };
    },
  );
