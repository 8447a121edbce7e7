import { vehicleSellerMoney } from '../dealWords/vehicleMoney';
import type { Deal } from './useDeal';

/** What the seller of a vehicle gets; undefined while deal and checkout don't fit together. */
export const sellerMoney = ({ deal, offer, record, allocation, isRead }: Deal) =>
  isRead && deal.version === record.version
    ? vehicleSellerMoney(deal, offer.currency, allocation?.sellerEntitlement)
    : undefined;

/** What the seller of a vehicle reads in place of the sale's state once the money was sent. */
export const sellerPaidText = (deal: Deal, settlement: string | null | undefined): string | undefined =>
  !deal.isBuyer && deal.kind.vertical === 'MOTORS' && settlement === 'PAYOUT_COMPLETED'
    ? (sellerMoney(deal)?.label ?? 'Check your latest payment')
    : undefined;
