import type { World } from './World';

/**
 * Signs in a member of the business of the agent's first customer, or that customer. Returns a function that calls the
 * API for them.
 */
export async function askAsMember(world: World, actorType: 'MERCHANT' | 'CUSTOMER' = 'MERCHANT') {
  const { customers } = await world.holds<{ customers: { contact_phone: string }[] }>('/agents/customers');
  let token = '';
  const ask = async (method: string, path: string, body?: object) => {
    const headers = { authorization: `Bearer ${token}`, 'content-type': 'application/json' };
    const answer = await fetch(world.url + path, { method, headers, body: JSON.stringify(body) });
    if (!answer.ok) throw new Error(`${method} ${path}: ${answer.status} ${await answer.text()}`);
    return answer.json();
  };
  const phone = customers[0]?.contact_phone;
  ({ token } = await ask('POST', '/auth/dev-login', { actorType, phone }));
  return ask;
}
