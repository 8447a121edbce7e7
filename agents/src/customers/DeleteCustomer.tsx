import { Button, Stack, ThemedText, usePhoneBack } from '@marevo/ui';
import type { Dispatch } from 'react';
import { endAssistance } from '../assisted/assistance';
import { FailureOf } from '../shared/FailureOf';
import { useStartAtTop } from '../shared/ScrolledPage';
import { useAgentAction } from '../shared/useAgentAction';
import type { AgentCustomer } from './customerCalls';
import type { DirectoryMove } from './directoryState';
import { useCustomerWrites } from './useCustomerWrites';

interface DeleteCustomerProps {
  tab: string;
  customer: AgentCustomer;
  move: Dispatch<DirectoryMove>;
}

/** The question before a customer leaves the list; with the customer ends the right to act for them. */
export function DeleteCustomer({ tab, customer, move }: DeleteCustomerProps) {
  const { busy, failure, act } = useAgentAction();
  const { remove } = useCustomerWrites();
  useStartAtTop();
  const finish = () => {
    void endAssistance(tab);
    move({ type: 'deleted' });
  };
  const cancel = () => move({ type: 'show', part: 'customer' });
  usePhoneBack(() => {
    if (!busy) cancel();
    return true;
  });
  return (
    <Stack gap={3}>
      <ThemedText variant="heading">Delete this customer?</ThemedText>
      <ThemedText>
        This removes the customer from your list. Order and payment records are kept where needed.
      </ThemedText>
      <Button
        variant="danger"
        block
        icon="trash"
        loading={busy}
        onPress={() => act('delete', () => remove(customer), finish)}
      >
        Delete customer
      </Button>
      <FailureOf action="delete" failure={failure} />
      <Button variant="secondary" block disabled={busy} onPress={cancel}>
        Cancel
      </Button>
    </Stack>
  );
}
