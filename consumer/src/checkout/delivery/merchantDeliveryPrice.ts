import { formatUgx } from '@marevo/ui';

/** The way to the door that has this price. */
export const BY_MERCHANT = 'Delivered by the merchant';

export const merchantDeliveryPrice = (total = '0'): string => (Number(total) === 0 ? 'Free' : formatUgx(total));
