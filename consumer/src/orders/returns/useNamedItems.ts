import { useQuery } from '@tanstack/react-query';
import type { ReturnableItem } from '../../records/orders/returnRecords';
import { boughtItemName } from '../boughtItem';
import { orderDetailQuery } from '../detail/orderDetailQuery';

/** The items under the names that tell them apart. These come from the order, which its page reads. */
export function useNamedItems(orderId: string, items?: readonly ReturnableItem[]): ReturnableItem[] | undefined {
  const { data: record } = useQuery({ ...orderDetailQuery(orderId), enabled: false });
  return items?.map((item) => {
    const name = record && boughtItemName(record, item.order_line_item_id);
    return name ? { ...item, product_name: name } : item;
  });
}
