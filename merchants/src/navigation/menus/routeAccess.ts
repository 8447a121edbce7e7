/*
 * Decides whether a menu route may open, must wait or is refused, from the capabilities of the
 * business. routeAccess first looks for a guard in ROUTE_FEATURES; a guarded route then needs a
 * fitting kind of business and also one of its listed features. When the capabilities are absent,
 * the state given by the caller picks the answer through ABSENT. routeAllowed reduces the result
 * to a boolean, so LOADING and UNAVAILABLE count there as not allowed.
 */
import { type KnownCapabilities, motorsCanManage } from './businessShape';
import type { MerchantRoute } from './merchantRoutes';
import { motorsTaskForRoute } from './motorTasks';

export type RouteAccess = 'ALLOWED' | 'DENIED' | 'LOADING' | 'UNAVAILABLE';

/** Why the capabilities may be absent. */
type CapabilityState = 'ready' | 'loading' | 'error';

const MOTORS = ['assets.motors.manage'];
const PROPERTY = ['assets.property.manage'];

/** The guarded screens. Any one of the features listed opens the screen. */
export const ROUTE_FEATURES: Partial<Record<MerchantRoute, readonly string[]>> = {
  MenuSections: ['menu.view'],
  CatalogueProposals: ['catalogue_proposals'],
  AssetInventory: ['assets.manage'],
  MotorsAdd: MOTORS,
  MotorsVehicles: MOTORS,
  MotorsBuyers: MOTORS,
  MotorsVisits: MOTORS,
  MotorsOffers: MOTORS,
  MotorsSales: MOTORS,
  PropertyAdd: PROPERTY,
  PropertyList: PROPERTY,
  PropertyBuyers: PROPERTY,
  PropertyVisits: PROPERTY,
  PropertyOffers: PROPERTY,
  PropertySales: PROPERTY,
  PropertyProjects: PROPERTY,
  PropertyMoney: ['money.view'],
  MotorsMoney: ['money.view'],
  Wholesale: ['procurement.view', 'wholesale.apply', 'wholesale.supply.orders', 'wholesale.supply.manage'],
  WholesalerCatalogue: ['procurement.view'],
  WholesaleOfferDetail: ['procurement.view'],
  PurchaseOrder: ['procurement.view', 'wholesale.supply.orders'],
};

/** Whether a screen of the merchant's app may be opened. Screens without a guard are open to everybody. */
export function routeAccess(
  route: string | null | undefined,
  capabilities: KnownCapabilities,
  state: CapabilityState = 'ready',
): RouteAccess {
  // Object.hasOwn keeps inherited names such as toString from counting as guards. A null or empty
  // route has no guard and ends as ALLOWED.
  const features = route && Object.hasOwn(ROUTE_FEATURES, route) && ROUTE_FEATURES[route as MerchantRoute];
  if (!features) return 'ALLOWED';
  if (!capabilities) return ABSENT[state];
  const isOpen = fitsBusiness(route, capabilities) && features.some((name) => capabilities.features.includes(name));
  return isOpen ? 'ALLOWED' : 'DENIED';
}

/**
 * With the state left at its default, absent capabilities mean DENIED, so a caller that is still
 * loading must say so to get LOADING.
 */
const ABSENT = { ready: 'DENIED', loading: 'LOADING', error: 'UNAVAILABLE' } as const;

/** Some screens need more than a feature: the business must deal in what they show. */
function fitsBusiness(route: string, capabilities: NonNullable<KnownCapabilities>): boolean {
  const { businessCapabilities, propertyRoles, motorsMoneyAvailable, propertyMoneyAvailable } = capabilities;
  if (motorsTaskForRoute(route)) return motorsCanManage(capabilities);
  if (route === 'MotorsMoney') return businessCapabilities.includes('assets.motors') || motorsMoneyAvailable === true;
  if (route === 'PropertyMoney') {
    return businessCapabilities.includes('assets.property') || propertyMoneyAvailable === true;
  }
  if (route === 'PropertyProjects') return propertyRoles?.includes('DEVELOPER') === true;
  // PropertyMoney and PropertyProjects have returned above. The other Property routes need at
  // least one property role, and an empty list of roles counts as none.
  return !route.startsWith('Property') || Boolean(propertyRoles?.length);
}

export const routeAllowed = (route: string | null | undefined, capabilities: KnownCapabilities): boolean =>
  routeAccess(route, capabilities) === 'ALLOWED';
