import { recordOf } from './recordOf';

const holds = (list: unknown, name: string) => Array.isArray(list) && list.includes(name);

/** Whether the signed-in member of this farm is shown the way to selling wholesale. `isShown` is the caller's own say. */
export function farmWholesaleSellingLink(me: unknown, merchantId: string, isShown: boolean): boolean {
  const member = recordOf(me);
  const capabilities = recordOf(member?.capabilities);
  return (
    isShown === true &&
    merchantId !== '' &&
    member?.merchantId === merchantId &&
    holds(member.permissions, 'wholesale.manage') &&
    capabilities?.version === 1 &&
    capabilities.merchantId === merchantId &&
    holds(capabilities.features, 'wholesale.supply.manage')
  );
}
