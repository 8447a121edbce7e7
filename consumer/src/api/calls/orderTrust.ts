import { path } from '@marevo/ui/client';
import { get } from '../call';

/** What the shops of an order have to say about their parts of it. */
interface MerchantNotices {
  notices: { order_line_id: string; text: string }[];
}

export const getMerchantNotices = async (orderId: string) =>
  get<MerchantNotices>(path`/consumer/orders/${orderId}/merchant-notices`);

export interface OrderWarranty {
  items: {
    order_line_item_id: string;
    product_name?: string | null;
    merchant_name: string;
    /** Whether and how long the item is covered, in a sentence. */
    answer: string;
    warranty?: { exclusions?: string | null } | null;
  }[];
  note?: string | null;
}

export const getOrderWarranty = async (orderId: string) =>
  get<OrderWarranty>(path`/consumer/orders/${orderId}/warranty`);
