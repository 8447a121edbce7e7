/*
 * Asks for confirmation, deletes the customer on the server and then tidies up on this phone.
 * `remove` does what belongs to the deletion itself, and `finish`, handed to `act` as the step
 * after it, ends the assistance and leaves the page. While the call runs, neither the cancel
 * button nor the phone's back button leads away.
 */
import { Button, Stack, ThemedText, usePhoneBack, useStartAtTop } from '@marevo/ui';
import { useQueryClient } from '@tanstack/react-query';
import type { Dispatch } from 'react';
import { endAssistance } from '../assisted/assistance';
import { FailureOf } from '../shared/FailureOf';
import { useAgentAction } from '../shared/useAgentAction';
import { type AgentCustomer, deleteCustomer } from './customerCalls';
import type { DirectoryMove } from './directoryState';
import { noteDeleted } from './justSaved';
import { useUnsavedCustomer } from './useCustomerDraft';

interface DeleteCustomerProps {
  tab: string;
  customer: AgentCustomer;
  move: Dispatch<DirectoryMove>;
}

/** Asks before a customer is deleted from the list. That also ends the agent's right to act for them. */
export function DeleteCustomer({ tab, customer, move }: DeleteCustomerProps) {
  const { busy, failure, act } = useAgentAction();
  const queries = useQueryClient();
  const { clear } = useUnsavedCustomer(customer);
  useStartAtTop();
  // The server comes first: if it refuses, the await throws, and both the unsaved correction and
  // the remembered customer stay as they were.
  const remove = async () => {
    await deleteCustomer(customer);
    clear();
    noteDeleted(queries, customer);
  };
  // The agent is not kept waiting for the end of the assistance: the move to the list follows at
  // once.
  const finish = () => {
    void endAssistance(tab);
    move({ type: 'deleted' });
  };
  const cancel = () => move({ type: 'show', part: 'customer' });
  // Returns true even while busy, so that the press is taken here and doesn't close something
  // further out.
  usePhoneBack(() => {
    if (!busy) cancel();
    return true;
  });
  return (
    <Stack gap={3}>
      <ThemedText variant="heading" accessibilityLiveRegion="polite">
        Delete this customer?
      </ThemedText>
      <ThemedText>
        This removes the customer from your list. Order and payment records are kept where needed.
      </ThemedText>
      <ThemedText>
        Wait until all orders have arrived. Without the customer in your list, you can't see their PINs.
      </ThemedText>
      <Button variant="danger" block icon="trash" loading={busy} onPress={() => act('delete', remove, finish)}>
        Delete customer
      </Button>
      <FailureOf action="delete" failure={failure} />
      <Button variant="secondary" block disabled={busy} onPress={cancel}>
        Cancel
      </Button>
    </Stack>
  );
}
