import type { MerchantCapabilities } from '../records/MerchantMe';
import { type FarmSellerProfile, parseFarmSellerProfile } from './farmSellerProfile';
import { recordOf } from './strictFields';

const SCOPES = ['NONE', 'FARM_ONLY', 'MIXED'] as const;

/** Whether a business farms, and whether it does anything else. */
export interface FarmWorkspaceAccess {
  merchantId: string;
  scope: (typeof SCOPES)[number];
  profile: FarmSellerProfile;
}

/** Reads the access of this merchant out of an answer; null if any part of it is malformed. */
export function parseFarmWorkspaceAccess(data: unknown, merchantId: string): FarmWorkspaceAccess | null {
  const { merchantId: named, scope: given, ...rest } = recordOf(data) ?? {};
  const scope = SCOPES.find((one) => one === given);
  const profile = parseFarmSellerProfile(rest);
  if (!merchantId || named !== merchantId || !scope || !profile) return null;
  const fits = (scope !== 'NONE') === (profile.state === 'FARM_APPROVED');
  return fits ? { merchantId, scope, profile } : null;
}

/** Whether the merchant gets the menus of a farm, and no others. */
export function farmOnlyConsole(
  access: FarmWorkspaceAccess | null | undefined,
  capabilities: MerchantCapabilities | null | undefined,
): boolean {
  if (access?.scope !== 'FARM_ONLY' || access.profile.state !== 'FARM_APPROVED' || access.profile.canSell) return false;
  if (!capabilities) return true;
  const { merchantId, businessCapabilities, operatingModels, classification } = capabilities;
  const begins = (start: string) => businessCapabilities.some((name) => name.startsWith(start));
  const doesMore = begins('assets.') || begins('restaurant.') || businessCapabilities.includes('wholesale.supply');
  if (merchantId !== access.merchantId || doesMore) return false;
  if (operatingModels.length === 0) return !begins('retail.');
  return (
    operatingModels.length === 1 &&
    operatingModels[0] === 'RETAIL' &&
    classification === 'CLASSIFIED' &&
    begins('retail.')
  );
}
