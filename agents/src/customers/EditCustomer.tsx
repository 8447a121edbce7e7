import type { Dispatch } from 'react';
import { CustomerForm } from './CustomerForm';
import type { AgentCustomer } from './customerCalls';
import type { DirectoryMove } from './directoryState';
import { useCustomerDraft } from './useCustomerDraft';

export function EditCustomer({ customer, move }: { customer: AgentCustomer; move: Dispatch<DirectoryMove> }) {
  const form = useCustomerDraft(customer);
  return (
    <CustomerForm
      title="Edit customer"
      form={form}
      onSave={() => void form.save((saved) => move({ type: 'saved', customer: saved }))}
      onCancel={() => move({ type: 'show', part: 'customer' })}
    />
  );
}
