import { settings } from '@marevo/device';
import { type configureAccountKit, startNetworkMonitor, trackedFetchText } from '@marevo/ui';
import { withEmptyLists } from '@marevo/ui/client';
import { callTimeoutMs } from '@marevo/ui/writes';

type Request = Parameters<typeof configureAccountKit>[0]['request'];

/** Sooner than in the app: a call that got no answer makes a page of samples offline, too. */
const PROBE_MS = 1000;

interface SandboxWorld {
  address: string;
  /** Of the world's first person. */
  token: string;
  request: Request;
  /** Moves what no client moves, such as a decision of the office. */
  pull: (lever: string, body: unknown) => Promise<unknown>;
}

/**
 * Signs in to a fresh world of the local platform API, which `npm start` runs. A browser test names a world of its own
 * in the address of the page.
 */
export async function signInToSandbox(situation: string, app?: string): Promise<SandboxWorld> {
  const given = new URLSearchParams(window.location.search).get('world');
  const address = given ?? (await call(`${settings.apiAddress}/sandbox/worlds`, { situation })).url;
  startNetworkMonitor(() => fetch(`${address}/health`), PROBE_MS);
  const levers = address.replace('/worlds/', '/sandbox/worlds/');
  const { token } = await call(`${levers}/sign-in`, { app });
  return {
    address,
    token,
    request: requestAs(address, token),
    pull: (lever, body) => call(`${levers}/${lever}`, body),
  };
}

/** Calls the world for whoever has this token. */
export const requestAs =
  (address: string, token: string): Request =>
  async (path, { method = 'GET', body } = {}) =>
    withEmptyLists(await call(address + path, body, method, token), path);

/** The same for a page that only sends calls. */
export const openSandboxWorld = async (situation: string): Promise<Request> =>
  (await signInToSandbox(situation)).request;

async function call(address: string, body: unknown, method = 'POST', token = '') {
  const sent = body === undefined ? undefined : JSON.stringify(body);
  const headers = { authorization: `Bearer ${token}`, ...(sent && { 'content-type': 'application/json' }) };
  const { res, text } = await trackedFetchText(
    address,
    { method, headers, body: sent },
    { timeoutMs: callTimeoutMs(method, sent) },
  );
  const answer = text ? JSON.parse(text) : undefined;
  // The pages belong to several apps, and each app's server words its refusals in its own field.
  const refusal = answer?.message ?? answer?.error ?? 'The request could not be completed.';
  if (!res.ok) throw Object.assign(new Error(refusal), { status: res.status, body: answer });
  return answer;
}
