import { ApiError } from '@marevo/ui/client';
import { arrivedAnyway, withRecord } from '@marevo/ui/writes';
import { queryOptions } from '@tanstack/react-query';
import { request } from '../session/request';

/** A customer whom the agent keeps in the agent's own list. */
export interface AgentCustomer {
  /** The customer's key in this list. */
  reference: string;
  customer: { display_name: string };
  contact_phone: string;
  address?: string | null;
}

export interface AgentCustomerPage {
  customers: AgentCustomer[];
  next?: string | null;
}

/** What the agent types, and sent as typed: the server knows how to read a phone number. */
export interface CustomerDetails {
  name: string;
  phone: string;
  address: string;
}

const PATH = '/agents/customers';
const pathOf = (reference: string) => `${PATH}/${encodeURIComponent(reference)}`;

function getCustomers(term: string, cursor?: string): Promise<AgentCustomerPage> {
  return request(`${PATH}?${new URLSearchParams({ q: term, ...(cursor && { cursor }) })}`);
}

export const customersQuery = (term: string, cursor?: string) =>
  queryOptions({ queryKey: ['agent-directory', term, cursor], queryFn: () => getCustomers(term, cursor) });

const digitsOf = (phone: string) => phone.replace(/\D/g, '').slice(-9);
const plain = (name: string) => name.trim().replace(/\s+/g, ' ').toLowerCase();

/** The customer with these details, where the list has one already. */
export async function findCustomer({ name, phone }: CustomerDetails): Promise<AgentCustomer | undefined> {
  const { customers } = await getCustomers(name.trim());
  return customers.find(
    (one) => digitsOf(one.contact_phone) === digitsOf(phone) && plain(one.customer.display_name) === plain(name),
  );
}

export const addCustomer = (body: CustomerDetails) =>
  withRecord(request<AgentCustomer>(PATH, { method: 'POST', body }));

export async function changeCustomer(reference: string, body: CustomerDetails): Promise<AgentCustomer> {
  try {
    return await withRecord(request<AgentCustomer>(pathOf(reference), { method: 'PATCH', body }));
  } catch (error) {
    return arrivedAnyway(error, async () => {
      const found = await findCustomer(body);
      return found?.reference === reference && plain(found.address ?? '') === plain(body.address) && found;
    });
  }
}

/** A customer who is not there any more counts as deleted: the answer of an earlier try may have been lost. */
export async function deleteCustomer({ reference, customer }: AgentCustomer): Promise<void> {
  try {
    await request(pathOf(reference), { method: 'DELETE' });
  } catch (error) {
    if (error instanceof ApiError && error.status === 404) return;
    await arrivedAnyway(error, async () => {
      const { customers, next } = await getCustomers(customer.display_name);
      return !next && customers.every((one) => one.reference !== reference);
    });
  }
}
