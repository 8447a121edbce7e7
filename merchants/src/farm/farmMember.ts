import type { MerchantPermission } from '../records/MerchantMe';
import { recordOf } from './strictFields';

type Right = [permission: MerchantPermission, feature: string];

/**
 * What the signed-in member may do for this business, as the server has just said. A malformed answer gives no right.
 */
export function farmMember(me: unknown, businessId: string) {
  const { merchantId, permissions, capabilities } = recordOf(me) ?? {};
  const { version, merchantId: owner, features } = recordOf(capabilities) ?? {};
  const isInForm = businessId !== '' && merchantId === businessId && owner === businessId && version === 1;
  const holds = (list: unknown, name: string) => isInForm && Array.isArray(list) && list.includes(name);
  return {
    /** The member needs the permission, and the business the feature. */
    may: (...[permission, feature]: Right): boolean => holds(permissions, permission) && holds(features, feature),
  };
}
