import type { AssistanceContext } from '@marevo/ui';
import { signInToSandbox } from './openSandboxWorld';

/**
 * The first customer on an agent's list, or the first of this name, in a fresh world of the local platform API or that of a
 * browser test.
 */
export async function openCustomer(situation: string, name = '') {
  const { address, token, request } = await signInToSandbox(situation);
  const { customers } = (await request(`/agents/customers?q=${encodeURIComponent(name)}`)) as {
    customers: { reference: string; contact_phone: string }[];
  };
  const [customer] = customers;
  if (!customer) throw new Error('The agent has no customers.');
  return {
    address,
    /** The agent's token. */
    token,
    assist: async () => {
      const body = { customerReference: customer.reference };
      return (await request('/agents/assistance/gallery', { method: 'PUT', body })) as AssistanceContext;
    },
    /** Signs in the customer, or somebody of the customer's business. */
    signIn: (actorType: 'CUSTOMER' | 'MERCHANT') =>
      request('/auth/dev-login', { method: 'POST', body: { actorType, phone: customer.contact_phone } }),
  };
}
