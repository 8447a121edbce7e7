/*
 * Checks the menu modules together through made-up businesses: which screens are open, where the
 * way back leads, which menu is built and what its entries are called. Three fixtures (dealer,
 * agency, restaurant) stand for the special menus. Single cases spread a fixture and change a
 * field or two, so a failure points at the rule that reads that field.
 */
import { capabilities } from '../../testing/capabilities';
import {
  activeMerchantNavigation,
  domainLabel,
  MERCHANT_RAIL,
  MERCHANT_TABS,
  merchantDomainFor,
  merchantNavigation,
  merchantTabFor,
} from './merchantNavigation';
import { AI_ROUTES, MERCHANT_DOMAINS } from './merchantRoutes';
import { motorsHomeTasks, motorsMetric } from './motorTasks';
import { parentOf, ROUTE_PARENTS } from './parentOf';
import { quickActionsFor } from './quickActions';
import { ROUTE_FEATURES, routeAccess, routeAllowed } from './routeAccess';

/**
 * The empty operating models make this a vehicles-only business, and BROKER is enough for
 * motorsCanManage, just as DEALER would be.
 */
const dealer = capabilities({
  operatingModels: [],
  businessCapabilities: ['assets.motors'],
  features: ['assets.motors.manage', 'chat'],
  motorsRoles: ['BROKER'],
});
const agency = capabilities({
  operatingModels: [],
  businessCapabilities: ['assets.property'],
  features: ['assets.property.manage'],
  propertyRoles: ['AGENT'],
});
const restaurant = capabilities({ operatingModels: ['RESTAURANT'] });

// The 64 screens are 3 + 12 + 20 + 2 + 7 + 6 + 14 over the seven parts. The equal size of the set
// proves that none is listed twice, which matters because a lookup stops at the first entry that
// holds a screen. The 38 are the ways back; adding a screen, a guard or a parent means changing
// these numbers.
it('holds each screen in one entry, and guards and places only screens that exist', () => {
  const routes = MERCHANT_DOMAINS.flatMap((domain) => domain.routes);
  expect([routes.length, new Set(routes).size, Object.keys(ROUTE_FEATURES).length, ROUTE_PARENTS.size]).toEqual([
    64, 64, 22, 38,
  ]);
});

it('tells why a guarded screen is closed while the business is not known', () => {
  expect(routeAccess('MenuSections', null, 'loading')).toBe('LOADING');
  expect(routeAccess('MenuSections', null, 'error')).toBe('UNAVAILABLE');
  expect(routeAccess('MenuSections', null)).toBe('DENIED');
  expect(routeAccess('Orders', null, 'error')).toBe('ALLOWED');
  // A name that plain objects inherit must count as an unguarded screen, not find a function where
  // a guard is looked up.
  expect(routeAccess('toString', null)).toBe('ALLOWED');
});

// Route names repeat, so the case number in the title tells them apart. The pairs differ in one
// condition at a time: the dealer loses MotorsSales without a role, and again without the vehicles
// capability.
it.each([
  ['MotorsSales', dealer, true],
  ['MotorsSales', { ...dealer, motorsRoles: [] }, false],
  ['MotorsSales', { ...dealer, businessCapabilities: [] }, false],
  ['PropertyList', agency, true],
  ['PropertyList', { ...agency, propertyRoles: undefined }, false],
  ['PropertyProjects', agency, false],
  ['PropertyProjects', { ...agency, propertyRoles: ['DEVELOPER'] }, true],
  ['PropertyMoney', capabilities({ features: ['money.view'], propertyMoneyAvailable: true }), true],
  ['PropertyMoney', capabilities({ features: ['money.view'] }), false],
  ['PropertyMoney', { ...agency, features: [] }, false],
  ['MotorsMoney', { ...dealer, features: ['money.view'] }, true],
  ['MotorsMoney', capabilities({ features: ['money.view'] }), false],
  ['Wholesale', capabilities({ features: ['wholesale.apply'] }), true],
  ['PurchaseOrder', capabilities({ features: ['wholesale.apply'] }), false],
])('%s, case %#', (route, business, isOpen) => expect(routeAllowed(route, business)).toBe(isOpen));

// Inventory shows the two outcomes for vehicles: a dealer who can manage goes back to
// MotorsVehicles, one without roles to the ordinary Products. The null cases show that a way back
// doesn't wait for the capabilities.
it.each([
  ['OrderDetail', restaurant, 'Orders', 'Orders'],
  ['StoreHours', restaurant, 'More', 'More'],
  ['MyListings', restaurant, 'Products', 'My Menu'],
  ['StoreTools', restaurant, 'Store', 'Restaurant settings'],
  ['Ads', restaurant, 'Growth', 'Get more customers'],
  ['Inventory', dealer, 'MotorsVehicles', 'My vehicles'],
  ['Inventory', { ...dealer, motorsRoles: [] }, 'Products', 'My Store'],
  ['MotorsSales', null, 'Home', 'Home'],
  ['PurchaseOrder', null, 'Wholesale', 'Wholesale'],
])('leads from %s back to %s', (from, business, route, label) =>
  expect(parentOf(from, business)).toEqual({ route, label }),
);

// PasswordSecurity belongs to the business part but has no entry in ROUTE_PARENTS.
it('knows no way back from a screen that stands by itself', () => {
  expect(parentOf('PasswordSecurity', capabilities())).toBeNull();
  expect(parentOf(undefined, null)).toBeNull();
});

