import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { customerAdder } from './customerAdder';
import { type AgentCustomer, type CustomerDetails, changeCustomer, deleteCustomer } from './customerCalls';

/** Each write drops what was read of the list, so that the list never shows what has just changed. */
export function useCustomerWrites() {
  const queries = useQueryClient();
  const [addOnce] = useState(customerAdder);
  const dropList = <Answer>(answer: Answer): Answer => {
    void queries.resetQueries({ queryKey: ['agent-directory'] });
    return answer;
  };
  return {
    add: (details: CustomerDetails) => addOnce(details).then(dropList),
    change: (reference: string, details: CustomerDetails) => changeCustomer(reference, details).then(dropList),
    remove: (customer: AgentCustomer) => deleteCustomer(customer).then(dropList),
  };
}
