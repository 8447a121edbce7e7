import { QueryClient } from '@tanstack/react-query';
import { type AgentCustomer, type AgentCustomerPage, customersQuery } from './customerCalls';
import { noteAdded } from './justSaved';

const named = (name: string): AgentCustomer => ({ reference: name, customer: { display_name: name } });

it.each<[string, string, string | undefined, string[], string[] | undefined]>([
  ['where the list has them by name', '', undefined, ['Agnes', 'Moses'], ['Agnes', 'Grace Auma', 'Moses']],
  ['at its end', '', undefined, ['Agnes'], ['Agnes', 'Grace Auma']],
  ['not above a later page', '', 'p2', ['Moses'], ['Moses']],
  ['into a search for a part of the name', 'grace', undefined, [], ['Grace Auma']],
  ['into a search for the number', '0772 111 222', undefined, [], ['Grace Auma']],
  ['not into a search that may not find them, which is emptied', '0772', undefined, ['Agnes'], undefined],
])('puts a new customer in: %s', (_, term, cursor, names, after) => {
  const queries = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  const { queryKey } = customersQuery(term, cursor);
  queries.setQueryData<AgentCustomerPage>(queryKey, { customers: names.map(named) });
  noteAdded(queries, { ...named('Grace Auma'), contact_phone: '+256772111222' });
  expect(queries.getQueryData(queryKey)?.customers.map(({ reference }) => reference)).toEqual(after);
});
