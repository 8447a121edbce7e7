import { formatUgx } from '@marevo/ui';

/** What the checkout calls the delivery by the merchant's own team. */
export const BY_MERCHANT = 'Delivered by the merchant';

export const merchantDeliveryPrice = (total = '0'): string => (Number(total) === 0 ? 'Free' : formatUgx(total));
