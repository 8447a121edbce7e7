import { fireEvent, screen, within } from '@testing-library/react-native';
import type { ConsumerRouteParams } from '../../navigation/routes';
import type { CatalogueNode } from '../../records/CatalogueTree';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import { type Answers, openScreen, press, refusal, settle } from '../../testing/openScreen';
import type { BrowseNode } from '../browseNodes/browseNode';
import { browseGroups } from './browseGroups';
import { forYouTiles } from './forYouTiles';

const node = (id: string, children: CatalogueNode[] = []): CatalogueNode => ({ id, name: id, children });
const names = (nodes: BrowseNode[]) => nodes.map(({ name }) => name);

describe('the groups', () => {
  it('of motors are vehicles, then the parts of shops and of people', () => {
    const groups = browseGroups('MOTORS', [undefined, [node('brakes')]]);
    expect(names(groups).slice(0, 8)).toEqual([
      'Cars',
      'Motorcycles',
      'Tricycles',
      'Pickups & vans',
      'Trucks & buses',
      'Heavy equipment',
      'Other vehicles',
      'Car Parts',
    ]);
    expect(names(groups)).toContain('Truck Parts');
    expect(groups.at(-1)).toMatchObject({ id: 'brakes', domain: 'USED' });
  });

  it('of the farm are all there, also those in which no merchant sells', () => {
    const groups = browseGroups('FARM', [[node('extra'), node('farm-crops', [node('fruits')])]]);
    expect(groups).toHaveLength(17);
    expect(groups[0]).toMatchObject({ id: 'farm-crops', children: [{ id: 'fruits' }] });
    expect(groups[1]).toMatchObject({ farmGroup: 'farm-animals', imageCategoryId: 'farm-produce--cattle' });
    expect(groups.at(-1)?.id).toBe('extra');
  });
});

it('starts with the categories of the recommended offers, or with the first of each group', () => {
  const groups = browseGroups('SHOP', [[node('food', [node('rice'), node('oil')]), node('irons')]]);
  const oil: DiscoveryOffer = { id: 'o', kind: 'GOODS', categoryId: 'oil', title: 'Oil' };
  expect(names(forYouTiles('SHOP', groups, [oil]).nodes)).toEqual(['oil']);
  expect(names(forYouTiles('SHOP', groups, []).nodes)).toEqual(['rice', 'irons']);
  expect(names(forYouTiles('HEALTH', groups, [oil]).nodes)).toEqual(['food', 'irons']);
  const food = browseGroups('EATS', [[node('chips'), node('pilau')]]);
  expect(names(forYouTiles('EATS', food, [{ ...oil, kind: 'MEAL', categoryId: 'pilau' }]).nodes)).toEqual([
    'pilau',
    'chips',
  ]);
});

describe('the hub', () => {
  const FEED = 'GET /consumer/home/recommendations';
  const TREE = 'GET /catalogue/tree';
  const tree = { channel: 'B2C', vertical: 'SHOP', categories: [node('Food', [node('Rice')]), node('Irons')] };
  const offer = { id: 'sugar', kind: 'GOODS', title: 'Sugar', productId: 'p', merchantProductId: 'm', price: 5000 };
  const feed = (items: object[], more = {}) => ({ vertical: 'SHOP', items, personalized: true, ...more });

  async function openHub(answers: Answers, params?: ConsumerRouteParams['BrowseHub']) {
    const all = Object.assign(answers, { 'GET /consumer/delivery-location': null });
    const opened = await openScreen('BrowseHub', params, all, { assisted: false });
    await settle();
    await settle();
    return opened;
  }
  const hub = () => within(screen.getByTestId('browse-hub'));
  const tap = async (name: string, role: 'tab' | 'link' | 'button') => {
    fireEvent.press(hub().getByRole(role, { name }));
    await settle();
  };

  it('leads from a group to the offers of a category, and forgets the group in another marketplace', async () => {
    const { container } = await openHub({ [TREE]: tree, [FEED]: feed([{ ...offer, sponsored: true }]) });
    hub().getByText('No eligible recommendations here yet.');
    await tap('Food', 'button');
    expect(hub().queryByText('For you · Shop')).toBeNull();
    await tap('Property', 'tab');
    hub().getByText('For you · Property');
    expect(container.getCurrentRoute()?.params).toEqual({ vertical: 'PROPERTY' });
    await tap('Shop', 'tab');
    hub().getByText('For you · Shop');
    await tap('Food', 'button');
    await tap('Rice', 'link');
    const params = { vertical: 'SHOP', domain: 'GOODS', category: 'Rice', title: 'Rice' };
    expect(container.getCurrentRoute()).toMatchObject({ name: 'BrowseResults', params });
  });

  it('keeps its categories when nothing can be read, and reads again', async () => {
    const answers: Answers = { [TREE]: () => refusal(500, 'Broken'), [FEED]: () => refusal(500, 'Broken') };
    await openHub(answers);
    hub().getByText('Browse categories');
    Object.assign(answers, { [TREE]: tree, [FEED]: feed([], { next_cursor: null }) });
    await press('Refresh catalogue');
    hub().getByRole('button', { name: 'Irons' });
    expect(screen.queryByRole('button', { name: 'Refresh catalogue' })).toBeNull();
    await press('Retry recommendations');
    hub().getByText('No eligible recommendations here yet.');
  });

  it('shows the dishes of a kind of food in place', async () => {
    const RESULTS = 'GET /consumer/browse/category-results';
    const { calls } = await openHub(
      { 'GET /consumer/browse/food-types': { categories: [{ category_id: 'pilau', name: 'Pilau' }] } },
      { vertical: 'EATS' },
    );
    await tap('Pilau', 'link');
    expect(calls(RESULTS)[0]?.query).toBe('vertical=EATS&domain=MEAL&category=pilau&sort=RELEVANCE');
    expect(screen.queryByRole('button', { name: 'Back to Browse' })).toBeNull();
  });
});
