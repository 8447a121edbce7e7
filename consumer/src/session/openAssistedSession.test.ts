/*
 * Runs whole assisted sessions against fake timers and a faked `fetch`, with the API client, the
 * PIN record and a query cache behind them. Each test opens a session for one customer, then moves
 * the clock or closes it, and looks at what becomes of the calls, questions, PINs and reads still
 * under way. Sessions share module state, so one has to be closed before the next can open. The
 * clock is moved asynchronously because calls and exits settle over several promises.
 */
import { keyValueStore } from '@marevo/device';
import { resetDevice } from '@marevo/device/testing';
import { configureOfflineStorage, scopedKey, setOnline } from '@marevo/ui';
import { readNow, waitingWrites } from '@marevo/ui/client';
import { QueryClient } from '@tanstack/react-query';
import { apiFetch } from '../api/apiFetch';
import { postCheckout } from '../api/calls/checkout';
import { isAssistedCommerce } from '../api/clientSession';
import type { AreaPrompt } from './areaQuestion';
import { openAssistedSession } from './openAssistedSession';
import { deliveryPinKeeper, getDeliveryPin, saveDeliveryPin } from './savedDeliveryPins';

const server = jest.spyOn(globalThis, 'fetch');
const onExit = jest.fn();
const refuse = () =>
  server.mockImplementationOnce(
    async () => new Response('{"name":"AreaSelectionRequiredError","error":"No area."}', { status: 409 }),
  );
let prompt: AreaPrompt | null = null;
/**
 * Does nothing until a session opens. `afterEach` calls it as well, so a test that closes its own
 * session closes it twice.
 */
let close: () => void = () => undefined;

/**
 * Negative `seconds` give a session whose end has already passed. The PIN account is built from
 * membership and customer, so opening 'c1' again leads back to the same record, and 'c2' to
 * another.
 */
function open(seconds = 60, customer = 'c1', queries = new QueryClient()) {
  close = openAssistedSession({
    context: {
      id: 'a1',
      membership_id: 'm1',
      customer_id: customer,
      expires_at: new Date(Date.now() + seconds * 1000).toISOString(),
    },
    agentToken: 't1',
    apiBase: 'https://api.test',
    onExit,
    queries,
    showAreaPrompt: (next) => {
      prompt = next;
    },
  });
}

beforeEach(() => {
  jest.useFakeTimers();
  resetDevice();
  setOnline(true);
  server.mockReset();
  onExit.mockReset();
});

afterEach(() => {
  close();
  jest.useRealTimers();
});

// The second refusal answers the first question with false, so the older call fails with the
// server's own message. `onDone(true)` then sends the newer call again: two refused calls and one
// repeat make three.
it('asks once for an area when two calls need one: the newer call waits for it', async () => {
  open();
  refuse();
  refuse();
  const older = apiFetch('/consumer/home').catch((error: Error) => error.message);
  const newer = apiFetch('/consumer/cart');
  expect(await older).toBe('No area.');
  server.mockImplementationOnce(async () => new Response('{"items":[]}'));
  prompt?.onDone(true);
  expect(await newer).toEqual({ items: [] });
  expect(prompt).toBeNull();
  expect(server).toHaveBeenCalledTimes(3);
});

it('ends a waiting call with the session, and serves the next customer', async () => {
  open();
  // The failed opening throws before `close` is assigned, so `close` still belongs to the first
  // session.
  expect(() => open()).toThrow('Close the current customer first.');
  refuse();
  const waiting = apiFetch('/consumer/home').catch((error: Error) => error.message);
  await jest.advanceTimersByTimeAsync(0);
  expect(prompt?.message).toBe('No area.');
  close();
  // Closing answers the question with false, but the call goes on only after the session has
  // changed, so it reports that and not the missing area.
  expect(await waiting).toBe('Account changed. Open the page again.');
  expect([prompt, isAssistedCommerce()]).toEqual([null, false]);
  open();
  expect(isAssistedCommerce()).toBe(true);
});

it('keeps the customer’s data apart from what the phone keeps for the agent', () => {
  configureOfflineStorage({ storage: keyValueStore, app: 'agents', scope: () => 'grace' });
  open();
  expect(scopedKey('chat', 't1')).toBe('marevo_consumer_chat_anon_t1');
});

