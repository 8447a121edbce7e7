import { errorMessage } from '@marevo/ui';
import type { Dispatch } from 'react';
import { openAssistance } from '../assisted/assistance';
import { useAgentAction } from '../shared/useAgentAction';
import { CustomerForm } from './CustomerForm';
import type { AgentCustomer } from './customerCalls';
import type { DirectoryMove } from './directoryState';
import { useSavedCustomer } from './useSavedCustomer';

/** Saves a new customer and opens the customer's page. */
export function AddCustomer({ tab, move }: { tab: string; move: Dispatch<DirectoryMove> }) {
  const form = useSavedCustomer();
  const { busy, act } = useAgentAction();

  const open = (customer: AgentCustomer): Promise<DirectoryMove> =>
    openAssistance(tab, customer.reference).then(
      ({ id }) => ({ type: 'open', customer, contextId: id }),
      // The customer is saved and stands in the list; only the page did not open.
      (error: unknown) => ({ type: 'list', notice: { tone: 'alert', text: errorMessage(error) } }),
    );
  return (
    <CustomerForm
      title="Add a customer"
      form={form}
      busy={form.busy || busy}
      onSave={() => void form.save((customer) => act('open', () => open(customer), move))}
      onCancel={() => move({ type: 'list' })}
    />
  );
}
