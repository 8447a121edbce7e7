import { errorMessage } from '@marevo/ui';
import type { Dispatch } from 'react';
import { openAssistance } from '../assisted/assistance';
import { useAgentAction } from '../shared/useAgentAction';
import { CustomerForm } from './CustomerForm';
import type { CustomerDetails } from './customerCalls';
import type { DirectoryMove } from './directoryState';
import { useCustomerWrites } from './useCustomerWrites';

/** Saves a new customer and opens the customer's page. */
export function AddCustomer({ tab, move }: { tab: string; move: Dispatch<DirectoryMove> }) {
  const action = useAgentAction();
  const { add } = useCustomerWrites();

  const save = async (details: CustomerDetails, isWanted: () => boolean): Promise<DirectoryMove> => {
    const customer = await add(details);
    // Once the agent has left, nothing would end the right to act for the customer.
    if (!isWanted()) return { type: 'list' };
    return openAssistance(tab, customer.reference).then(
      ({ id }) => ({ type: 'open', customer, contextId: id }),
      // The customer is saved and stands in the list; only the page did not open.
      (error: unknown) => ({ type: 'list', notice: { tone: 'alert', text: errorMessage(error) } }),
    );
  };
  return (
    <CustomerForm
      title="Add a customer"
      action={action}
      onSave={(details) => action.act('save', (isWanted) => save(details, isWanted), move)}
      onCancel={() => move({ type: 'list' })}
    />
  );
}
