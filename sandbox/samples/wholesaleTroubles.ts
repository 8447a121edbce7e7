/*
 * Gives a business one order for each way a purchase can go wrong, all for the same four cartons
 * of oil. The disputed order carries the most: refunds, a count of the goods and five claims,
 * three of which point to a refund by its id. At the end, further fields are registered for the
 * answers under one path, such as pictures and selling terms for the shop.
 */
import type { WholesaleOrder } from '../records/wholesaleOrder';
import { furtherFieldsIn } from '../server/furtherFields';
import type { World } from '../server/World';
import { addClaim } from '../services/wholesale/claims';
import { addOrder } from '../services/wholesale/orders';
import { registeredPlace } from '../services/wholesale/places';
import { addCount } from './countedGoods';

const DAY = 24 * 3600;

/**
 * Serves twice: as logo and banner of the shop, and with the banner as the photo of each claim.
 */
const PHOTOS = {
  logo_url: '/category-images/nodes/grains-flour-cereals--rice.webp',
  banner_url: '/category-images/nodes/cooking-oil-and-fats--sunflower-and-vegetable-oil.webp',
};

/**
 * The amount is the agreed price of one carton, the same as in the claims below.
 */
const refund = (id: string, status: WholesaleOrder['refunds'][number]['status'], reason: string) => ({
  id,
  amount: 84_000,
  status,
  reason,
});

/** Orders of a business that did not go as planned, one for each way, and what was decided about the problems with one. */
export function addWholesaleTroubles(world: World, businessId: string): void {
  // `days` is the age of the order. The type keeps `lines` out of `fields`, so each order has the
  // same four cartons and the agreed 84,000 fits them all.
  const order = (lifecycle: string, days: number, fields: Partial<Omit<WholesaleOrder, 'lines'>> = {}) => {
    const added = addOrder(world, {
      businessId,
      shopId: 'owino',
      lines: [{ offerId: 'bulk-cooking-oil-2-litres--owino', quantity: 4 }],
      lifecycle,
      costCentre: 'Market stall',
      destination: { type: 'MERCHANT_LOCATION', id: registeredPlace(world, businessId).id },
      deliveryMode: 'MAREVO_DELIVERY',
      submittedAt: world.timeIn(-days * DAY),
      ...fields,
    });
    added.agreed = Object.fromEntries(added.lines.map(({ id }) => [id, 84_000]));
    return added;
  };
  const paid = { paid: true, payment: { state: 'SUCCEEDED', provider: 'AIRTEL' } };

  // Neither this order nor the expired one was paid. The cancelled one was, which is why it has a
  // refund.
  order('REJECTED', 30, { rejectionReason: 'Our lorry has broken down. Order again next week.' });
  order('PAYMENT_EXPIRED', 25);
  order('ORDER_CANCELLED', 20, { ...paid, refunds: [refund('refund-cancelled', 'PAID', 'The order was cancelled')] });
  order('READY_FOR_DISPATCH', 2, { ...paid, needsAttention: true });
  // One refund for each status, and the claims below repeat these ids.
  const disputed = order('DISPUTED', 4, {
    ...paid,
    refunds: [
      refund('refund-leaking', 'PAID', 'One carton leaked'),
      refund('refund-short', 'PROCESSING', 'One carton was missing'),
      refund('refund-wrong', 'REJECTED', 'Another brand'),
    ],
  });
  // Accounts for three of the four cartons, one each for the claims about the leak, the other
  // brand and the missing carton.
  addCount(world, disputed, { damaged: 1, rejected: 1, missing: 1 });

  const oil = {
    quantity: 1,
    trade_unit: 'CARTON',
    product_name: 'Cooking oil 2 litres',
    photo_url: PHOTOS.banner_url,
    amount_claimed: '84000.00',
  };
  // The fields come last, so a claim can replace what it takes from `oil`.
  const claim = (kind: string, reason: string, fields: Record<string, unknown>) =>
    addClaim(world, disputed, { ...oil, kind, reason, ...fields });
  // An accepted claim says nothing about its money: the three refunds behind these claims are
  // paid, in process and rejected.
  const closed = { status: 'CLOSED', outcome: 'ACCEPTED' };
  claim('DAMAGED', 'One carton leaked', { ...closed, refund_id: 'refund-leaking' });
  claim('SHORT_SHIPMENT', 'One carton was missing', { ...closed, refund_id: 'refund-short' });
  claim('WRONG_ITEM', 'Another brand', {
    ...closed,
    refund_id: 'refund-wrong',
    resolution_note: 'The shop may send another brand of the same quality.',
  });
  // Still open between the two sides, so it has the shop's reply but no outcome and no refund.
  claim('QUANTITY_MISMATCH', 'Five bottles in a carton of six', {
    status: 'SUPPLIER_DISPUTED',
    supplier_response: 'We have packed six in each.',
  });
  claim('MISSING_PACKAGE', 'One package did not come', { status: 'ESCALATED' });

  const path = '/agents/wholesale-discovery/*';
  // The same pictures are listed twice because the shop is named by different fields:
  // `business_name` in one, `wholesaler` with `seller_merchant_id` in the other.
  furtherFieldsIn(world).push(
    { path, where: { business_name: 'Owino Traders' }, fields: PHOTOS },
    { path, where: { wholesaler: 'Owino Traders', seller_merchant_id: 'owino' }, fields: PHOTOS },
    {
      path,
      where: { supplier: { merchant_id: 'owino' } },
      fields: { supplier: { selling_terms: 'Goods go back only on the day of their delivery.' } },
    },
    {
      path,
      where: { free_delivery: { available_to_you: true } },
      fields: { free_delivery: { pudo_stations: [{ operator_name: 'Nakasero Pickup Point' }] } },
    },
  );
}
