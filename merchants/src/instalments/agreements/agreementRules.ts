import type { InstalmentState } from '@marevo/ui';
import type { MerchantInstalmentAgreement } from '../../records/Instalments';

/** Whether the business sells the goods of an agreement, or buys them. */
export type AgreementSide = 'seller' | 'buyer';

const among = (state: string, ...states: InstalmentState[]) => (states as string[]).includes(state);

/** What an agreement shows as it stands now, and what the shop can do with it. */
export function agreementRules(
  { state, stockProblem, canManage, deadline }: MerchantInstalmentAgreement,
  side: AgreementSide,
) {
  const manages = side === 'seller' && canManage && !stockProblem;
  return {
    showsRemaining: among(state, 'ACTIVE', 'GRACE_PERIOD', 'AWAITING_INITIAL_PAYMENT', 'FULLY_PAID', 'SUSPENDED'),
    deadline: among(state, 'ACTIVE', 'GRACE_PERIOD', 'SUSPENDED') ? deadline || null : null,
    canExtend: manages && among(state, 'ACTIVE', 'GRACE_PERIOD'),
    canReport: manages && among(state, 'ACTIVE', 'GRACE_PERIOD', 'FULLY_PAID'),
  };
}
