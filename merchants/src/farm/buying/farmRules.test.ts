/*
 * Checks the rules of farm buying without a screen or a server: who may enter, how a question is
 * written as a query string, which answers are believed, and how the choice changes. The builders
 * below make answers that pass, and each test then changes one thing, so that a null can be traced
 * to that change.
 */
import { farmBuyParams } from '../../api/calls/farmBuying';
import { capabilities } from '../../testing/capabilities';
import { farmSellerCommerceLinks } from '../farmSellerCommerceLinks';
import { parseFarmBuyCategories } from './farmCategoryPage';
import { type FarmAction, farmChoice, START } from './farmChoice';
import { parseFarmBuyOffers } from './farmOfferPage';
import { farmProcurementLink } from './farmProcurementLink';
import { parseFarmBuySuppliers } from './farmSupplierPage';

/**
 * The change reaches the capabilities alone. A merchantId given there differs from the outer 'm1',
 * which is how the case with rights of another business is made.
 */
const me = (permissions: string[], features: string[], change = {}) => ({
  merchantId: 'm1',
  permissions,
  capabilities: capabilities({ features, ...change }),
});

// The permission belongs to the member and the feature to the business, so the second and third
// cases each take one away. The last case wraps a valid record in a list, which must not pass for
// a record.
it.each([
  ['a buyer', me(['purchasing.view'], ['procurement.view']), true],
  ['a member without the right', me([], ['procurement.view']), false],
  ['a business that buys nothing', me(['purchasing.view'], []), false],
  ['a newer kind of record', me(['purchasing.view'], ['procurement.view'], { version: 2 }), false],
  ['rights of another business', me(['purchasing.view'], ['procurement.view'], { merchantId: 'm2' }), false],
  ['a list', [me(['purchasing.view'], ['procurement.view'])], false],
])('lets %s into the search or not', (_, record, may) => expect(farmProcurementLink(record, 'm1')).toBe(may));

it('leads a selling farm to orders and money by either right', () => {
  const links = (permissions: string[], features: string[], id = 'm1') =>
    farmSellerCommerceLinks(me(permissions, features), id);
  // Money stays shut although the permission is held, because the feature is lacking.
  expect(links(['orders.view', 'settlements.view'], ['orders.view'])).toEqual({ orders: true, money: false });
  // The wholesale pair opens orders just as the plain pair does. Here money has its feature but
  // not its permission.
  expect(links(['wholesale.orders'], ['wholesale.supply.orders', 'money.view'])).toEqual({
    orders: true,
    money: false,
  });
  expect(links(['settlements.view'], ['money.view'])).toEqual({ orders: false, money: true });
  // An empty business id gives no right, even with matching permission and feature.
  expect(links(['orders.view'], ['orders.view'], '')).toEqual({ orders: false, money: false });
});

it('asks for a page by all that was chosen', () => {
  // The spaces around the words must be dropped and the one between them written as a plus sign.
  const search = { scope: 'all', offset: 24, search: ' maize seed ' } as const;
  const common = '?presentation=FARM&scope=all&offset=24&limit=24&q=maize+seed';
  expect(farmBuyParams(search)).toBe(common);
  expect(farmBuyParams({ ...search, categoryId: 'seeds', supplierId: 's1' })).toBe(
    `${common}&categoryId=seeds&supplierId=s1`,
  );
  // The q parameter is sent even when nothing is searched for, and stands last when no category or
  // supplier follows it.
  expect(farmBuyParams({ ...search, search: '' })).toMatch(/&q=$/);
});

/**
 * The question that the builders below answer by default: first page, all areas, no category and
 * no supplier.
 */
const asked = { businessId: 'm1', scope: 'all', offset: 0 } as const;
const identity = { presentation: 'FARM', buyer_merchant_id: 'm1', scope: 'all', buyer_city: 'Kampala' };

const offer = (change: object = {}) => ({
  wholesale_offer_id: 'o1',
  name: 'Maize seed',
  photo_url: null,
  standard_unit_price: '27000.50',
  price_basis: 'STANDARD',
  price_per: 'bag',
  minimum_valid_quantity: 2,
  pack: { quantity: '10', unit: 'kg' },
  wholesaler: { merchant_id: 's1', business_name: 'Jinja Farm Supplies', city: null },
  ...change,
});

/**
 * The total follows the number of offers, so the default page is both first and last. The change
 * is spread last and can therefore override any field, the offers included.
 */
const goods = (change: object = {}, offers: unknown[] = [offer()]) => ({
  ...identity,
  category_id: null,
  supplier_id: null,
  offset: 0,
  limit: 24,
  total: offers.length,
  next_offset: null,
  offers,
  ...change,
});

/**
 * Replaces the whole wholesaler of an offer, to vary who sells it.
 */
const of = (merchant_id: string) => ({ wholesaler: { merchant_id, business_name: 'Shop', city: null } });

it('reads a page of goods, and tells a pack only when it is in form', () => {
  expect(parseFarmBuyOffers(goods(), asked)).toEqual({
    rows: [
      {
        id: 'o1',
        name: 'Maize seed',
        photo: null,
        price: '27000.50',
        unit: 'bag',
        minimum: 2,
        supplier: 'Jinja Farm Supplies',
        city: null,
        pack: '10 kg',
      },
    ],
    next: null,
    total: 1,
    scope: 'all',
  });
  // A quantity of 10 as a number is not in form, yet the offer itself stays and just loses its
  // pack.
  expect(parseFarmBuyOffers(goods({}, [offer({ pack: { quantity: 10 } })]), asked)?.rows[0]?.pack).toBeNull();
  // One row from offset 0 makes 1 the right next offset, and a total of 2 leaves something for
  // that page.
  expect(parseFarmBuyOffers(goods({ next_offset: 1, total: 2 }), asked)?.next).toBe(1);
  expect(parseFarmBuyOffers(goods({}, []), asked)?.rows).toEqual([]);
});

