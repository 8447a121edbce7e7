/*
 * Builds the menu of a business from its capabilities and finds the entry that holds a screen.
 * merchantNavigation tries the special menus first and lets the width decide only for the rest;
 * activeMerchantNavigation then searches the menu so built, while the domain and tab lookups
 * search the fixed lists. The entries are shared objects, so a menu that needs another label or
 * root spreads a copy instead of changing them.
 */
import {
  isMotorsOnlyBusiness,
  isPropertyOnlyBusiness,
  type KnownCapabilities,
  motorsCanManage,
  restaurantConsole,
} from './businessShape';
import { DOMAIN, MERCHANT_DOMAINS, type MerchantDomain } from './merchantRoutes';

/** The entry "More", with all that has no entry of its own. */
const more = (...domains: readonly MerchantDomain[]): MerchantDomain => ({
  key: 'more',
  label: 'More',
  root: 'More',
  routes: ['More', ...domains.flatMap(({ routes }) => routes)],
});

const { home, orders, products, chat, money, growth, business } = DOMAIN;
const STANDARD_MORE = more(money, growth, business);

/** The menu along the bottom of a phone. */
export const MERCHANT_TABS: readonly MerchantDomain[] = [home, orders, products, chat, STANDARD_MORE];

/** The menu beside the page on a wide screen. */
export const MERCHANT_RAIL = MERCHANT_DOMAINS;

interface MenuOf {
  wide: boolean;
  capabilities: KnownCapabilities;
  /** The business does nothing but farming. */
  farmConsole?: boolean;
}

/** The menu of a business, in its order. */
export function merchantNavigation({ wide, capabilities, farmConsole = false }: MenuOf): readonly MerchantDomain[] {
  // This must come first: a farm gets its menu even while the capabilities are unknown, when every
  // later check fails and the standard menu is returned.
  if (farmConsole) return farmTabs(capabilities);
  // Each of these returns null unless the business is of its kind, and no business can be both, so
  // their order doesn't matter.
  const assetTabs = propertyPrimaryTabs(capabilities) ?? motorsPrimaryTabs(capabilities);
  if (assetTabs) return assetTabs;
  if (restaurantConsole(capabilities)) return restaurantTabs(capabilities);
  return wide ? MERCHANT_RAIL : MERCHANT_TABS;
}

type DomainKey = MerchantDomain['key'];

/**
 * The first entry holding the screen wins. Comparing with some lets any string, null or undefined
 * be looked up; without a match the result is undefined and nothing is marked.
 */
const holding = (menu: readonly MerchantDomain[], route: string | null | undefined): DomainKey | undefined =>
  menu.find(({ routes }) => routes.some((one) => one === route))?.key;

/** The entry to mark while a screen is shown. */
export const activeMerchantNavigation = (route: string | null | undefined, menu: MenuOf) =>
  holding(merchantNavigation(menu), route);

export const merchantDomainFor = (route: string) => holding(MERCHANT_DOMAINS, route);

export const merchantTabFor = (route: string) => holding(MERCHANT_TABS, route);

/**
 * One matching feature is enough; unknown capabilities have none.
 */
const hasAny = (capabilities: KnownCapabilities, ...features: string[]): boolean =>
  !!capabilities?.features.some((name) => features.includes(name));

/**
 * Someone who may only withdraw still needs the Money entry, so viewing isn't required.
 */
export const restaurantMoneyVisible = (capabilities: KnownCapabilities): boolean =>
  hasAny(capabilities, 'money.view', 'money.withdraw', 'money.payout_accounts');

/** Where a farmer may go. */
export const farmPrimaryDestinations = (capabilities: KnownCapabilities) => ({
  orders: hasAny(capabilities, 'orders.view', 'wholesale.supply.orders'),
  money: hasAny(capabilities, 'money.view', 'money.withdraw', 'money.payout_accounts'),
  chat: hasAny(capabilities, 'chat'),
  buy: hasAny(capabilities, 'procurement.view'),
  listings: hasAny(capabilities, 'listings.view', 'assets.history.view'),
  posHistory: hasAny(capabilities, 'pos.supervise', 'pos'),
});

