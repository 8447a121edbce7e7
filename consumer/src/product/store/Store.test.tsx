/*
 * Opens the store screen against prepared server answers and checks what a customer or an agent
 * sees and which requests go out. A test changes a later answer by writing to the `answers` that
 * `openStore` returns, and must do so before the press or typing that causes the request.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { act } from 'react';
import { type Answers, noAnswer, openScreen, press, refusal, settle } from '../../testing/openScreen';

const SHOP = '/consumer/merchants/shop-1';
const CATALOGUE = `GET ${SHOP}/catalog`;
const PREFERENCES = 'GET /consumer/merchant-preferences';

/**
 * `fields` is spread last, so it overrides the defaults or adds to them.
 */
const listing = (id: string, fields: object = {}) => ({
  merchant_product_id: id,
  product_id: `product-${id}`,
  name: `Item ${id}`,
  price: '5000.00',
  availability_status: 'AVAILABLE',
  ...fields,
});

/**
 * By default the shop has one product and no preferences are set; `answers` replaces these request
 * by request.
 */
async function openStore(answers: Answers = {}, options?: { assisted: boolean }) {
  const all: Answers = {
    [`GET ${SHOP}/profile`]: { merchant_id: 'shop-1', business_name: 'Kasozi', business_description: 'Groceries' },
    [CATALOGUE]: { items: [listing('a')], total: 1 },
    [PREFERENCES]: [],
    ...answers,
  };
  const shop = await openScreen('Store', { merchantId: 'shop-1' }, all, options);
  await settle(); // the first test of a run also loads the screen
  return { ...shop, answers: all };
}

it('reads the shelves page by page, and shows a product of two pages once', async () => {
  const { answers, calls } = await openStore({
    [CATALOGUE]: { items: [listing('a'), listing('b')], total: 7, next_cursor: 'b' },
  });
  expect(await screen.findByText('7 products')).toBeVisible();
  // The second page fails: the button gives way to an alert with its own retry.
  answers[CATALOGUE] = refusal(503, 'Later');
  await press('Show more products');
  expect(screen.getByText('Could not load more products.')).toBeVisible();
  expect(screen.queryByText('Show more products')).toBeNull();
  // Item b comes again, so four rows make three products. Without a `next_cursor` the catalogue
  // ends here.
  answers[CATALOGUE] = { items: [listing('b'), listing('c')] };
  await press('Try again');
  expect(screen.getAllByRole('link', { name: /^Item/ })).toHaveLength(3);
  expect(screen.getByText("You have seen this store's whole catalogue.")).toBeVisible();
  // The retry asks with the same cursor as the failed request, and the first page is not read
  // again.
  expect(calls(CATALOGUE).map(({ query }) => query)).toEqual(['paged=1', 'paged=1&cursor=b', 'paged=1&cursor=b']);
});

it('searches when the typing pauses, and still says how much the store has', async () => {
  // Seven products are just above the six up to which no search is offered.
  const { calls, answers } = await openStore({ [CATALOGUE]: { items: [listing('a')], total: 7 } });
  answers[CATALOGUE] = { items: [listing('b')], total: 1 };
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Search this store'), text);
  type('su');
  type(' sugar ');
  // Waits out the pause in typing with a real timer. `su` must not be sent, and the spaces around
  // `sugar` are cut off.
  await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
  await settle();
  expect(calls(CATALOGUE).map(({ query }) => query)).toEqual(['paged=1', 'paged=1&q=sugar']);
  // The 7 is the total of the whole store, the 1 that of the search.
  for (const text of ['7 products', '1 product match', 'That is every match.'])
    expect(screen.getByText(text)).toBeVisible();
});

it('names price, campaign and stock of a product', async () => {
  // Item a gets the campaign price from a single piece on. Item b needs two pieces, so its label
  // keeps 5,000 and leaves the campaign out.
  const campaign_label = { name: 'Harvest', campaign_price: '4000.00', reference_price: '5000.00', min_quantity: 1 };
  await openStore({
    [CATALOGUE]: {
      items: [
        listing('a', { campaign_label, availability_status: 'UNAVAILABLE' }),
        listing('b', { campaign_label: { ...campaign_label, min_quantity: 2 } }),
      ],
      total: 2,
    },
  });
  expect(screen.getByRole('link', { name: 'Item a, UGX 4,000, campaign Harvest, out of stock' })).toBeVisible();
  expect(screen.getByRole('link', { name: 'Item b, UGX 5,000' })).toBeVisible();
  expect(screen.queryByLabelText('Search this store')).toBeNull();
});

it('tells a store that is gone from a lost connection', async () => {
  await openStore({ [`GET ${SHOP}/profile`]: refusal(404, 'This shop does not exist.') });
  expect(screen.getByText('This store is not available.')).toBeVisible();
  // A lost connection says nothing about the store, so the screen must offer a retry instead.
  const { answers } = await openStore({ [`GET ${SHOP}/profile`]: noAnswer });
  expect(screen.queryByText('This store is not available.')).toBeNull();
  answers[`GET ${SHOP}/profile`] = { merchant_id: 'shop-1', business_name: 'Kasozi' };
  await press('Try again');
  expect(screen.getByText('Kasozi')).toBeVisible();
  expect(screen.getByText('Item a')).toBeVisible();
});

it.each([
  ['an agent', true, "the customer's number", "the customer's phone number", 'The customer does not receive offers'],
  ['the customer', false, 'my number', 'your phone number', 'You do not receive offers'],
])("changes the customer's privacy by the server's word, as %s", async (_, assisted, mine, phone, offers) => {
  const set = `PUT /consumer/merchant-preferences/shop-1`;
  const { answers, calls } = await openStore({ [set]: refusal(503, 'Not now.') }, { assisted });
  expect(screen.getByText(`${offers} from this merchant.`)).toBeVisible();
  // The refused write leaves the sharing as the server has it, so the same button can be pressed
  // again below.
  await press(`Share ${mine} with this merchant`);
  expect(screen.getByText('Not now.')).toBeVisible();
  expect(screen.getByText(`This merchant cannot see ${phone}.`)).toBeVisible();
  answers[set] = null;
  // The PUT itself returns nothing; the new state comes from reading the preferences again.
  answers[PREFERENCES] = [{ merchant_id: 'shop-1', phone_shared: true, marketing_consent: false }];
  await press(`Share ${mine} with this merchant`);
  expect(calls(set).at(-1)?.body).toEqual({ phoneShared: true });
  expect(screen.getByText(`This merchant can see ${phone}.`)).toBeVisible();
});

it.each([
  ['no agent', true, 0],
  ['the customer', false, 1],
])('offers a chat to %s', async (_, assisted, offered) => {
  await openStore({}, { assisted });
  expect(screen.queryAllByRole('button', { name: 'Chat with Kasozi' })).toHaveLength(offered);
});

it('leads back from a product to the store, also when that product has led here', async () => {
  const { container } = await openStore();
  const product = { productId: 'product-a', merchantProductId: 'a' };
  // Puts the product beneath the store, as if the customer had come from it. The press must add a
  // third route and not return to the first.
  act(() =>
    container.reset({
      routes: [
        { name: 'ProductDetail', params: product },
        { name: 'Store', params: { merchantId: 'shop-1' } },
      ],
    }),
  );
  await settle();
  await press(/^Item a/, 'link');
  expect(container.getRootState()?.routes.map(({ name }) => name)).toEqual(['ProductDetail', 'Store', 'ProductDetail']);
});
