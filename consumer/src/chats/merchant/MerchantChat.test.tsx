/*
 * Runs the merchant chat inside the real app stack, with only `fetch` replaced by a small
 * in-memory server. `sent` records each posted message, including refused ones, while `held` keeps
 * what the server accepted, so a test can tell a repeated request from a duplicated message. The
 * tests cover lost answers, refusals, and the links to a product or an order. The screen is opened
 * before each test, and some tests leave it and come back.
 */
import { resetDevice } from '@marevo/device/testing';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { setAuthToken } from '../../api/clientSession';
import type { ConsumerRouteParams } from '../../navigation/routes';
import { AppStack } from '../../shell/AppStack';

interface Sent {
  body: string;
  client_message_id: string;
  photos?: { dataBase64: string }[];
}

const container = createNavigationContainerRef<ConsumerRouteParams>();
let queries: QueryClient;
let sent: Sent[];
/** What the server holds, by client id. */
let held: Map<string, string>;
/**
 * Makes the server store a message and still answer 504, as if its answer got lost on the way.
 */
let losesAnswers: boolean;
/** What all messages are about. */
let orderId: string | undefined;

const json = (answer: unknown, status = 200) => new Response(JSON.stringify(answer), { status });

async function serve(url: string, { method, body }: RequestInit = {}): Promise<Response> {
  if (url.endsWith('/state')) return json({ photos: { allowed: true } });
  // Products and orders are answered with 404, and other unrelated calls with an empty object.
  if (!url.endsWith('/consumer/messages/t1')) return json({}, /\/(products|orders)\//.test(url) ? 404 : 200);
  if (method !== 'POST') {
    const created_at = new Date().toISOString();
    const message = { mine: true, created_at, order_id: orderId };
    return json([...held].map(([id, body]) => ({ ...message, message_id: `server-${id}`, body })));
  }
  const message: Sent = JSON.parse(String(body));
  sent.push(message);
  // Six digits in a row stand in for the phone number rule. The message is already in `sent` by
  // now but never reaches `held`.
  if (/\d{6}/.test(message.body)) return json({ reason: 'MESSAGE_NOT_SENT', error: 'It holds a phone number.' }, 422);
  // Keyed by the client's id, so sending the same message twice leaves one entry.
  held.set(message.client_message_id, message.body);
  return json({}, losesAnswers ? 504 : 200);
}

const openChat = () => act(async () => container.navigate('MerchantChat', { threadId: 't1', title: 'Kato' }));
const leave = () => act(async () => container.goBack());
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Message'), text);
const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));
const editButton = () => screen.queryByRole('button', { name: 'Edit the message' });

beforeEach(async () => {
  resetDevice();
  setAuthToken(null);
  setAuthToken('token', 'customer');
  sent = [];
  held = new Map();
  losesAnswers = false;
  orderId = undefined;
  jest.spyOn(globalThis, 'fetch').mockImplementation((url, init) => serve(String(url), init));
  // Without retries a failed query shows its error at once.
  queries = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  render(
    <QueryClientProvider client={queries}>
      <NavigationContainer ref={container}>
        <AppStack assisted={false} />
      </NavigationContainer>
    </QueryClientProvider>,
  );
  await openChat();
  // The photo button shows that the state has been read and allows photos; the tests build on
  // that.
  await screen.findByRole('button', { name: 'Add a photo' });
});

afterEach(() => {
  queries.clear();
  jest.restoreAllMocks();
});

it('keeps a message whose answer was lost, and settles it by sending the same one again', async () => {
  losesAnswers = true;
  type('Is it fresh?');
  await press('Send');
  await screen.findByRole('button', { name: 'Retry' });
  await leave();
  // The screen is really gone, so the unsent message has to outlive its components.
  expect(screen.queryByLabelText('Message')).toBeNull();

  losesAnswers = false;
  await openChat();
  // Nobody presses Retry here: reopening the chat must send the message again by itself.
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Retry' })).toBeNull());
  expect(await screen.findAllByText('Is it fresh?')).toHaveLength(1);
  // Two requests but one held message prove that the repeat carried the same client id.
  expect(sent).toHaveLength(2);
  expect([...held.values()]).toEqual(['Is it fresh?']);
});

it('gives back a refused message with its photos, but never over one that is being written', async () => {
  await press('Add a photo');
  await screen.findByLabelText('Photo 1 to send');
  type('Call 0701234567');
  await press('Send');
  await screen.findByText('It holds a phone number.');
  expect(screen.queryByRole('button', { name: 'Retry' })).toBeNull();
  expect(screen.queryByLabelText('Photo 1 to send')).toBeNull();

  // A started draft hides the edit button, because taking the refused message back would replace
  // the draft. Clearing the field brings the button back.
  type('Wait');
  expect(editButton()).toBeNull();
  type('');
  await leave();
  await openChat();
  await press('Edit the message');
  // Text and photo return together, and the refusal notice goes away with the message.
  expect(screen.getByLabelText('Message').props.value).toBe('Call 0701234567');
  screen.getByLabelText('Photo 1 to send');
  expect(screen.queryByText('It holds a phone number.')).toBeNull();

  type('Is this the one?');
  await press('Send');
  // The corrected message keeps the refused one's photos but needs a new client id, as it is a
  // different message.
  const [refused, corrected] = sent;
  expect(corrected).toMatchObject({ body: 'Is this the one?', photos: refused?.photos });
  expect(corrected?.photos).toHaveLength(1);
  expect(corrected?.client_message_id).not.toBe(refused?.client_message_id);
});

it('opens the product that it is about at this shop, and not at another one', async () => {
  // Sets the params on the open screen, as if it had been reached from a product of this shop.
  await act(async () => container.setParams({ merchantId: 'owino', productId: 'p1' }));
  await press('Open product');
  const { name, params } = container.getCurrentRoute() ?? {};
  expect([name, params]).toEqual(['ProductDetail', { productId: 'p1', merchantId: 'owino' }]);
});

it('leads to the order that its messages were about, and ties the next one to none', async () => {
  held.set('m1', 'Is it fresh?');
  orderId = 'order-ab12cd';
  // Fetches the changed thread now instead of waiting for the next poll.
  await act(async () => queries.invalidateQueries());
  await screen.findByText('This chat was about order AB12CD.');
  type('Thank you');
  await press('Send');
  // The earlier order is only shown and linked; a new message must not be tied to it silently.
  expect(sent.at(-1)).not.toHaveProperty('order_id');
  await press('Open order');
  expect(container.getCurrentRoute()).toMatchObject({ name: 'OrderDetail', params: { orderId } });
});
