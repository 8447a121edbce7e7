/*
 * Finds the screen that the way back leads to, and its label, for the kind of business at hand. A
 * fixed map gives the usual parent; parentOf then lets vehicle tasks, a managing dealer and a
 * restaurant override it, in that order. The result is null where neither the map nor an override
 * knows the screen.
 */
import { isMotorsOnlyBusiness, type KnownCapabilities, motorsCanManage, restaurantConsole } from './businessShape';
import type { MerchantRoute } from './merchantRoutes';
import { motorsTaskForRoute } from './motorTasks';

/** Where the way back of a screen leads, and what it says. */
interface RouteParent {
  route: MerchantRoute;
  /**
   * Names the parent in the user's words, which can differ from the route: Store reads 'Business'.
   */
  label: string;
}

const children = (parent: RouteParent, routes: readonly MerchantRoute[]) =>
  routes.map((route) => [route, parent] as const);

/**
 * A Map finds only names entered here, not inherited ones such as 'toString'. A screen entered
 * twice would keep its last parent.
 */
export const ROUTE_PARENTS: ReadonlyMap<string, RouteParent> = new Map([
  ...children({ route: 'Home', label: 'Home' }, ['Notifications']),
  ...children({ route: 'Orders', label: 'Orders' }, ['OrderDetail', 'Pos', 'InstalmentOrders']),
  ...children({ route: 'More', label: 'More' }, ['PosManage']),
  ...children({ route: 'Products', label: 'My Store' }, [
    'MyListings',
    'ProductRecords',
    'AddProduct',
    'ProductWorkspace',
    'Catalog',
    'Inventory',
    'ListingDetails',
    'MenuSections',
    'Wholesale',
    'AssetInventory',
  ]),
  ...children({ route: 'Catalog', label: 'Add product' }, ['CatalogueProposals']),
  ...children({ route: 'Wholesale', label: 'Wholesale' }, [
    'WholesalerCatalogue',
    'WholesaleOfferDetail',
    'PurchaseOrder',
  ]),
  ...children({ route: 'Money', label: 'Money' }, ['Wallet', 'Dashboard', 'Settlements', 'PayoutAccounts']),
  ...children({ route: 'Growth', label: 'Growth' }, [
    'SocialCommerce',
    'Ads',
    'PromoCodes',
    'ProductRequests',
    'Insights',
  ]),
  ...children({ route: 'Store', label: 'Business' }, [
    'InstalmentSettings',
    'StoreTools',
    'StoreHours',
    'ManageStaff',
    'Customers',
    'Company',
    'BusinessProfile',
    'MerchantAccount',
    'MerchantVerification',
    'Help',
  ]),
]);

/** A restaurant's screens that stand directly in its "More". */
const RESTAURANT_MORE = ['Chat', 'Growth', 'Store', 'StoreHours', 'Help'];

const RESTAURANT_LABELS: Partial<Record<MerchantRoute, string>> = {
  Products: 'My Menu',
  Store: 'Restaurant settings',
  Growth: 'Get more customers',
};

/** The screen above this one in the menus of this business; none for a screen that stands by itself. */
export function parentOf(route: string | null | undefined, capabilities: KnownCapabilities): RouteParent | null {
  const parent = (route && ROUTE_PARENTS.get(route)) || null;
  // Needs no capabilities, so MotorsSales leads Home even while the business is unknown.
  if (motorsTaskForRoute(route)) return { route: 'Home', label: 'Home' };
  if (parent?.route === 'Products' && isMotorsOnlyBusiness(capabilities) && motorsCanManage(capabilities)) {
    return { route: 'MotorsVehicles', label: 'My vehicles' };
  }
  if (!restaurantConsole(capabilities)) return parent;
  // Must come before the relabelling: StoreHours has Store as its parent in the map, and Chat has
  // none there.
  if (route && RESTAURANT_MORE.includes(route)) return { route: 'More', label: 'More' };
  // Copies the parent, because one object is shared by all its children. MyListings gets 'My
  // Menu', while OrderDetail keeps 'Orders'.
  return parent && { ...parent, label: RESTAURANT_LABELS[parent.route] ?? parent.label };
}
