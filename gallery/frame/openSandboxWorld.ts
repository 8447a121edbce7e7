import { settings } from '@marevo/device';
import { type configureAccountKit, startNetworkMonitor, trackedFetchText } from '@marevo/ui';
import { withEmptyLists } from '@marevo/ui/client';
import { callTimeoutMs } from '@marevo/ui/writes';

type Request = Parameters<typeof configureAccountKit>[0]['request'];

/**
 * How soon the connection is checked again. Sooner than in the app: one call without an answer makes a whole page of
 * samples offline.
 */
const PROBE_MS = 1000;

/** The world that `npm start` shows: people answer there by themselves, and things move on. */
export const DEMO_WORLD = `${settings.apiAddress}/worlds/demo`;

const givenWorld = () => new URLSearchParams(window.location.search).get('world');

export const isInDemo = () => givenWorld() === DEMO_WORLD;

export interface SandboxWorld {
  address: string;
  /** The token of the world's first person. */
  token: string;
  request: Request;
  /** Does what no app can do, such as deciding for the office. */
  pull: (lever: string, body: unknown) => Promise<unknown>;
  /** The newest of the codes that were "sent" by e-mail or SMS. */
  newestCode: () => Promise<string | undefined>;
}

const newWorld = async (situation: string): Promise<string> =>
  (await call(`${settings.apiAddress}/sandbox/worlds`, { situation })).url;

const keptAs = (situation: string) => `world: ${situation}`;

/** The world that this tab had last, so that a user who loads the page again goes on where they were. */
async function keptWorld(situation: string): Promise<string> {
  const kept = sessionStorage.getItem(keptAs(situation));
  if (kept && (await fetch(`${kept}/health`)).ok) return kept;
  const address = await newWorld(situation);
  sessionStorage.setItem(keptAs(situation), address);
  return address;
}

export const forgetWorld = (situation: string) => sessionStorage.removeItem(keptAs(situation));

interface SignInOptions {
  /** An app of the family; otherwise the agents' one. */
  app?: string;
  /** Opens the same world again for as long as the tab is open. */
  isKept?: boolean;
}

/**
 * Signs in to a fresh world of the local platform API, which `npm start` runs. A browser test names a world of its own
 * in the address of the page.
 */
export async function signInToSandbox(situation: string, { app, isKept }: SignInOptions = {}): Promise<SandboxWorld> {
  const address = givenWorld() ?? (await (isKept ? keptWorld : newWorld)(situation));
  startNetworkMonitor(() => fetch(`${address}/health`), PROBE_MS);
  const levers = address.replace('/worlds/', '/sandbox/worlds/');
  const { token } = await call(`${levers}/sign-in`, { app });
  return {
    address,
    token,
    request: requestAs(address, token),
    pull: (lever, body) => call(`${levers}/${lever}`, body),
    newestCode: async () => (await call(`${levers}/codes`, undefined, 'GET'))[0]?.code,
  };
}

/** Calls the world as the person who has this token. */
export const requestAs =
  (address: string, token: string): Request =>
  async (path, { method = 'GET', body } = {}) =>
    withEmptyLists(await call(address + path, body, method, token), path);

/** Signs in to a fresh world, for a page that only sends calls. */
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
