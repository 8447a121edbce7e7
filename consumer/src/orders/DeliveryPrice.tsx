import { formatUgx } from '@marevo/ui';
import type { OrderRecord } from '../records/orders/orderRecord';
import { Muted } from './Muted';

/** What lies between the price of the goods and the sum that is paid. */
export const DeliveryPrice = ({ record: { delivery } }: { record: OrderRecord }) =>
  delivery && <Muted text={`Delivery: ${formatUgx(delivery.total)}`} />;