// The paging cases fail for different reasons. With one row the next page must begin at 1, so 24
// is elsewhere; next 1 with a total of 1 points past the last row; a total of 9 with no next page
// leaves eight rows untold; and a total of 0 is less than the one row sent.
it.each<[string, unknown]>([
  ['another buyer', goods({ buyer_merchant_id: 'm2' })],
  ['another market', goods({ presentation: 'SHOP' })],
  ['another area', goods({ scope: 'local' })],
  ['another category', goods({ category_id: 'seeds' })],
  ['another supplier', goods({ supplier_id: 's1' })],
  ['another page', goods({ offset: 24 })],
  ['a page of another size', goods({ limit: 30 })],
  ['a next page elsewhere', goods({ next_offset: 24, total: 50 })],
  ['a next page beyond the end', goods({ next_offset: 1 })],
  ['a last page before the end', goods({ total: 9 })],
  ['a row too many', goods({ total: 0 })],
  ['the same goods twice', goods({}, [offer(), offer()])],
  ['goods without a price', goods({}, [offer({ standard_unit_price: '0.00' })])],
  ['a third decimal', goods({}, [offer({ standard_unit_price: '1.005' })])],
  ['a private price', goods({}, [offer({ price_basis: 'NEGOTIATED' })])],
  ['no smallest order', goods({}, [offer({ minimum_valid_quantity: 0 })])],
  ['its own goods', goods({}, [offer(of('m1'))])],
  ['no record', null],
])('refuses a page of goods with %s', (_, answer) => expect(parseFarmBuyOffers(answer, asked)).toBeNull());

it('takes goods of the chosen supplier alone', () => {
  // The answer names supplier s1 both times, so the seller inside the row alone decides.
  const read = (supplier: string) =>
    parseFarmBuyOffers(goods({ supplier_id: 's1' }, [offer(of(supplier))]), { ...asked, supplierId: 's1' });
  expect([read('s1') !== null, read('s2')]).toEqual([true, null]);
});

it('reads categories and suppliers as strictly, and all areas for a buyer without a city', () => {
  const tile = { id: 'seeds', name: 'Seeds', image_url: null, offer_count: 3, has_children: true };
  const level = (change: object) => ({ ...identity, node: null, children: [tile], ...change });
  const local = { ...asked, scope: 'local' } as const;
  expect(parseFarmBuyCategories(level({}), asked)).toEqual({ tiles: [tile], city: 'Kampala', scope: 'all' });
  // The local question is answered for all areas, which is accepted because the buyer has no city.
  // The result says 'all', so the screen can tell what it is showing.
  expect(parseFarmBuyCategories(level({ buyer_city: null }), local)?.scope).toBe('all');
  // This buyer has a city, so the same wider answer is refused.
  expect(parseFarmBuyCategories(level({}), local)).toBeNull();
  // The level must fit in both directions: a node where the top was asked for, and the top where a
  // node was asked for.
  expect(parseFarmBuyCategories(level({ node: { id: 'seeds' } }), asked)).toBeNull();
  expect(parseFarmBuyCategories(level({}), { ...asked, categoryId: 'seeds' })).toBeNull();
  expect(parseFarmBuyCategories(level({ children: [{ ...tile, offer_count: -1 }] }), asked)).toBeNull();

  const shop = { merchant_id: 's1', business_name: 'Shop', city: null, logo_url: null, products: 4 };
  const page = (...wholesalers: object[]) => ({ ...identity, offset: 0, next_offset: null, wholesalers });
  expect(parseFarmBuySuppliers(page(shop), asked)?.rows).toEqual([
    { id: 's1', name: 'Shop', city: null, photo: null, products: 4 },
  ]);
  // One bad row spoils the page: a supplier listed twice, the buyer itself as a supplier, and a
  // count sent as text.
  for (const wrong of [page(shop, shop), page({ ...shop, merchant_id: 'm1' }), page({ ...shop, products: '4' })]) {
    expect(parseFarmBuySuppliers(wrong, asked)).toBeNull();
  }
});

it('begins each new choice at its first page, and keeps what still holds', () => {
  const seeds = { id: 'seeds', name: 'Seeds' };
  // Runs the actions in order from START, as the screen's reducer would.
  const after = (...actions: FarmAction[]) => actions.reduce(farmChoice, START);
  const inSeeds: FarmAction[] = [
    { type: 'scopeChosen', scope: 'all' },
    { type: 'categoryChosen', category: seeds },
    { type: 'paged', offset: 24 },
  ];
  expect(after(...inSeeds)).toMatchObject({ scope: 'all', category: seeds, offset: 24 });
  // The typed text is a space and 90 letters. It is cut to 80 characters, the space among them,
  // and trimming then leaves 79 letters.
  const searched = after(...inSeeds, { type: 'typed', text: ` ${'a'.repeat(90)}` }, { type: 'searched' });
  expect(searched).toMatchObject({ scope: 'all', category: undefined, search: 'a'.repeat(79), offset: 0 });
  // Emptying the field ends the search at once, without a 'searched' action.
  expect(farmChoice(searched, { type: 'typed', text: '' })).toMatchObject({ search: '', offset: 0 });
  // Choosing a supplier clears the search and its text but keeps the area.
  expect(farmChoice(searched, { type: 'supplierChosen', supplier: seeds })).toEqual({
    ...START,
    scope: 'all',
    supplier: seeds,
  });
  // One page back from 10 would be minus 14, and is held at 0.
  expect(after({ type: 'paged', offset: 10 }, { type: 'paged' }).offset).toBe(0);
});
