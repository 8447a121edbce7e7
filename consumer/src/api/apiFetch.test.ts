/*
 * Runs the API client against a replaced `fetch` and checks what goes out, what the caller gets
 * back, and when the user is asked or signed out. A test first sets the session, then queues
 * answers with `reply`, which later calls use up in that order. Session, handlers and network
 * state live in modules and outlast a test, so the hooks put them back around each one. Many tests
 * also count the requests, because a call that is refused or outdated must not reach the server
 * again.
 */
import { resetDevice } from '@marevo/device/testing';
import { setAuthChallengeHandler, setOnline } from '@marevo/ui';
import { apiFetch, apiFetchLive, type CallOptions } from './apiFetch';
import { setBaseUrl } from './baseUrl';
import { beginAssistedCommerce, getAuthToken, isAssistedCommerce, setAuthToken } from './clientSession';
import { startProcessServices } from './processServices';
import { setSessionRejectedHandler } from './sessionRejection';

const server = jest.spyOn(globalThis, 'fetch');
/**
 * Text goes out as it stands, so a test can send broken JSON; other values are serialised. An
 * empty text becomes null, because a Response with status 204 must not be given a body, not even
 * an empty one.
 */
const reply = (status: number, body: unknown = {}) =>
  server.mockImplementationOnce(
    async () => new Response(typeof body === 'string' ? body || null : JSON.stringify(body), { status }),
  );
const needsArea = { name: 'AreaSelectionRequiredError', error: 'Choose an area first.' };
const needsStepUp = { name: 'StepUpRequiredError', error: 'Confirm it is you.' };
const onlyTheCustomer = 'The customer must confirm who they are, on their own phone.';
const changed = 'Account changed. Open the page again.';

startProcessServices();

/**
 * Does nothing until `assist` replaces it, so the hook after each test can call it even if no
 * assisted session was opened.
 */
let close: () => void = () => undefined;
const assist = () => {
  close = beginAssistedCommerce('agent-token', { assistanceId: 'context-1', account: 'agent:m1:customer-1' });
};

/** The last request that went out. */
function lastCall() {
  // Reading the request through Headers turns the names into lower case, so the tests can compare
  // them whatever the client wrote.
  const [url, request] = server.mock.lastCall ?? [];
  return {
    url,
    method: request?.method,
    body: request?.body,
    headers: Object.fromEntries(new Headers(request?.headers)),
  };
}

beforeEach(() => {
  resetDevice();
  server.mockReset();
  setBaseUrl('https://api.test');
  setOnline(true);
});

afterEach(() => {
  close();
  setAuthToken(null);
  setAuthChallengeHandler(null);
  setSessionRejectedHandler(null);
});

describe('the assisted session', () => {
  it('exists once, and closes once', () => {
    assist();
    const closeFirst = close;
    expect(() =>
      beginAssistedCommerce('agent-token', { assistanceId: 'context-2', account: 'agent:m1:customer-1' }),
    ).toThrow('Close the current customer first.');
    closeFirst();
    expect([isAssistedCommerce(), getAuthToken()]).toEqual([false, null]);
    assist();
    // A late second close by the former owner must not end the session that was opened after it.
    closeFirst();
    expect(isAssistedCommerce()).toBe(true);
  });

  it('sends calls in the name of the agent, for this customer', async () => {
    assist();
    reply(200, { ok: true });
    // The session's own values must win over these two, whatever the case of the names, while an
    // unrelated header passes through.
    const own = { authorization: 'Bearer other', 'X-Marevo-Assistance': 'other', 'x-trace': '1' };
    const answer = await apiFetch('/consumer/cart', { method: 'PUT', body: { lines: [], note: null }, headers: own });
    expect(answer).toMatchObject({ ok: true });
    expect(lastCall()).toEqual({
      url: 'https://api.test/consumer/cart',
      method: 'PUT',
      body: '{"lines":[],"note":null}',
      headers: {
        'content-type': 'application/json',
        authorization: 'Bearer agent-token',
        'x-marevo-assistance': 'context-1',
        'x-trace': '1',
      },
    });
  });

  it('reads public lists without the token, and sends nothing to closed paths', async () => {
    assist();
    reply(200, []);
    await apiFetch('/wards?city=1');
    expect(lastCall().headers).toEqual({ 'content-type': 'application/json' });

    // Being public covers only GET, so a POST to the same list is refused. The other path begins
    // with "/consumer/" but its ".." would lead out to "/agents/me". Both fail before `fetch`, so
    // the count stays at the one read above.
    const refused = { status: 403, message: 'This action is not available in assisted shopping.' };
    await expect(apiFetch('/wards', { method: 'POST' })).rejects.toMatchObject(refused);
    await expect(apiFetchLive('/consumer/../agents/me')).rejects.toMatchObject(refused);
    expect(server).toHaveBeenCalledTimes(1);
  });
});

