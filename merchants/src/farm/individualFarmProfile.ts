import { validPlannedFarmSelection } from '../selling/sellerClasses';

/** What a farmer who sells alone needs for a profile: nothing beyond the account that is there. */
export const INDIVIDUAL_FARM_PROFILE = {
  status: 'STAGED',
  app: 'MERCHANT',
  ownership: 'INDIVIDUAL',
  activity: 'FARM',
  usesExistingIdentity: true,
  usesExistingContact: true,
  usesExistingLocation: true,
  extraRequiredFarmProfileFields: [],
  requiresTradingName: false,
  requiresRegisteredCompany: false,
  requiresLandOwnership: false,
  requiresPhysicalShop: false,
  grantsSellingPermission: false,
} as const;

/** How the application of such a farmer runs; null for anybody else. */
export function individualFarmProfilePlan(sellerClass: unknown, selection: unknown) {
  if (sellerClass !== 'INDIVIDUAL' || !validPlannedFarmSelection(sellerClass, selection)) return null;
  const farmOnly = Array.isArray(selection) && selection.length === 1;
  return {
    ...INDIVIDUAL_FARM_PROFILE,
    farmOnly,
    simplifyWholeApplication: farmOnly,
    preserveOtherActivityRequirements: !farmOnly,
  };
}
