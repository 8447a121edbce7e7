/*
 * Checks the selling side of the farm code: the state and profile of a farm, the produce preview,
 * workspace access, the application plan, the link to wholesale selling and the page of unoffered
 * goods. Most tests start from a valid value and change one part. The parsers are expected to give
 * null for anything out of form, not a repaired result.
 */
import { withEmptyLists } from '@marevo/ui/client';
import { capabilities } from '../testing/capabilities';
import { FARM_SELLER_PRODUCE_PREVIEW, farmerChoice, farmerChoices } from './farmProduce';
import {
  canBrowseFarmSellerPreview,
  type FarmSellerFacts,
  farmProfileState,
  farmSellerProfile,
  parseFarmSellerProfile,
} from './farmSellerProfile';
import { parseFarmUnofferedPage } from './farmUnofferedPage';
import { farmWholesaleSellingLink } from './farmWholesaleSellingLink';
import { farmOnlyConsole, parseFarmWorkspaceAccess } from './farmWorkspaceAccess';
import { individualFarmProfilePlan } from './individualFarmProfile';

/**
 * Every fact here speaks for approval, so a case below needs to name just what it changes.
 */
const facts: FarmSellerFacts = {
  active: true,
  accountState: 'ACTIVE',
  contractStatus: 'ACTIVE',
  merchantType: 'INDIVIDUAL',
  restrictions: [],
  mayManageProducts: true,
  locationConfirmed: true,
  farmApproved: true,
};

// Some cases break two facts to fix which one wins: a suspended contract counts before a missing
// merchant type. The first shows that an unknown restriction, or a closed company with no stated
// ownership, does not stop approval. The text 'true' is not the permission; it must be a real
// boolean.
it.each<[string, Partial<FarmSellerFacts>]>([
  ['FARM_APPROVED', { companyStatus: 'CLOSED', restrictions: ['SOMETHING_ELSE'] }],
  ['ACCOUNT_RESTRICTED', { active: false }],
  ['ACCOUNT_RESTRICTED', { contractStatus: 'SUSPENDED', merchantType: '' }],
  ['ACCOUNT_RESTRICTED', { restrictions: ['ORDER_RESTRICTION'] }],
  ['ACCOUNT_RESTRICTED', { companyOwnership: 'INDIVIDUAL', companyStatus: 'CLOSED' }],
  ['OWNERSHIP_UNCONFIRMED', { companyOwnership: 'BUSINESS', companyStatus: 'ACTIVE' }],
  ['ACCOUNT_NOT_APPROVED', { contractStatus: 'PENDING' }],
  ['NO_SELLING_PERMISSION', { mayManageProducts: 'true' as unknown as boolean }],
  ['LOCATION_UNCONFIRMED', { locationConfirmed: false }],
  ['FARM_NOT_AVAILABLE', { farmApproved: false }],
])('finds %s for %j', (state, change) => expect(farmProfileState({ ...facts, ...change })).toBe(state));

/**
 * The name is trimmed, and a town that is not text becomes null. Even this approved farm gets
 * canSell false.
 */
const profile = farmSellerProfile(facts, ' Grace ', 7);

it('reads back the profile that it makes, and no other', () => {
  expect(profile).toMatchObject({ sellerClass: 'INDIVIDUAL', name: 'Grace', town: null, canSell: false });
  expect(parseFarmSellerProfile(profile)).toEqual(profile);
  // A profile that has passed through withEmptyLists for this path must still be read, and come
  // out unchanged.
  expect(parseFarmSellerProfile(withEmptyLists({ ...profile }, '/merchants/farm/profile'))).toEqual(profile);
  // Each value differs from a valid profile in one way. 'toString' is there because every plain
  // object inherits that name, so a careless lookup of known states would find it. An unknown
  // extra field is refused too.
  const strange = [
    { ...profile, extra: 1 },
    { ...profile, canSell: 'false' },
    { ...profile, status: 'LIVE' },
    { ...profile, sellerClass: null },
    { ...profile, state: 'toString' },
    { ...profile, name: 'a\tb' },
    { ...profile, name: 'a'.repeat(301) },
    [profile],
    null,
  ];
  // Comparing whole lists shows by its place which value was wrongly accepted.
  expect(strange.map(parseFarmSellerProfile)).toEqual(strange.map(() => null));
  // An account without a merchant type must survive the round trip as well when it is restricted.
  const restricted = farmSellerProfile({ ...facts, merchantType: '', active: false }, null, null);
  expect(parseFarmSellerProfile(restricted)).toEqual(restricted);
});

it('shows the produce to an approved farm, and to a waiting one that asks', () => {
  const waiting = farmSellerProfile({ ...facts, farmApproved: false }, null, null);
  // A waiting farm is not shown the produce unasked; the second argument, true below, is the
  // asking.
  expect([canBrowseFarmSellerPreview(profile), canBrowseFarmSellerPreview(waiting)]).toEqual([true, false]);
  expect(canBrowseFarmSellerPreview(waiting, true)).toBe(true);
  // The sum of all groups: 20 crops, 5 animals, 4 birds, 3 fish, 2 eggs and milk, 3 seeds and 2
  // manures. Adding a slug changes this number.
  expect(FARM_SELLER_PRODUCE_PREVIEW).toHaveLength(39);
  expect(farmerChoices('farm-fish').map(({ name }) => name)).toEqual(['Live Fish', 'Fingerlings', 'Fresh Fish']);
  expect(farmerChoice('farm-produce:honey')?.groupId).toBe('farm-crops');
});

