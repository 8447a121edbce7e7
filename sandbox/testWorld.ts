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

/** A sandbox for one test file. */
export async function testSandbox() {
  const { url, close } = await startSandbox();

  const start = async (world: { id: string; url: string }) => {
    const lever = `${url}/sandbox/worlds/${world.id}`;
    // Tests of the sandbox read empty lists as they are. What a client does with a list that is left out is the
    // client's matter.
    await call(`${lever}/write-empty-lists`, 'POST', { body: { as: '[]' } });
    return {
      url: world.url,
      call: (method: Method, path: string, options?: Options) => call(world.url + path, method, options),
      pull: (name: string, body: unknown) => call(`${lever}/${name}`, 'POST', { body }),
      look: async (name: string) => (await call(`${lever}/${name}`, 'GET')).body,
      signIn: async (): Promise<string> => (await call(`${lever}/sign-in`, 'POST', { body: {} })).body.token,
    };
  };

  /** A world in the named situation. */
  const open = async (situation: string) =>
    start((await call(`${url}/sandbox/worlds`, 'POST', { body: { situation } })).body);

  /** Starts the world afresh that `npm start` shows. Only there do people act by themselves. */
  const openDemo = async () => {
    await call(`${url}/sandbox/worlds/demo`, 'DELETE');
    const world = await start({ id: 'demo', url });
    return {
      ...world,
      /**
       * Signs in a customer from the agent's list, on their own phone or in their business. Returns a function that
       * makes their calls.
       */
      play: async (phone: string, actorType = 'CUSTOMER') => {
        const { token } = (await world.call('POST', '/auth/dev-login', { body: { actorType, phone } })).body;
        return async (method: Method, path: string, body?: unknown) =>
          (await world.call(method, path, { token, body })).body;
      },
      /** Lets this many minutes go by, while somebody looks now and then. */
      wait: async (minutes: number, look: () => Promise<unknown>) => {
        for (let part = 0; part < minutes * 6; part++) {
          await world.pull('skip-time', { seconds: 10 });
          await look();
        }
      },
    };
  };

  /** A world in the named situation, whose first person is signed in and makes calls. */
  const enter = async (situation: string) => {
    const world = await open(situation);
    const token = await world.signIn();
    return {
      ...world,
      token,
      send: (method: Method, path: string, body?: unknown) => world.call(method, path, { token, body }),
      get: async (path: string) => (await world.call('GET', path, { token })).body,
    };
  };

  /** A world in which the agent makes calls for Amina Nansubuga, all below the path `base`. */
  const assist = async (situation: string, base = '') => {
    const world = await enter(situation);
    const { customers } = await world.get('/agents/customers?q=Amina');
    const { reference: customerReference } = customers[0];
    const context = await world.send('PUT', `/agents/assistance/${customerReference}`, { customerReference });
    const headers = { 'x-marevo-assistance': context.body.id };
    const send = (method: Method, path: string, body?: unknown) =>
      world.call(method, base + path, { token: world.token, headers, body });
    return { ...world, send, get: async (path: string) => (await send('GET', path)).body };
  };

  return { close, open, openDemo, enter, assist };
}

export type TestWorld = Awaited<ReturnType<Awaited<ReturnType<typeof testSandbox>>['open']>>;
