import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';

export interface BuyerDeliveryPinProps {
  order: WholesalePurchaseOrder;
  disabled: boolean;
}

/** The PIN that the buyer gives at the handover, on request. */
export const BuyerDeliveryPin = (_: BuyerDeliveryPinProps) => null;
