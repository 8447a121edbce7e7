/*
 * Swaps a button for the copy card, which is mounted only once opened, so today's terms aren't
 * read before someone asks.
 */
import { Button } from '@marevo/ui';
import { useState } from 'react';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { CopyToCart } from './CopyToCart';

interface BuyGoodsAgainProps {
  order: WholesalePurchaseOrder;
  disabled: boolean;
}

/** Leads from an earlier order to a new one with the same goods. */
export function BuyGoodsAgain({ order, disabled }: BuyGoodsAgainProps) {
  // Closing unmounts the card, and its earlier results go with it.
  const [isOpen, setIsOpen] = useState(false);
  return isOpen ? (
    <CopyToCart orderId={order.purchase_order_id} disabled={disabled} onClose={() => setIsOpen(false)} />
  ) : (
    <Button block variant="secondary" disabled={disabled} onPress={() => setIsOpen(true)}>
      Buy these goods again
    </Button>
  );
}
