import { farmMember } from './farmMember';

/** Whether the signed-in member of this farm is shown the way to selling wholesale. `isShown` is the caller's own say. */
export const farmWholesaleSellingLink = (me: unknown, merchantId: string, isShown: boolean): boolean =>
  isShown === true && farmMember(me, merchantId).may('wholesale.manage', 'wholesale.supply.manage');
