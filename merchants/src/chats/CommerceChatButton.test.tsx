/*
 * Renders the chat button and the card above a thread against a fake server and mocked navigation.
 * The shared helper sets up the signed-in member, the menus and the answers, and hands back the
 * requests sent, the mocked open and the answer table. The cases press buttons by their words,
 * then compare the route opened with the one expected and look at what was sent.
 */
import type { HumanChatThread } from '@marevo/ui';
import { screen } from '@testing-library/react-native';
import { setAuthToken } from '../api/clientSession';
import { MerchantNavigationContext } from '../navigation/MerchantNavigation';
import type { CommerceContext } from '../records/CommerceRecord';
import { capabilities } from '../testing/capabilities';
import { type Answers, openPart, press, refusal, settle } from '../testing/openScreen';
import { CommerceChatButton } from './CommerceChatButton';
import { CommerceThreadContext } from './CommerceThreadContext';

const SUPPORT = 'POST /chat/support';
const record = { type: 'PRODUCT', id: 'p1' } as const;
const shows = (text: string | RegExp) => screen.queryByText(text) !== null;

/**
 * The answers of a case are spread after GET /me, so a case may replace the member too. The merged
 * table is returned as the same object that the server got, which lets a case change an answer
 * between two presses.
 */
async function openAt(part: React.ReactNode, answers: Answers = {}, permissions = ['orders.manage']) {
  const open = jest.fn();
  const menus = { parentOf: () => null, routeAllowed: () => true, open };
  const me = { merchantId: 'm1', permissions, capabilities: capabilities() };
  const all: Answers = { 'GET /me': me, ...answers };
  const server = await openPart(<MerchantNavigationContext value={menus}>{part}</MerchantNavigationContext>, all, {
    assisted: false,
  });
  // The button renders nothing while the permissions are unknown, so pending answers have to
  // arrive before a case looks for it.
  await settle();
  return { ...server, open, answers: all };
}

it('asks for the same support case until it is open, and then for another', async () => {
  const { calls, open, answers } = await openAt(<CommerceChatButton record={record} label="Get help" />, {
    [SUPPORT]: () => refusal(503, ''),
  });
  await press('Get help');
  expect([shows('Marevo could not answer. Try again.'), open.mock.calls]).toEqual([true, []]);
  answers[SUPPORT] = { thread_id: 't1' };
  await press('Retry chat');
  expect(open).toHaveBeenCalledWith('ChatThread', { threadId: 't1' });
  await press('Get help');
  // Three presses sent three requests. The retry after the 503 repeats the first id, and the press
  // after the success carries a new one.
  const ids = calls(SUPPORT).map(({ body }) => body.clientRequestId);
  expect([ids[1], ids[2] === ids[0]]).toEqual([ids[0], false]);
  expect(calls(SUPPORT)[0]?.body).toMatchObject({ subject: 'Commercial help', commerce: record });
});

it('leads nowhere, without a word, once somebody else has signed in', async () => {
  // Signs somebody else in while the request is under way, so the answer arrives in another
  // session than the one that asked.
  const answer = () => {
    setAuthToken('of-somebody-else');
    return { thread_id: 't1' };
  };
  const chat = <CommerceChatButton peer record={record} label="Chat with shop" />;
  const { open, calls } = await openAt(chat, { 'POST /chat/wholesale-order': answer });
  await press('Chat with shop');
  expect(calls('POST /chat/wholesale-order')[0]?.body).toEqual({ purchaseOrderId: 'p1' });
  expect([open.mock.calls, screen.queryByRole('alert')]).toEqual([[], null]);
});

// Both rows run without permissions: an undefined mayChat falls back to orders.manage and hides
// the button, while true shows it regardless.
it.each([
  ['a member without orders', undefined, false],
  ['one whom the screen lets write', true, true],
])('is there for %s: %s', async (_, mayChat, isShown) => {
  await openAt(<CommerceChatButton record={record} label="Get help" mayChat={mayChat} />, {}, []);
  expect(shows('Get help')).toBe(isShown);
});

/**
 * Starts from a sold out product and lays the fields of a row over it. The cast is needed because
 * the rest of the thread is left out.
 */
const about = (fields: Partial<CommerceContext>) =>
  ({
    commerce_context: {
      type: 'PRODUCT',
      id: 'p1',
      name: 'Rice',
      photo_url: null,
      price: '5000.00',
      status: 'SOLD_OUT',
      ...fields,
    },
  }) as unknown as HumanChatThread;

it.each([
  [
    'a product',
    { offerId: 'f1' },
    ['Listing price: UGX 5,000', 'sold out'],
    ['ProductWorkspace', { merchantProductId: 'p1', offerId: 'f1' }],
  ],
  [
    'an asset',
    { type: 'ASSET', vertical: 'MOTORS' },
    ['Listing price: UGX 5,000'],
    ['AssetInventory', { listingId: 'p1', vertical: 'MOTORS' }],
  ],
  [
    'an order',
    { type: 'PURCHASE_ORDER', side: 'SELLER' },
    ['Recorded goods total: UGX 5,000'],
    ['PurchaseOrder', { id: 'p1', side: 'SELLER' }],
  ],
] as const)('tells that a thread is about %s, and leads there', async (_, fields, texts, place) => {
  const { open } = await openAt(<CommerceThreadContext thread={about(fields)} />);
  expect(texts.map(shows)).toEqual(texts.map(() => true));
  await press(/^(See order|Open listing)$/);
  expect(open).toHaveBeenCalledWith(...place);
});
