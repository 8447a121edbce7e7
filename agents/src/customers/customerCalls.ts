import { normalizePhoneInput } from '@marevo/ui';
import { ApiError, path } from '@marevo/ui/client';
import { arrivedAnyway, withRecord } from '@marevo/ui/writes';
import { queryOptions } from '@tanstack/react-query';
import { request } from '../session/request';
import { phoneDigits } from '../shared/phoneDigits';

/** A customer whom the agent keeps in the agent's own list. */
export interface AgentCustomer {
  /** The customer's key in this list. */
  reference: string;
  customer: { display_name: string };
  contact_phone?: string | null;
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
const pathOf = (reference: string) => path`/agents/customers/${reference}`;

function getCustomers(term: string, cursor?: string): Promise<AgentCustomerPage> {
  return request(`${PATH}?${new URLSearchParams({ q: term, ...(cursor && { cursor }) })}`);
}

export const customersQuery = (term: string, cursor?: string) =>
  queryOptions({
    queryKey: ['agent-directory', term, cursor],
    queryFn: () => getCustomers(term, cursor),
    // An agent who comes back from a customer goes on where they were.
    gcTime: Number.POSITIVE_INFINITY,
  });

const plain = (text: string) => text.trim().replace(/\s+/g, ' ').toLowerCase();

/** The customer with this name and number, if the list has one already. */
export async function findCustomer({ name, phone }: CustomerDetails): Promise<AgentCustomer | undefined> {
  const { customers } = await getCustomers(phoneDigits(phone));
  return customers.find((one) => isLike(one, { name, phone }));
}

export const detailsOf = ({ customer, contact_phone, address }: AgentCustomer): CustomerDetails => ({
  name: customer.display_name,
  phone: contact_phone ?? '',
  address: address ?? '',
});

/** The number with its country code: numbers of neighbouring countries have the same length and begin alike. */
const readPhone = (typed: string) => normalizePhoneInput(typed) ?? `+256${phoneDigits(typed)}`;

/** People write the same name, number or address in several ways. */
const READ: Record<keyof CustomerDetails, (typed: string) => string> = {
  name: plain,
  phone: readPhone,
  address: plain,
};

/** Whether a customer has these details. */
export function isLike(one: AgentCustomer, details: Partial<CustomerDetails>): boolean {
  const shown = detailsOf(one);
  const fields = Object.keys(READ) as (keyof CustomerDetails)[];
  return fields.every((field) => {
    const typed = details[field];
    return typed === undefined || READ[field](typed) === READ[field](shown[field]);
  });
}

/** Whether a search surely finds the customer: by a whole number, or by a part of the name. */
export function isFoundBy(term: string, one: AgentCustomer): boolean {
  if (normalizePhoneInput(term)) return isLike(one, { phone: term });
  return plain(one.customer.display_name).includes(plain(term));
}

export const addCustomer = (body: CustomerDetails) =>
  withRecord(request<AgentCustomer>(PATH, { method: 'POST', body }));

export const changeCustomer = async (reference: string, body: CustomerDetails) =>
  withRecord(request<AgentCustomer>(pathOf(reference), { method: 'PATCH', body }));

/** A customer who is not there any more counts as deleted: the answer of an earlier try may have been lost. */
export async function deleteCustomer({ reference, contact_phone }: AgentCustomer): Promise<void> {
  try {
    await request(pathOf(reference), { method: 'DELETE' });
  } catch (error) {
    if (error instanceof ApiError && error.status === 404) return;
    await arrivedAnyway(error, async () => {
      const { customers, next } = await getCustomers(phoneDigits(contact_phone));
      return !next && customers.every((one) => one.reference !== reference);
    });
  }
}
