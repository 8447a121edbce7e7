/*
 * Opens the whole catalogue screen against a table of prepared answers and checks paging,
 * searching, a failed repeat of the read, the request to become a regular buyer and an order left
 * unanswered. An answer is a value or a function, keyed by method and path, and `calls` returns
 * the requests made to one of them. Several tests change the table while the screen is open, so
 * they rely on the screen using that same object.
 */
import { cipher, keyValueStore, secureStore } from '@marevo/device';
import { configureOfflineStorage, createNativeOfflineSealer, setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { getAuthToken } from '../api/clientSession';
import type { DirectOrderDraft } from '../records/DirectOrderDraft';
import { type Answers, noAnswer, openScreen, press, refusal, settle } from '../testing/openScreen';
import { keptOrder } from './directOrder/keptOrder';

const CATALOGUE = 'GET /wholesalers/s1/catalogue';
const shop = { business_name: 'Owino Traders', area: null, city: 'Kampala', free_delivery: null };
/**
 * Three pages follow from this: offset 0 leads to 30, 30 to 60, and 60 has no next. The product
 * names carry the offset, so a text on the screen tells which page was read.
 */
const page = (offset: number) => ({
  wholesaler: shop,
  relationship: null,
  products: [
    {
      merchant_product_id: `p${offset}`,
      wholesale_offer_id: `o${offset}`,
      name: `Goods from ${offset}`,
      price_at_minimum: { unit_price: '112000.00', quantity: 2 },
      price_per: 'sack',
      available_stock: 40,
      order_multiple: 0,
    },
  ],
  next_offset: offset < 60 ? offset + 30 : null,
});
/**
 * Takes the offset from the query string, so one entry serves each page.
 */
const pages: Answers = { [CATALOGUE]: ({ query }: { query: string }) => page(Number(/offset=(\d+)/.exec(query)?.[1])) };

/**
 * Waits for the first goods, so that a test can press buttons at once.
 */
const openShop = async (answers = pages) => {
  const opened = await openScreen('WholesalerCatalogue', { merchantId: 's1' }, answers);
  await screen.findByText('Goods from 0');
  return opened;
};

it('pages through the goods of a shop and back', async () => {
  await openShop();
  await press('More products');
  await press('More products');
  expect(screen.getByText('Goods from 60')).toBeVisible();
  // At offset 60 `next_offset` is null, which takes the button away.
  expect(screen.queryByText('More products')).toBeNull();
  await press('Previous products');
  expect(screen.getByText('Goods from 30')).toBeVisible();
  // `order_multiple` is 0 here, so no part about groups follows.
  expect(screen.getByText('40 available · buy at least 2')).toBeVisible();
});

it('keeps the shop in its place while somebody types, and searches from the first page', async () => {
  const { calls } = await openShop();
  await press('More products');
  const field = screen.getByLabelText('Find goods in this shop');
  fireEvent.changeText(field, 'rice ');
  expect(screen.getAllByText('Owino Traders').length).toBeGreaterThan(0);
  // The goods vanish before the field is submitted, while the shop's name stays.
  expect(screen.queryByText('Goods from 30')).toBeNull();
  fireEvent(field, 'submitEditing');
  await settle();
  // The offset was 30 before the typing; 0 shows that new words go back to the first page.
  expect(calls(CATALOGUE).at(-1)?.query).toBe('q=rice&offset=0&categoryId=');
});

it('keeps the goods when they can’t be read again after a moment offline', async () => {
  // A copy, as the refusal set below would otherwise reach the later tests through `pages`.
  const answers = { ...pages };
  await openShop(answers);
  answers[CATALOGUE] = refusal(503, 'Busy.');
  // Going offline and back makes the screen read again, this time into the refusal.
  for (const online of [false, true]) {
    act(() => setOnline(online));
    await settle();
  }
  expect(screen.getByText('Could not open this shop')).toBeVisible();
  expect(screen.getByText('Goods from 0')).toBeVisible();
});

/**
 * Without this permission neither the button for asking nor the kept order would appear.
 */
const me = { merchantId: 'm1', permissions: ['purchasing.place'], capabilities: { merchantId: 'm1', features: [] } };

it('asks once to become a regular buyer, although the answer is lost', async () => {
  let relationship: { status: string } | null = null;
  const ASK = 'POST /relationships/request/s1';
  const answers: Answers = {
    'GET /me': me,
    [CATALOGUE]: () => ({ ...page(0), relationship }),
    // Records the request and then gives no answer. The next read of the catalogue carries the new
    // relationship, which is how the screen learns that the request got through.
    [ASK]: () => {
      relationship = { status: 'REQUESTED' };
      return noAnswer();
    },
  };
  const { calls } = await openScreen('WholesalerCatalogue', { merchantId: 's1' }, answers, { assisted: false });
  await press('Shop details');
  await press('Ask to become a regular buyer');
  expect(screen.getByText('Waiting for the shop to respond')).toBeVisible();
  // The lost answer must not lead to a second request.
  expect(calls(ASK)).toHaveLength(1);
});

describe('an order that was never answered', () => {
  // Quantities 4 and 2 make the “2 products · 6 selling units” expected below.
  const order = {
    seller_merchant_id: 's1',
    operation_id: 'op-1',
    lines: [{ quantity: 4 }, { quantity: 2 }],
    note: 'x',
  };
  beforeAll(() =>
    configureOfflineStorage({
      storage: keyValueStore,
      app: 'merchants',
      scope: getAuthToken,
      sealer: createNativeOfflineSealer('test', secureStore, cipher),
    }),
  );

  /** Opening the screen empties the phone, so the order is put there while the screen asks who the member is. */
  const open = (kept: Partial<DirectOrderDraft>, answers: Answers = {}) => {
    // Replaces itself before writing, so a later `GET /me` can't put the order back after it was
    // removed. The answer waits for the write, so the order is on the phone by the time the member
    // is known.
    answers['GET /me'] = async () => {
      answers['GET /me'] = me;
      await keptOrder('m1', 's1').write(kept as DirectOrderDraft);
      return me;
    };
    // `Object.assign` fills the caller's own object, so an answer that a test changes afterwards
    // reaches the screen.
    return openScreen('WholesalerCatalogue', { merchantId: 's1' }, Object.assign(answers, pages), { assisted: false });
  };

  it('goes out again as it was, and is forgotten once the server has it', async () => {
    const answers: Answers = { 'POST /purchase-orders': refusal(503, 'Busy.') };
    const { calls, container } = await open(order, answers);
    expect(screen.getByText('2 products · 6 selling units')).toBeVisible();
    await press('Check and open my order');
    expect(screen.getByRole('alert')).toBeVisible();
    answers['POST /purchase-orders'] = { purchase_order_id: 'po-1' };
    await press('Check and open my order');
    // Both sends must carry the same `operation_id`, by which the server can tell that they are
    // one order.
    expect(calls('POST /purchase-orders').map(({ body }) => body)).toEqual([order, order]);
    expect(container.getCurrentRoute()).toMatchObject({ name: 'PurchaseOrder', params: { id: 'po-1', side: 'BUYER' } });
    expect(await keptOrder('m1', 's1').read()).toBeNull();
  });

  it('says when the shop may have changed its terms', async () => {
    await open(order, { 'POST /purchase-orders': refusal(422, 'Price changed.') });
    await press('Check and open my order');
    expect(screen.getByText(/^These goods or terms may have changed/)).toBeVisible();
  });

  it.each([
    ['of another shop', { ...order, seller_merchant_id: 's2' }],
    ['without its identifier', { ...order, operation_id: '' }],
    ['without goods', { ...order, lines: [] }],
  ])('is not sent when it is one %s', async (_, kept) => {
    // Each draft is stored under m1 and s1, so its content alone makes it unfit. The card with the
    // send button must not be rendered for it.
    await open(kept);
    expect(screen.getByText('Could not verify your earlier order. Contact Marevo Support.')).toBeVisible();
    expect(screen.queryByText('Check and open my order')).toBeNull();
  });
});
