/*
 * Answers yes-or-no questions about what kind of business this is, from its operating models,
 * assets, features and roles. The menus and the ways back are chosen by these answers. The two
 * asset-only checks share hasOnly with the assets swapped, so they can't both be true.
 */
import type { MerchantCapabilities } from '../../records/MerchantMe';

/** Absent while the capabilities are not known: every check here then returns false. */
export type KnownCapabilities = MerchantCapabilities | null | undefined;

const BEYOND_A_RESTAURANT = [
  'assets.motors',
  'assets.property',
  'assets.history',
  'wholesale.apply',
  'wholesale.supply',
];

/** A restaurant that does nothing else has menus of its own. */
export const restaurantConsole = (capabilities: KnownCapabilities): boolean =>
  capabilities?.operatingModels.length === 1 &&
  capabilities.operatingModels[0] === 'RESTAURANT' &&
  !capabilities.businessCapabilities.some((name) => BEYOND_A_RESTAURANT.includes(name));

export const isPropertyOnlyBusiness = (capabilities: KnownCapabilities): boolean =>
  hasOnly(capabilities, 'assets.property', 'assets.motors');

export const isMotorsOnlyBusiness = (capabilities: KnownCapabilities): boolean =>
  hasOnly(capabilities, 'assets.motors', 'assets.property');

function hasOnly(capabilities: KnownCapabilities, asset: string, other: string): boolean {
  // With an operating model the business also trades in another way, so it isn't asset-only,
  // whatever it holds.
  if (!capabilities || capabilities.operatingModels.length > 0) return false;
  const { businessCapabilities } = capabilities;
  return businessCapabilities.includes(asset) && !businessCapabilities.includes(other);
}

/**
 * Holding other assets doesn't matter here; a missing or empty list of roles gives false.
 */
export const motorsCanManage = (capabilities: KnownCapabilities): boolean =>
  !!capabilities?.businessCapabilities.includes('assets.motors') &&
  capabilities.features.includes('assets.motors.manage') &&
  !!capabilities.motorsRoles?.some((role) => role === 'DEALER' || role === 'BROKER');