/**
 * The type is taken from domainLabel's third parameter, so null and absent capabilities are
 * accepted here as well.
 */
const menuOf = (business: Parameters<typeof domainLabel>[2], farmConsole = false) =>
  merchantNavigation({ wide: false, capabilities: business, farmConsole });
const labels = (business: Parameters<typeof domainLabel>[2], farmConsole?: boolean) =>
  menuOf(business, farmConsole).map(({ label }) => label);

// Compares by identity where the standard menus are expected, and by labels where a menu is built.
// An agency without roles falls back to the standard tabs, while a dealer without features keeps a
// short menu of Home and More. For the kitchen, money.withdraw alone is enough to show Money.
it('gives each kind of business its menu', () => {
  expect(menuOf(null)).toBe(MERCHANT_TABS);
  expect(merchantNavigation({ wide: true, capabilities: null })).toBe(MERCHANT_RAIL);
  expect(labels(null, true)).toEqual(['My Farm', 'More']);
  expect(labels(capabilities({ features: ['wholesale.supply.orders', 'chat'] }), true)).toEqual([
    'My Farm',
    'Orders',
    'Chat',
    'More',
  ]);
  expect(labels(agency)).toEqual(['Home', 'Properties', 'Buyers', 'Chat', 'More']);
  expect(menuOf({ ...agency, propertyRoles: [] })).toBe(MERCHANT_TABS);
  expect(labels(dealer)).toEqual(['Home', 'Vehicles', 'Buyers', 'Chat', 'More']);
  expect(labels({ ...dealer, features: [] })).toEqual(['Home', 'More']);
  const kitchen = { ...restaurant, features: ['orders.view', 'menu.manage', 'money.withdraw'] };
  expect(labels(kitchen)).toEqual(['Home', 'Orders', 'My Menu', 'Money', 'More']);
});

// The first value is undefined because the screen More itself lies in no domain. The set keeps the
// order of first appearance, so this also fixes the order inside the last entry: the restaurant's
// hidden orders, products and money come after the parts that are put there regardless of
// features.
it('puts what a menu leaves out into its last entry', () => {
  const domains = (menu: ReturnType<typeof menuOf>) => [
    ...new Set(menu.at(-1)?.routes.map((route) => merchantDomainFor(route))),
  ];
  expect(domains(menuOf(restaurant))).toEqual([undefined, 'chat', 'growth', 'business', 'orders', 'products', 'money']);
  expect(domains(menuOf(capabilities({ features: ['chat'] }), true))).toEqual([
    undefined,
    'orders',
    'products',
    'money',
    'growth',
    'business',
  ]);
});

it('marks the entry of a screen', () => {
  const shop = { capabilities: capabilities() };
  expect(activeMerchantNavigation('Wallet', { ...shop, wide: false })).toBe('more');
  expect(activeMerchantNavigation('Wallet', { ...shop, wide: true })).toBe('money');
  // The dealer's own menu replaces the rail even on a wide screen, and none of its entries holds
  // Wholesale, so nothing is marked.
  expect(activeMerchantNavigation('Wholesale', { capabilities: dealer, wide: true })).toBeUndefined();
  expect([merchantTabFor('BusinessCategories'), merchantDomainFor('BusinessCategories')]).toEqual(['more', 'business']);
  expect(merchantTabFor(AI_ROUTES[0])).toBeUndefined();
});

it('names goods and orders in the words of the business', () => {
  expect(domainLabel('orders', 'Orders', capabilities())).toBe('Sales');
  expect(domainLabel('products', 'Products', capabilities())).toBe('My Store');
  expect(domainLabel('products', 'Vehicles', dealer)).toBe('Vehicles');
  expect(domainLabel('products', 'Products', restaurant)).toBe('My Menu');
});

it('offers to sell by the features, and by the rights where there are none', () => {
  expect(quickActionsFor(['orders.manage']).sell).toBe(true);
  // An empty list of features still counts as given and closes selling, although the right is
  // there.
  expect(quickActionsFor(['orders.manage'], []).sell).toBe(false);
  expect(quickActionsFor([], ['procurement.view']).buyWholesale).toBe(true);
});

it('offers the tasks of a dealer with their counts', () => {
  // Makes the labels m0 to m3 with the counts -1, 2.5, the text '3' and 0. Only 0 is a whole
  // number that isn't negative, so m3 alone gives a count, and a zero must not be taken for a
  // missing one.
  const metrics = [-1, 2.5, '3', 0].map((count, place) => ({ label: `m${place}`, count }));
  const home = {
    phase: 'ACTIVE',
    capabilities: dealer,
    activities: [{ key: 'MOTORS', canCreate: false, metrics }],
  };
  // MotorsAdd is left out because canCreate is false.
  expect(motorsHomeTasks(home)).toEqual([
    'MotorsVehicles',
    'MotorsBuyers',
    'MotorsVisits',
    'MotorsOffers',
    'MotorsSales',
  ]);
  expect(motorsHomeTasks({ ...home, phase: 'RESTRICTED' })).toEqual([]);
  expect(metrics.map(({ label }) => motorsMetric(home, label))).toEqual([undefined, undefined, undefined, 0]);
  // An unavailable activity hides even the good count of m3.
  expect(motorsMetric({ ...home, unavailableSections: ['activity:MOTORS'] }, 'm3')).toBeUndefined();
});