it('trusts the access of this merchant whose scope fits its profile', () => {
  // The answer carries the profile fields flat beside merchantId and scope, while the parsed
  // access holds them under profile.
  const access = { merchantId: 'm1', scope: 'FARM_ONLY', ...profile };
  expect(parseFarmWorkspaceAccess(access, 'm1')).toEqual({ merchantId: 'm1', scope: 'FARM_ONLY', profile });
  expect(parseFarmWorkspaceAccess(access, 'm2')).toBeNull();
  // Scope and profile must agree: NONE does not fit an approved farm, nor FARM_ONLY one that is
  // not available.
  expect(parseFarmWorkspaceAccess({ ...access, scope: 'NONE' }, 'm1')).toBeNull();
  expect(parseFarmWorkspaceAccess({ ...access, state: 'FARM_NOT_AVAILABLE' }, 'm1')).toBeNull();
});

// A retail model and the retail.sell capability are accepted together, but either without the
// other makes the business more than a farm. So does a restaurant capability, or capabilities of
// another merchant.
it.each([
  [true, {}],
  [true, { operatingModels: ['RETAIL'], businessCapabilities: ['retail.sell'] }],
  [false, { operatingModels: ['RETAIL'], businessCapabilities: [] }],
  [false, { businessCapabilities: ['retail.sell'] }],
  [false, { businessCapabilities: ['restaurant.menu'] }],
  [false, { merchantId: 'm2' }],
])('is a farm alone: %s for %j', (isFarm, change) => {
  const access = { merchantId: 'm1', scope: 'FARM_ONLY', profile } as const;
  expect(farmOnlyConsole(access, capabilities({ operatingModels: [], ...change }))).toBe(isFarm);
  // While there are no capabilities to look at, the scope decides alone.
  expect(farmOnlyConsole(access, null)).toBe(true);
  expect(farmOnlyConsole({ ...access, scope: 'MIXED' }, null)).toBe(false);
});

it('plans an application for farmers who sell alone', () => {
  expect(individualFarmProfilePlan('INDIVIDUAL', ['FARM'])).toMatchObject({ simplifyWholeApplication: true });
  // A farmer with a second activity still gets a plan, but one that keeps the requirements of the
  // other activity.
  expect(individualFarmProfilePlan('INDIVIDUAL', ['FARM', 'RETAIL'])).toMatchObject({
    farmOnly: false,
    preserveOtherActivityRequirements: true,
  });
  // No plan for a business, for someone without farming, for an activity named twice, or for a
  // missing list.
  const others = [['BUSINESS', ['FARM']], ['INDIVIDUAL', ['RETAIL']], ['INDIVIDUAL', ['FARM', 'FARM']], ['INDIVIDUAL']];
  expect(others.map(([who, what]) => individualFarmProfilePlan(who, what))).toEqual([null, null, null, null]);
});

it('leads a member of this farm with every right to wholesale selling', () => {
  const me = {
    merchantId: 'm1',
    permissions: ['wholesale.manage'],
    capabilities: capabilities({ features: ['wholesale.supply.manage'] }),
  };
  // The last argument must be true as well; the next line shows that the rights alone are not
  // enough.
  expect(farmWholesaleSellingLink(me, 'm1', true)).toBe(true);
  expect(farmWholesaleSellingLink(me, 'm1', false)).toBe(false);
  expect(farmWholesaleSellingLink({ ...me, permissions: [] }, 'm1', true)).toBe(false);
  // Capabilities of another version give no right, even when they list the feature.
  expect(farmWholesaleSellingLink({ ...me, capabilities: { ...me.capabilities, version: 2 } }, 'm1', true)).toBe(false);
  expect(farmWholesaleSellingLink({ ...me, merchantId: 'm2' }, 'm1', true)).toBe(false);
});

const listing = (change: object = {}) => ({
  merchant_product_id: 'p1',
  name: 'Maize',
  photo_url: null,
  physical: true,
  offer: null,
  stock_tracked: true,
  can_offer: true,
  available_stock: 4,
  ...change,
});
const page = (listings: object[], change: object = {}) => ({
  farmScope: 'FARM',
  merchantId: 'm1',
  cursor: null,
  next_cursor: null,
  listings,
  ...change,
});
/**
 * Exactly one full page of 24, with ids p0 to p23 so that no two rows are the same.
 */
const full = Array.from({ length: 24 }, (_, place) => listing({ merchant_product_id: `p${place}` }));

it('takes a page of unoffered goods whole or not at all', () => {
  expect(parseFarmUnofferedPage(page([listing()]), 'm1', null)).toEqual({
    rows: [{ id: 'p1', name: 'Maize', photo: null, stock: 4, tracked: true, canOffer: true }],
    next: null,
  });
  // A next cursor is believed here because the page is full.
  expect(parseFarmUnofferedPage(page(full, { next_cursor: 'c2' }), 'm1', null)?.next).toBe('c2');
  // First come faults of the page: 23 rows that promise more, 25 rows, a cursor that was not asked
  // for, a repeated row and another merchant. Then come faults of a single row, each of which
  // refuses the page around it.
  const refused = [
    page(full.slice(1), { next_cursor: 'c2' }),
    page([...full, listing({ merchant_product_id: 'last' })]),
    page(full, { cursor: 'c1', next_cursor: 'c1' }),
    page([listing(), listing()]),
    page([], { merchantId: 'm2' }),
    ...[
      { name: ' ' },
      { name: 'a'.repeat(501) },
      { photo_url: 'a'.repeat(4097) },
      { physical: false },
      { offer: {} },
      { stock_tracked: false },
      { available_stock: -1 },
      { available_stock: 1.5 },
      { merchant_product_id: 'a/b' },
    ].map((change) => page([listing(change)])),
  ];
  expect(refused.map((answer) => parseFarmUnofferedPage(answer, 'm1', null))).toEqual(refused.map(() => null));
});
