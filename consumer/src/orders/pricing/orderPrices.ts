import { hundredths } from '@marevo/ui/hundredths';
import type { OrderRecord } from '../../records/orders/orderRecord';

export const priceOfGoods = ({ lines }: OrderRecord) =>
  lines.reduce((sum, { line_subtotal }) => sum + Number(line_subtotal), 0);

/** What the goods and their delivery cost before anything was taken off or added, in hundredths. */
export const orderPrices = (record: OrderRecord) =>
  hundredths(priceOfGoods(record)) + hundredths(record.delivery?.total ?? 0);