function farmTabs(capabilities: KnownCapabilities): readonly MerchantDomain[] {
  const shows = farmPrimaryDestinations(capabilities);
  const tabs = [
    home,
    ...(shows.orders ? [orders] : []),
    ...(shows.money ? [money] : []),
    ...(shows.chat ? [chat] : []),
  ];
  // Whatever got no tab goes into More, so no part is lost. With chat as the only feature the tabs
  // are home and chat, and More takes orders, products, money, growth and business.
  const rest = MERCHANT_DOMAINS.filter(({ key }) => !tabs.some((tab) => tab.key === key));
  // The plain home had to be among the tabs to keep it out of the rest; here the renamed copy
  // takes its place.
  return [{ ...home, label: 'My Farm' }, ...tabs.slice(1), more(...rest)];
}

function restaurantTabs(capabilities: KnownCapabilities): readonly MerchantDomain[] {
  const parts: [MerchantDomain, boolean][] = [
    [orders, hasAny(capabilities, 'orders.view')],
    [{ ...products, label: 'My Menu' }, hasAny(capabilities, 'menu.manage')],
    [money, restaurantMoneyVisible(capabilities)],
  ];
  // Splits the parts by their flag, so each one lands either in the bar or in More, never in both.
  const pick = (shown: boolean) => parts.filter(([, isShown]) => isShown === shown).map(([domain]) => domain);
  return [home, ...pick(true), more(chat, growth, business, ...pick(false))];
}

/** For a business that deals in property alone and may manage it. */
export function propertyPrimaryTabs(capabilities: KnownCapabilities): readonly MerchantDomain[] | null {
  // An empty list of roles counts as none, and the business then gets the standard menu.
  const manages = hasAny(capabilities, 'assets.property.manage') && !!capabilities?.propertyRoles?.length;
  if (!isPropertyOnlyBusiness(capabilities) || !manages) return null;
  return [
    home,
    { ...products, label: 'Properties', root: 'PropertyList' },
    { ...orders, label: 'Buyers', root: 'PropertyBuyers' },
    chat,
    STANDARD_MORE,
  ];
}

/**
 * Keeps the key of the products entry but lists fewer screens: Inventory, for one, marks nothing
 * in a dealer's menu.
 */
const VEHICLES: MerchantDomain = {
  key: 'products',
  label: 'Vehicles',
  root: 'MotorsVehicles',
  routes: ['MotorsVehicles', 'MotorsAdd', 'AssetInventory', 'Products', 'MyListings'],
};

const VEHICLE_BUYERS: MerchantDomain = {
  key: 'orders',
  label: 'Buyers',
  root: 'MotorsBuyers',
  routes: ['MotorsBuyers', 'MotorsVisits', 'MotorsOffers', 'MotorsSales', 'Orders', 'InstalmentOrders', 'OrderDetail'],
};

/** For a business that deals in vehicles alone. */
export function motorsPrimaryTabs(capabilities: KnownCapabilities): readonly MerchantDomain[] | null {
  if (!isMotorsOnlyBusiness(capabilities)) return null;
  // A dealer who can't manage gets no replacement for these two entries, since STANDARD_MORE holds
  // neither orders nor products.
  const managed = motorsCanManage(capabilities) ? [VEHICLES, VEHICLE_BUYERS] : [];
  return [home, ...managed, ...(hasAny(capabilities, 'chat') ? [chat] : []), STANDARD_MORE];
}

/** What an entry is called: some businesses have words of their own for their goods and orders. */
export function domainLabel(key: DomainKey, fallback: string, capabilities: KnownCapabilities): string {
  // The restaurant's words come before all others, so its orders are called 'Orders' even if the
  // capabilities carry another label.
  if (restaurantConsole(capabilities) && key === 'products') return 'My Menu';
  if (restaurantConsole(capabilities) && key === 'orders') return 'Orders';
  // The dealer's entries already have their own labels, which 'My Store' below would override.
  if (isMotorsOnlyBusiness(capabilities)) return fallback;
  if (key === 'products') return 'My Store';
  // An empty or missing label for orders gives the fallback, as does every key that isn't named
  // above.
  return (key === 'orders' && capabilities?.labels.orders) || fallback;
}
