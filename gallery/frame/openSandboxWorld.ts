import { settings } from '@marevo/device';
import type { configureAccountKit } from '@marevo/ui';

type Request = Parameters<typeof configureAccountKit>[0]['request'];

interface SandboxWorld {
  address: string;
  /** Of the world's first person. */
  token: string;
  request: Request;
}

/**
 * Signs in to a fresh world of the local platform API, which `npm start` runs. A browser test names a world of its own
 * in the address of the page.
 */
export async function signInToSandbox(situation: string): Promise<SandboxWorld> {
  const given = new URLSearchParams(window.location.search).get('world');
  const address = given ?? (await call(`${settings.apiAddress}/sandbox/worlds`, { situation })).url;
  const { token } = await call(`${address.replace('/worlds/', '/sandbox/worlds/')}/sign-in`, {});
  const request: Request = (path, { method = 'GET', body } = {}) => call(address + path, body, method, token);
  return { address, token, request };
}

/** The same for a page that only sends calls. */
export const openSandboxWorld = async (situation: string): Promise<Request> =>
  (await signInToSandbox(situation)).request;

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
