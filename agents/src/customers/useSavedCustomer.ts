import { useIsOpen, useKeptForm, useRecordWork } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { signedInAgent } from '../session/bearerToken';
import type { AgentCustomer, CustomerDetails } from './customerCalls';
import { customerWrite } from './customerWrite';

const EMPTY: CustomerDetails = { name: '', phone: '', address: '' };

/** The form of a customer, a new one without `known`. What was typed stays until the list has it. */
export function useSavedCustomer(known?: AgentCustomer) {
  const queries = useQueryClient();
  const isOpen = useIsOpen();
  const reference = known?.reference ?? 'new';
  const work = useRecordWork(`customer:${signedInAgent()}:${reference}`);
  const form = useKeptForm(['customer', reference], known ? detailsOf(known) : EMPTY);
  const { values: details, clear, clearSent } = form;

  /** Calls `apply` with the customer as saved, if the agent still waits for it. */
  const save = async (apply: (customer: AgentCustomer) => void) => {
    const write = customerWrite(details, known);
    let answered: AgentCustomer | undefined;
    let saved: AgentCustomer | undefined;
    const isSaved = await work.write({
      ...write,
      read: async (sent) => {
        saved = answered ?? (await write.read(sent));
        return saved;
      },
      onDone: (answer) => {
        answered = answer;
        clearSent(details);
        // The list never shows what has just changed.
        void queries.resetQueries({ queryKey: ['agent-directory'] });
      },
    });
    if (isSaved && saved && isOpen()) apply(saved);
  };

  return {
    details,
    change: form.change,
    busy: work.busy,
    failure: work.failureOf('save'),
    save,
    cancel: () => {
      clear();
      work.giveUp();
    },
  };
}

const detailsOf = ({ customer, contact_phone, address }: AgentCustomer): CustomerDetails => ({
  name: customer.display_name,
  phone: contact_phone,
  address: address ?? '',
});