it('finds the delivery PINs of a customer again, and of no other', async () => {
  open();
  await saveDeliveryPin('o1', '4821');
  close();
  expect(await getDeliveryPin('o1')).toBeNull();
  open(60, 'c2');
  expect(await getDeliveryPin('o1')).toBeNull();
  close();
  open();
  expect(await getDeliveryPin('o1')).toBe('4821');
});

it.each([
  ['at its end', 20, 20_000],
  ['at once when its end has passed', -5, 0],
])('asks to leave %s', async (_, seconds, after) => {
  open(seconds);
  if (after > 0) {
    await jest.advanceTimersByTimeAsync(after - 1);
    expect(onExit).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
  }
  // `end` awaits the open writes and the PIN queue before it calls `onExit`, so those promises
  // need a turn even when no time passes.
  await jest.advanceTimersByTimeAsync(0);
  expect(onExit).toHaveBeenCalledTimes(1);
});

// The order goes out at 19 s and is answered at 29 s, past the limit of 20 s. At 24 s a new call
// is refused without reaching `fetch`, and the agent is not yet asked to leave. By 30 s the PIN is
// saved and `onExit` has run.
it('lets an order that is being placed come to its end, keeps its PIN, and begins nothing else', async () => {
  open(20);
  server.mockImplementationOnce(async () => {
    await new Promise((resolve) => setTimeout(resolve, 10_000));
    return new Response('{"deliveryPin":"4821"}');
  });
  const placeOrder = async () => {
    const { deliveryPin } = await apiFetch<{ deliveryPin: string }>('/consumer/checkout', { method: 'POST' });
    await saveDeliveryPin('o1', deliveryPin);
  };
  await jest.advanceTimersByTimeAsync(19_000);
  const placing = placeOrder();
  await jest.advanceTimersByTimeAsync(5_000);
  await expect(apiFetch('/consumer/cart')).rejects.toThrow('The time limit is over. Open the shop again.');
  expect([server.mock.calls.length, onExit.mock.calls.length]).toEqual([1, 0]);

  await jest.advanceTimersByTimeAsync(6_000);
  await placing;
  expect(onExit).toHaveBeenCalledTimes(1);
  close();
  open();
  expect(await getDeliveryPin('o1')).toBe('4821');
});

it.each([
  ['5 seconds before the end', 15_000],
  ['at the end', 20_000],
])('sends what still waits %s', async (_, after) => {
  open(20);
  const send = jest.fn(() => void apiFetch('/consumer/cart/items', { method: 'PUT' }));
  await jest.advanceTimersByTimeAsync(after - 1);
  server.mockResolvedValue(new Response('{}'));
  // Added one millisecond before the moment under test, so that no earlier step can have sent it.
  waitingWrites.add(send);
  await jest.advanceTimersByTimeAsync(1);
  waitingWrites.delete(send);
  expect(server).toHaveBeenCalledTimes(1);
});

it('keeps the PIN of an order whose answer comes after the agent has left', async () => {
  open();
  server.mockImplementationOnce(async () => {
    close();
    return new Response('{"order":{"order_id":"o1"},"deliveryPin":"4821"}');
  });
  // The keeper takes the account before the order is sent. By the time the answer comes, `close`
  // has set the account to null, and `saveDeliveryPin` would keep nothing.
  const keepPin = deliveryPinKeeper();
  const placing = postCheckout({}, ({ order, deliveryPin = '' }) => keepPin(order.order_id, deliveryPin));
  await expect(placing).rejects.toThrow('Account changed. Open the page again.');
  open();
  expect(await getDeliveryPin('o1')).toBe('4821');
});

it('lets no read succeed that the end of its session has cut off: a payment would go out on the copy from before', async () => {
  const queries = new QueryClient({ defaultOptions: { queries: { retry: false, networkMode: 'always' } } });
  open(60, 'c1', queries);
  const payment = { queryKey: ['payment'], queryFn: () => apiFetch('/consumer/orders/o1/payment') };
  server.mockResolvedValueOnce(new Response('{"paid":false}'));
  await readNow(queries, payment);
  // This read never gets an answer, so only `close` can end it. It must reject, and not resolve
  // with the `{"paid":false}` cached by the first read.
  server.mockReturnValueOnce(new Promise(() => undefined));
  const reading = readNow(queries, payment);
  close();
  await expect(reading).rejects.toThrow();
});