// The last column holds the answer or the message of the error. An empty 200 counts as lost for a
// read, unless `mayBeEmpty` is set, but gives null for a write. `isRead` decides for a POST: a
// price that broke off is just no connection, while an order that broke off may have been placed.
it.each<[string, number, unknown, CallOptions, unknown]>([
  ['a list', 201, [1], {}, [1]],
  ['a write without a body', 200, '', { method: 'POST' }, null],
  ['a read that found nothing', 200, '', { mayBeEmpty: true }, null],
  ['a read that says it is empty', 204, '', {}, null],
  ['a read that broke off after the headers', 200, '', {}, 'No connection'],
  ['a read that broke off in the middle', 200, '{"lines":[{"id":"rice-5', {}, 'No connection'],
  ['a price that broke off', 200, '{"order_total":"95', { method: 'POST', isRead: true }, 'No connection'],
  ['an order that broke off', 200, '{"order":{"id', { method: 'POST' }, expect.stringMatching('may have gone through')],
])('answers %s', async (_, status, body, options, value) => {
  reply(status, body);
  expect(await apiFetch('/consumer/cart', options).catch((error: Error) => error.message)).toEqual(value);
});

// Only a text in `error` becomes the message: neither an object there nor a `message` beside it
// does. The body is kept only if it is an object, so the valid JSON text "down" gives null.
it.each([
  [200, 'Welcome', 'The server sent an answer the app could not read. Try again.', null],
  [500, '<html>', 'Request failed with status 500', null],
  [502, '"down"', 'Request failed with status 502', null],
  [400, { error: 'Sold out.' }, 'Sold out.', { error: 'Sold out.' }],
  [400, { error: { code: 1 } }, 'Request failed with status 400', { error: { code: 1 } }],
  [400, { error: null, message: 'No.' }, 'Request failed with status 400', { error: null, message: 'No.' }],
])('fails with %i %j', async (status, text, message, body) => {
  reply(status, text);
  await expect(apiFetch('/consumer/cart')).rejects.toMatchObject({ name: 'ApiError', status, message, body });
});

it('sends no write while offline', async () => {
  setOnline(false);
  await expect(apiFetch('/consumer/cart', { method: 'POST' })).rejects.toThrow(
    "No connection — cannot do this. Try again when you're back online.",
  );
  expect(server).not.toHaveBeenCalled();
});

it.each([
  ['GET', undefined, 20_000, false],
  ['POST', { place: 'order' }, 30_000, true],
  ['POST', { photo: 'x'.repeat(20_000) }, 120_000, true],
] as const)('gives up a stalled %s', async (method, body, limit, mayHaveReachedServer) => {
  jest.useFakeTimers();
  server.mockReturnValueOnce(new Promise(() => undefined));
  // Caught at once, so the failure does not count as an unhandled rejection while the clock is
  // moved on.
  const failure = apiFetchLive('/consumer/orders', { method, body }).catch((error: unknown) => error);
  await jest.advanceTimersByTimeAsync(limit - 1);
  // A settled `failure` would win this race, so "waiting" proves that the call is still open one
  // millisecond before its limit, for a GET at 19,999.
  expect(await Promise.race([failure, 'waiting'])).toBe('waiting');
  await jest.advanceTimersByTimeAsync(1);
  expect(await failure).toMatchObject({ name: 'RequestTimeoutError', mayHaveReachedServer });
  jest.useRealTimers();
});

