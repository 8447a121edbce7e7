/*
 * Checks the three fetch functions against a replaced global fetch, first within an agent's
 * session and then with a merchant's token. Tests queue answers with reply, make a call, then look
 * at the result or at what lastCall saw. Session, token, base URL and handlers are module state
 * that outlives a test, so they are set or cleared around each one.
 */
import { resetDevice } from '@marevo/device/testing';
import { SessionChangedError, setAuthChallengeHandler, setOnline } from '@marevo/ui';
import { apiFetch, apiFetchLive, apiFetchText } from './apiFetch';
import {
  beginAssistedWholesale,
  getAuthToken,
  getBaseUrl,
  isAssistedWholesale,
  setAuthToken,
  setBaseUrl,
} from './clientSession';
import { setSessionRejectedHandler } from './sessionRejection';

/**
 * The spy lasts for the whole file; mockReset before each test drops answers that an earlier one
 * left in the queue.
 */
const server = jest.spyOn(globalThis, 'fetch');
/**
 * Queues one answer. A string is sent as it stands, to play a broken or empty body; other values
 * become JSON.
 */
const reply = (status: number, body: unknown) =>
  server.mockImplementationOnce(
    async () => new Response(typeof body === 'string' ? body : JSON.stringify(body), { status }),
  );

/**
 * Passing the headers through Headers puts their names in lower case, so tests can compare them
 * whatever form the request used.
 */
function lastCall() {
  const [url, request] = server.mock.lastCall ?? [];
  return {
    url,
    method: request?.method,
    body: request?.body,
    headers: Object.fromEntries(new Headers(request?.headers)),
  };
}

/**
 * Starts as a no-op, because afterEach calls it even when no session was ever opened.
 */
let close: () => void = () => undefined;
const assist = () => {
  close = beginAssistedWholesale('agent-token', 'context-1', 'https://agents.test');
};

beforeEach(() => {
  resetDevice();
  server.mockReset();
  setBaseUrl('https://merchants.test');
  setOnline(true);
});

afterEach(() => {
  close();
  setAuthToken(null);
  setSessionRejectedHandler(null);
  setAuthChallengeHandler(null);
});

describe('an agent who buys for a business', () => {
  beforeEach(assist);

  // A second begin throws and leaves the first session in place. Calling an old closer again does
  // nothing, even when a new session with the same token and context has begun.
  it('has one session, which ends once', () => {
    const closeFirst = close;
    expect(() => beginAssistedWholesale('t', 'context-2', '')).toThrow('Close the previous shopping session.');
    expect([getAuthToken(), getBaseUrl()]).toEqual(['context-1', 'https://agents.test']);
    closeFirst();
    expect([isAssistedWholesale(), getBaseUrl()]).toEqual([false, 'https://merchants.test']);
    assist();
    closeFirst();
    expect(isAssistedWholesale()).toBe(true);
  });

  // The caller's own authorization header is dropped: the agent's token and context id are sent in
  // its place.
  it('sends calls to the agent path, under their own rights', async () => {
    reply(200, { purchase_order_id: 'p1' });
    const options = { method: 'PATCH', body: { cost_centre: 'Shop' }, headers: { authorization: 'other' } } as const;
    const answer = await apiFetch('/merchants/wholesale/purchase-orders/p1', options);
    expect(answer).toMatchObject({ purchase_order_id: 'p1' });
    expect(lastCall()).toEqual({
      url: 'https://agents.test/agents/wholesale-discovery/purchase-orders/p1',
      method: 'PATCH',
      body: '{"cost_centre":"Shop"}',
      headers: {
        'content-type': 'application/json',
        authorization: 'Bearer agent-token',
        'x-marevo-assistance': 'context-1',
      },
    });
  });

  // A list field becomes [] whether it is null, like history, or missing, like lines; note is no
  // list and stays null.
  it('reads an empty list where the answer has none', async () => {
    reply(200, { note: null, history: null });
    const read = { note: null, history: [], lines: [] };
    expect(await apiFetch('/merchants/wholesale/purchase-orders/p1')).toMatchObject(read);
  });

  // The closed path gives 403 although the phone is offline, as the path is checked before the
  // network. The shopping list route is open, so that write gets as far as the network check.
  it('sends nothing to closed paths, and no write while offline', async () => {
    setOnline(false);
    await expect(apiFetch('/merchants/wholesale/rfqs')).rejects.toMatchObject({
      status: 403,
      message: 'This action is not available for assisted wholesale shopping yet.',
    });
    await expect(apiFetch('/merchants/wholesale/shopping-lists', { method: 'POST' })).rejects.toThrow('cannot do this');
    await expect(apiFetchText('/merchants/export')).rejects.toMatchObject({ status: 403 });
    expect(server).not.toHaveBeenCalled();
  });

  // A body that isn't JSON gives 502 whatever the server answered, so a 500 with an HTML page
  // becomes 502. With readable JSON the status stays, and the server's own error text wins over a
  // general one.
  it.each([
    [200, '', 502, 'Marevo sent an incomplete answer. Try again.'],
    [500, '<html>', 502, 'Marevo sent an incomplete answer. Try again.'],
    [409, { error: 'The price changed.' }, 409, 'The price changed.'],
    [404, {}, 404, 'Could not find goods. Try again.'],
    [503, {}, 503, 'Marevo could not answer. Try again.'],
  ])('fails with %i %j', async (answered, body, status, message) => {
    reply(answered, body);
    await expect(apiFetch('/merchants/me')).rejects.toMatchObject({ status, message });
  });

  // The 403 body has no error field, so the text comes from the write branch of the answer rules
  // and not from the one about finding goods.
  it('blames no goods for a payment that was refused without a reason', async () => {
    reply(403, {});
    const pay = apiFetch('/merchants/wholesale/purchase-orders/p1/pay', { method: 'POST', body: {} });
    await expect(pay).rejects.toThrow('Marevo did not accept this, and gave no reason.');
  });

  // Neither answer proves that the server did nothing, so the message has to say so before the
  // user tries again.
  it.each([
    [200, '<html>'],
    [504, {}],
  ])('says of a write that it may have gone through, after %i %j', async (answered, body) => {
    reply(answered, body);
    const write = apiFetch('/merchants/wholesale/shopping-lists', { method: 'POST' });
    await expect(write).rejects.toThrow('It may have gone through');
  });

  // A 204 is settled before the body is parsed and gives null. A 200 promises JSON, so an empty
  // body counts as unreadable.
  it('takes a write for done that is answered with no content, and an empty text for a lost answer', async () => {
    server.mockResolvedValueOnce(new Response(null, { status: 204 }));
    const check = () => apiFetch('/merchants/wholesale/purchase-orders/p1/payment-status', { method: 'POST' });
    await expect(check()).resolves.toBeNull();
    reply(200, '');
    await expect(check()).rejects.toThrow('It may have gone through');
  });

  // The session is swapped while fetch runs, for one with equal token, context and address.
  // Comparing those values would not notice, so the guard has to tell the sessions themselves
  // apart.
  it('drops the answer of an ended session, also when an equal one follows', async () => {
    server.mockImplementationOnce(async () => {
      close();
      assist();
      return new Response('{"name":"Kato Stores"}');
    });
    await expect(apiFetch('/merchants/me')).rejects.toEqual(new SessionChangedError('Shopping session changed.'));
  });
});

