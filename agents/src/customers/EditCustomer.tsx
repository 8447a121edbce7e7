import type { Dispatch } from 'react';
import { useAgentAction } from '../shared/useAgentAction';
import { CustomerForm } from './CustomerForm';
import type { AgentCustomer } from './customerCalls';
import type { DirectoryMove } from './directoryState';
import { useCustomerWrites } from './useCustomerWrites';

export function EditCustomer({ customer, move }: { customer: AgentCustomer; move: Dispatch<DirectoryMove> }) {
  const action = useAgentAction();
  const { change } = useCustomerWrites();
  const details = {
    name: customer.customer.display_name,
    phone: customer.contact_phone,
    address: customer.address ?? '',
  };
  return (
    <CustomerForm
      title="Edit customer"
      start={details}
      action={action}
      onSave={(changed) =>
        action.act(
          'save',
          () => change(customer.reference, changed),
          (saved) => move({ type: 'saved', customer: saved }),
        )
      }
      onCancel={() => move({ type: 'show', part: 'customer' })}
    />
  );
}
