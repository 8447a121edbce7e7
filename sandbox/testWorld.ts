import { startSandbox } from './index';

interface Options {
  body?: unknown;
  token?: string;
  headers?: Record<string, string>;
}

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

/** Calls as a client does. The answer's body is untyped on purpose: a test states the shape that it expects. */
async function call(address: string, method: Method, { body, token, headers }: Options = {}) {
  const response = await fetch(address, {
    method,
    headers: {
      'content-type': 'application/json',
      ...(token && { authorization: `Bearer ${token}` }),
      ...headers,
    },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  return { status: response.status, body: JSON.parse(await response.text()) };
}

/** A sandbox for one test file; `open` gives a world in the named situation. */
export async function testSandbox() {
  const { url, close } = await startSandbox();
  return {
    close,
    open: async (situation: string) => {
      const { body: world } = await call(`${url}/sandbox/worlds`, 'POST', { body: { situation } });
      const lever = `${url}/sandbox/worlds/${world.id}`;
      return {
        call: (method: Method, path: string, options?: Options) => call(world.url + path, method, options),
        pull: (name: string, body: unknown) => call(`${lever}/${name}`, 'POST', { body }),
        look: async (name: string) => (await call(`${lever}/${name}`, 'GET')).body,
        signIn: async (): Promise<string> => (await call(`${lever}/sign-in`, 'POST', { body: {} })).body.token,
      };
    },
  };
}

export type TestWorld = Awaited<ReturnType<Awaited<ReturnType<typeof testSandbox>>['open']>>;
