import { settings } from '@marevo/device';
import type { configureAccountKit } from '@marevo/ui';

type Request = Parameters<typeof configureAccountKit>[0]['request'];

/**
 * Signs in to a fresh world of the local platform API, which `npm start` runs. A browser test names a world of its own
 * in the address of the page.
 */
export async function openSandboxWorld(situation: string): Promise<Request> {
  const given = new URLSearchParams(window.location.search).get('world');
  const world = given ?? (await call(`${settings.apiAddress}/sandbox/worlds`, { situation })).url;
  const { token } = await call(`${world.replace('/worlds/', '/sandbox/worlds/')}/sign-in`, {});
  return (path, { method = 'GET', body } = {}) => call(world + path, body, method, token);
}

async function call(address: string, body: unknown, method = 'POST', token = '') {
  const response = await fetch(address, {
    method,
    headers: { authorization: `Bearer ${token}`, ...(body !== undefined && { 'content-type': 'application/json' }) },
    body: JSON.stringify(body),
  });
  const text = await response.text();
  const answer = text ? JSON.parse(text) : undefined;
  if (!response.ok) throw Object.assign(new Error(answer?.message), { status: response.status, body: answer });
  return answer;
}
