/*
 * Shows the thumbnail of one order item in a small frame, with a package icon as the fallback when
 * the item or its thumbnail is absent.
 */
import { Icon } from '@marevo/ui';
import type { BuyerPurchaseOrderRow } from '../../records/BuyerOrders';
import { FramedPhoto } from '../../shared/FramedPhoto';

type DisplayItem = NonNullable<BuyerPurchaseOrderRow['display_items']>[number];

/** The first goods of an order. */
export const OrderPicture = ({ item }: { item?: DisplayItem }) => (
  <FramedPhoto
    uri={item?.thumbnailUrl}
    name={item?.name ?? ''}
    size={64}
    fallback={item?.thumbnailUrl ? undefined : <Icon name="package" size={32} />}
  />
);