describe('a challenge', () => {
  it('is put to the user once, then the call is sent once more', async () => {
    assist();
    const ask = jest.fn(async () => true);
    setAuthChallengeHandler(ask);
    reply(409, needsArea);
    reply(200, { placed: 1 });
    expect(await apiFetch('/consumer/checkout', { method: 'POST', body: { key: 'k1' } })).toEqual({ placed: 1 });
    expect(ask).toHaveBeenCalledWith({ kind: 'AREA', message: 'Choose an area first.' });
    expect(lastCall()).toMatchObject({ method: 'POST', body: '{"key":"k1"}' });

    // The call sent after a yes is marked as challenged, so its second refusal goes to the caller
    // without another question. That makes two questions in this test, one for each call.
    reply(409, needsArea);
    reply(409, needsArea);
    await expect(apiFetch('/consumer/home')).rejects.toMatchObject({ status: 409, message: 'Choose an area first.' });
    expect(ask).toHaveBeenCalledTimes(2);
  });

  // An agent can answer for the area but not for who the customer is, so a step-up fails unasked.
  // If the server gave no words for it, the agent is told who must confirm.
  it.each([
    ['area', 'declined', true, 409, needsArea, 1],
    ['step-up', 'of an agent', true, 403, needsStepUp, 0],
    ['step-up', 'of an agent, without a word', true, 403, { name: needsStepUp.name }, 0],
    ['step-up', 'of a customer', false, 403, needsStepUp, 1],
  ])('%s, %s, fails the call', async (_, __, isAssisted, status, body, asked) => {
    if (isAssisted) assist();
    const ask = jest.fn(async () => false);
    setAuthChallengeHandler(ask);
    reply(status, body);
    await expect(apiFetch('/consumer/cart')).rejects.toMatchObject({
      status,
      message: 'error' in body ? body.error : onlyTheCustomer,
    });
    expect(ask).toHaveBeenCalledTimes(asked);
    expect(server).toHaveBeenCalledTimes(1);
  });
});

describe('when the session changes', () => {
  // The new session has the same token, customer and assistance id as the former one. A call must
  // still be told apart by the session it began in.
  const next = () => {
    close();
    assist();
  };

  it.each<[string, () => void]>([
    [
      'the answer is on its way',
      () =>
        server.mockImplementationOnce(async () => {
          next();
          return new Response('{"name":"Amina"}');
        }),
    ],
    [
      'the body is read',
      () =>
        server.mockImplementationOnce(async () => {
          const response = new Response();
          // The switch comes after the headers have arrived but before the text is there.
          response.text = async () => {
            next();
            return '{"name":"Amina"}';
          };
          return response;
        }),
    ],
    [
      'the call gets no answer',
      () =>
        server.mockImplementationOnce(async () => {
          next();
          // The change of session must win over the network error, which the caller would
          // otherwise see.
          throw new TypeError('Failed to fetch');
        }),
    ],
    [
      'the user is asked',
      () => {
        reply(409, needsArea);
        setAuthChallengeHandler(async () => {
          next();
          // The yes comes too late: sending the call again would now act for the next session.
          return true;
        });
      },
    ],
  ])('while %s, the call of the former one fails', async (_, prepare) => {
    assist();
    prepare();
    await expect(apiFetch('/consumer/profile')).rejects.toThrow(changed);
    expect(server).toHaveBeenCalledTimes(1);
  });
});

describe('a customer who signed in here', () => {
  beforeEach(() => setAuthToken('customer-token', 'c1'));

  it('reads the last answer offline, but no empty list and no money', async () => {
    const read = async (path: string, body: unknown) => {
      reply(200, body);
      await apiFetch(path);
      // The second call finds no network, so what it returns is either the answer kept from the
      // first or the name of the error.
      server.mockRejectedValueOnce(new TypeError('Failed to fetch'));
      return apiFetch(path).catch((error: Error) => error.name);
    };
    expect(await read('/consumer/orders/o1', { id: 'o1' })).toMatchObject({ id: 'o1' });
    expect(await read('/consumer/search?q=rice', { results: [1] })).toMatchObject({ results: [1] });
    expect(await read('/consumer/search?q=tea', { results: [] })).toBe('NetworkUnavailableError');
    expect(await read('/consumer/orders/o1/payment', { due: 1 })).toBe('NetworkUnavailableError');

    // The token is the same but the account is not, so the order kept for c1 must not be shown.
    setAuthToken('customer-token', 'c2');
    server.mockRejectedValueOnce(new TypeError('Failed to fetch'));
    await expect(apiFetch('/consumer/orders/o1')).rejects.toThrow('No connection');
  });

  // A 401 ends the sign-in only if there was a token and the call was not itself a login.
  it.each([
    ['/consumer/cart', 'customer-token', 1],
    ['/auth/consumer/login/google', 'customer-token', 0],
    ['/consumer/cart', null, 0],
  ])('is signed out by a 401 of %s', async (path, token, calls) => {
    setAuthToken(token, 'c1');
    const signOut = jest.fn();
    setSessionRejectedHandler(signOut);
    reply(401);
    await expect(apiFetch(path)).rejects.toMatchObject({ status: 401 });
    expect(signOut).toHaveBeenCalledTimes(calls);
  });
});
