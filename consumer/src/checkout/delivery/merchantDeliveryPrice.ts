import { formatUgx } from '@marevo/ui';

export const merchantDeliveryPrice = (total = '0'): string => (Number(total) === 0 ? 'Free' : formatUgx(total));
