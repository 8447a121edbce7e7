import type { IconName } from '@marevo/ui';

/** What a business may need help with. */
export const SUPPORT_TOPICS: readonly { label: string; icon: IconName }[] = [
  { label: 'Orders', icon: 'package' },
  { label: 'Products', icon: 'store' },
  { label: 'Payments', icon: 'wallet' },
  { label: 'Withdrawals', icon: 'banknote' },
  { label: 'Returns and refunds', icon: 'undo' },
  { label: 'Disputes', icon: 'shield' },
  { label: 'Delivery', icon: 'truck' },
  { label: 'My account', icon: 'profile' },
];
