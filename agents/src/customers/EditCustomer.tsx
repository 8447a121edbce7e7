/*
 * Lets the agent change a customer's details in a draft and decides where a save leads. With the
 * phone number unchanged, the directory simply takes over the saved customer; with another number,
 * `openSaved` runs as the action "open". The form stays busy through both the save and that
 * opening.
 */
import type { Dispatch } from 'react';
import { useAgentAction } from '../shared/useAgentAction';
import { CustomerForm } from './CustomerForm';
import { type AgentCustomer, detailsOf, isLike } from './customerCalls';
import type { DirectoryMove } from './directoryState';
import { openSaved } from './openSaved';
import { useCustomerDraft } from './useCustomerDraft';

interface EditCustomerProps {
  tab: string;
  customer: AgentCustomer;
  move: Dispatch<DirectoryMove>;
}

export function EditCustomer({ tab, customer, move }: EditCustomerProps) {
  const form = useCustomerDraft(customer);
  const { busy, act } = useAgentAction();
  // `customer` is still the one from before the save, so this compares the new number with the old
  // one.
  const show = (saved: AgentCustomer) => {
    // Another number may lead to another account: what was opened with the old one is somebody else's.
    if (isLike(saved, { phone: detailsOf(customer).phone })) move({ type: 'saved', customer: saved });
    else act('open', () => openSaved(tab, saved), move);
  };
  return (
    <CustomerForm
      tab={tab}
      title="Edit customer"
      customer={customer}
      form={form}
      busy={form.busy || busy}
      onSave={() => void form.save(show)}
      onCancel={() => move({ type: 'show', part: 'customer' })}
      move={move}
    />
  );
}