describe('a merchant who signed in here', () => {
  beforeEach(() => setAuthToken('merchant-token'));

  // A Response with status 204 can't be built with a body, so null is passed on unserialised. The
  // merchant's answer is then undefined, where an agent's write gives null.
  it.each([
    [204, null, undefined],
    [200, { ok: 1 }, { ok: 1 }],
  ])('takes the answer %i %j', async (status, body, answer) => {
    server.mockResolvedValueOnce(new Response(body && JSON.stringify(body), { status }));
    expect(await apiFetchLive('/merchants/hours')).toEqual(answer);
    expect(lastCall().headers).toMatchObject({ authorization: 'Bearer merchant-token' });
  });

  // Unlike for an agent, an unreadable 503 keeps its status and a 404 without a reason names the
  // number; the unreadable success still turns into 502.
  it.each([
    [200, 'Hello', 502, 'Marevo sent an incomplete answer. Check the connection and try again.'],
    [503, '<html>', 503, 'Marevo could not answer. Try again.'],
    [404, {}, 404, 'Request failed with status 404'],
    [422, { error: 'Too many.' }, 422, 'Too many.'],
  ])('is told of %i %j', async (answered, body, status, message) => {
    reply(answered, body);
    await expect(apiFetchLive('/merchants/me')).rejects.toMatchObject({ status, message });
  });

  // A 401 from a login means that the sign-in was refused, not that a session ended, so the
  // handler must stay quiet there. Both calls still fail with 401.
  it.each([
    ['/merchants/me', 1],
    ['/auth/consumer/login', 0],
  ])('is signed out by a 401 of %s', async (path, calls) => {
    const signOut = jest.fn();
    setSessionRejectedHandler(signOut);
    reply(401, {});
    await expect(apiFetchLive(path)).rejects.toMatchObject({ status: 401 });
    expect(signOut).toHaveBeenCalledTimes(calls);
  });

  // Both queued answers are challenges. The user meets the first, the call is repeated, and the
  // second is thrown as an error: one question, two requests.
  it('meets a challenge once', async () => {
    const ask = jest.fn(async () => true);
    setAuthChallengeHandler(ask);
    const challenge = { name: 'StepUpRequiredError', error: 'Confirm it is you.' };
    reply(403, challenge);
    reply(403, challenge);
    await expect(apiFetchLive('/merchants/me', { method: 'PUT' })).rejects.toThrow('Confirm it is you.');
    expect([ask.mock.calls.length, server.mock.calls.length]).toEqual([1, 2]);
  });

  // The token changes while the request is under way, so the answer, though a good 200, belongs to
  // the earlier sign-in and is refused.
  it('is not given the answer of another sign-in', async () => {
    server.mockImplementationOnce(async () => {
      setAuthToken('other');
      return new Response('{}');
    });
    await expect(apiFetchLive('/merchants/me')).rejects.toThrow('Session changed during request.');
  });
});
