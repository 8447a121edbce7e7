import { vehicleSellerMoney } from '../dealWords/vehicleMoney';
import type { Deal } from './useDeal';

/** The proceeds of a vehicle by the last answers, which may be old. */
export const lastSellerMoney = ({ deal, offer, allocation }: Deal) =>
  vehicleSellerMoney(deal, offer.currency, allocation?.sellerEntitlement);

/** The proceeds of a vehicle; nothing while the two answers don't fit together. */
export const sellerMoney = (deal: Deal) =>
  deal.isRead && deal.deal.version === deal.record.version ? lastSellerMoney(deal) : undefined;

/** What the seller of a vehicle reads in place of the sale's state once the money was sent. */
export const sellerPaidText = (deal: Deal, settlement: string | null | undefined): string | undefined =>
  !deal.isBuyer && deal.kind.vertical === 'MOTORS' && settlement === 'PAYOUT_COMPLETED'
    ? (sellerMoney(deal)?.label ?? 'Check your latest payment')
    : undefined;
