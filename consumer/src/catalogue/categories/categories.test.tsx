/*
 * Tests the category pages through real navigation: each test opens a screen with prepared
 * answers, presses what a customer would press, and checks the tiles shown or the route in front.
 * Where a test keeps its answers in a variable, it swaps the tree halfway, and the next read gets
 * the new one.
 */
import { setOnline } from '@marevo/ui';
import { act, screen } from '@testing-library/react-native';
import type { CatalogueNode } from '../../records/CatalogueTree';
import { noAnswer, openScreen, press, pressBack, settle } from '../../testing/openScreen';

const TREE = 'GET /catalogue/tree';

/**
 * The name is the id in capitals, so a test can tell what is shown ("PHONES") from what goes into
 * the route ("phones").
 */
const node = (id: string, level: number, children: CatalogueNode[] = [], more: object = {}): CatalogueNode => ({
  id,
  name: id.toUpperCase(),
  level,
  children,
  ...more,
});
const tree = (vertical: string, ...categories: CatalogueNode[]) => ({ vertical, categories });

/**
 * "deep" is on the third level and still has a child. That separates the two rules under test:
 * shops go by the level, used goods by whether anything stands below.
 */
const deep = node('deep', 3, [node('deepest', 4)]);
const phones = node('phones', 1, [node('smart', 2, [deep]), node('cases', 2)], { description: 'All that rings' });

/**
 * Reads links only, in their order on the screen. The offline tiles are buttons and don't count,
 * so a list from here also proves that the online page is shown.
 */
const tiles = () => screen.getAllByRole('link').map(({ props }) => props.accessibilityLabel);
/**
 * The tree arrives after the first render, so the link has to be awaited before it can be pressed.
 */
const follow = async (name: string) => {
  await screen.findByRole('link', { name });
  await press(name, 'link');
};
const inFront = ({ container }: Awaited<ReturnType<typeof openScreen>>) => container.getCurrentRoute();

// The connection state lives outside the rendered app, so a test that ends offline would hand that
// on to the next one.
afterEach(() => act(() => setOnline(true)));

it('leads from a shop’s category to the ones below, to their goods and back up', async () => {
  const shop = await openScreen('Category', { nodeId: 'phones', channel: 'B2C' }, { [TREE]: tree('SHOP', phones) });
  expect(await screen.findByRole('header', { name: 'PHONES' })).toBeOnTheScreen();
  expect(screen.getByText('All that rings')).toBeOnTheScreen();
  await follow('SMART');
  await screen.findByRole('link', { name: 'DEEP' });
  expect(tiles()).toEqual(['Back to PHONES', 'DEEP']);
  // From the third level on the shops show goods, whatever stands below.
  await follow('DEEP');
  expect(inFront(shop)).toMatchObject({ name: 'Listings', params: { categoryId: 'deep', title: 'DEEP' } });
  // Back from the goods to the page of SMART, whose own link then leads up to PHONES.
  act(() => shop.container.goBack());
  await follow('Back to PHONES');
  await screen.findByRole('button', { name: /^Shop all/ });
  await press('Shop all PHONES');
  expect(inFront(shop)).toMatchObject({ name: 'Listings', params: { categoryId: 'phones', title: 'PHONES' } });
});

it('leads to used goods from the lowest category only', async () => {
  const answers = { [TREE]: tree('MARKET', phones) };
  const market = await openScreen('Category', { nodeId: 'smart', channel: 'C2C' }, answers);
  await follow('DEEP');
  // The same node that led to goods in the shop leads to a page here, because it has a child. Only
  // "deepest", with none, opens Used.
  expect(inFront(market)).toMatchObject({ name: 'Category', params: { nodeId: 'deep', channel: 'C2C' } });
  await follow('DEEPEST');
  expect(inFront(market)).toMatchObject({ name: 'Used', params: { categoryId: 'deepest', title: 'DEEPEST' } });
});

it('takes a page away when the category is gone, and brings it back with it', async () => {
  const answers: Record<string, unknown> = { [TREE]: tree('SHOP', phones) };
  const { queries } = await openScreen('Category', { nodeId: 'phones', channel: 'B2C' }, answers);
  await screen.findByText('PHONES');
  // The new tree lacks "phones", so the read itself succeeds but finds no page. That must count as
  // a refusal and hide the page shown before, unlike a lost connection.
  answers[TREE] = tree('SHOP', node('other', 1));
  await act(() => queries.refetchQueries());
  expect(await screen.findByText('This category is no longer available here.')).toBeOnTheScreen();
  expect(screen.queryByText('PHONES')).toBeNull();
  answers[TREE] = tree('SHOP', phones);
  await press('Try again');
  expect(await screen.findByText('PHONES')).toBeOnTheScreen();
});

it('keeps the categories that were read an hour ago when the connection goes, also one level down', async () => {
  const answers: Record<string, unknown> = { [TREE]: tree('SHOP', phones) };
  await openScreen('Browse', undefined, answers);
  await screen.findByRole('link', { name: 'PHONES' });
  const now = Date.now();
  // The time is taken before the mock is set, as a call to Date.now inside it would call itself.
  // From here the clock stands at one hour later: 60 × 60 × 1000 = 3,600,000 ms.
  jest.spyOn(Date, 'now').mockImplementation(() => now + 3_600_000);
  // The app learns from this that the connection is gone.
  answers[TREE] = noAnswer;
  await follow('PHONES');
  // This page never had an answer of its own. Its tiles are cut from the tree that Browse had
  // read.
  expect(tiles()).toEqual(['SMART', 'CASES']);
  expect(screen.queryByText("Couldn't load this category")).toBeNull();
  await pressBack();
  expect(tiles()).toEqual(['PHONES']);
});

it('walks through the built-in categories where none were read, and is back at once with the connection', async () => {
  const answers: Record<string, unknown> = { [TREE]: noAnswer };
  await openScreen('Category', { nodeId: 'phones', channel: 'B2C' }, answers);
  await settle();
  expect(screen.getByRole('header', { name: 'Catalogue preview' })).toBeOnTheScreen();
  // The walk starts at the top, as the built-in list doesn't know the id "phones".
  await press('Phones & Tablets');
  await press('Feature Phones');
  expect(screen.getByText('Connect to the internet to see items here.')).toBeOnTheScreen();
  await pressBack(); // the phone's own way back, which leaves the page only at its first level
  await press('Feature Phones');
  await press('Back to Phones & Tablets');
  await press('Back to all categories');
  // At the top the path is empty, so there is nothing to go back to.
  expect(screen.queryByRole('button', { name: /^Back to/ })).toBeNull();
  answers[TREE] = tree('SHOP', phones);
  await act(async () => setOnline(true));
  await settle();
  // The page asked for in the route appears, not the place reached in the preview.
  expect(tiles()).toEqual(['SMART', 'CASES']);
});

it('sends spare parts to their own marketplace, also without a connection', async () => {
  const params = { nodeId: 'automotive-motorcycle', channel: 'B2C' } as const;
  const shop = await openScreen('Category', params, { [TREE]: noAnswer });
  act(() => setOnline(false));
  // The category id has to go along, so that Motors opens at the same parts.
  await press('Open Motors');
  expect(inFront(shop)).toMatchObject({
    name: 'AssetMarket',
    params: { vertical: 'MOTORS', motorSection: 'parts', categoryId: 'automotive-motorcycle' },
  });
});
