import { farmMember } from './farmMember';

/**
 * Whether the signed-in member of this farm gets a link to selling wholesale. The caller can rule it out by `isShown`.
 */
export const farmWholesaleSellingLink = (me: unknown, merchantId: string, isShown: boolean): boolean =>
  isShown === true && farmMember(me, merchantId).may('wholesale.manage', 'wholesale.supply.manage');
