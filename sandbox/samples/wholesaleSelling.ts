/*
 * Makes one business the owner of a shop and fills the shop's wholesale side with the dealings of
 * a second business. The offers are saved first, because the orders and the price request need
 * their ids. Then come three orders, a shipment for the dispatched one, a price request, a regular
 * buyer, the seller's own approval rule and its instalment agreements.
 */
import { instalmentAgreement, instalmentAgreementsIn } from '../records/instalmentAgreement';
import { newId } from '../records/newId';
import { priceRequest, priceRequestsIn } from '../records/priceRequest';
import { NO_POLICY, procurementPoliciesIn } from '../records/procurementPolicy';
import { regularShop, regularShopsIn } from '../records/regularShop';
import { shipmentsIn } from '../records/shipment';
import { shopOwnersIn } from '../records/shopOwner';
import { wholesaleProfile, wholesaleProfilesIn } from '../records/wholesaleProfile';
import type { World } from '../server/World';
import { addOrder } from '../services/wholesale/orders';
import { registeredPlace } from '../services/wholesale/places';
import { goodsOf, saveOffer } from '../services/wholesale/sellerOffers';

/** What the shop sells wholesale from the start. */
const OFFERED = [
  { id: 'fast-charger-with-cable', price: '21500', trade_unit: 'BOX', units_per_trade_unit: '10', tier: '20500' },
  {
    id: 'phone-with-radio-and-torch',
    price: '560000',
    trade_unit: 'CARTON',
    units_per_trade_unit: '10',
    tier: '540000',
  },
];

/**
 * The two ids play different parts: the seller owns the shop, while the orders and the price
 * request are in the buyer's name.
 */
interface Trade {
  sellerId: string;
  buyerId: string;
  /** From which amount on the seller's own orders need an approval. */
  approvalFrom?: string;
  /** The spending group on which the buyer books these orders. */
  costCentre?: string;
}

/** Gives a business the Kisenyi Phone Centre, with orders, questions and wishes of another business. */
export function addWholesaleSelling(
  world: World,
  { sellerId, buyerId, approvalFrom = '150000.50', costCentre }: Trade,
): void {
  const shopId = 'phone-centre';
  shopOwnersIn(world).set(sellerId, shopId);
  wholesaleProfilesIn(world).set(shopId, wholesaleProfile());

  // Takes the ids by position, in the order of `OFFERED`. Both products have to be among the
  // shop's goods: one that is not found is left out, and a later id would move up into its place.
  const [chargers = '', phones = ''] = OFFERED.flatMap(({ id, price, tier, ...terms }) => {
    const sale = goodsOf(world, shopId).find(({ product }) => product.id === id);
    if (!sale) return [];
    // The lower price starts at ten trade units, so the request for 30 boxes of chargers below
    // reaches it.
    const tiers = [{ min_quantity: 10, unit_price: tier }];
    return saveOffer(world, sale, { ...terms, unit_price: price, enabled: true, tiers }).id;
  });

  // The given fields come last and replace the defaults, which is how the dispatched order gets
  // its own delivery mode and time.
  const order = (fields: Partial<Parameters<typeof addOrder>[1]>, lines: { offerId: string; quantity: number }[]) => {
    const added = addOrder(world, {
      businessId: buyerId,
      shopId,
      lines,
      destination: { type: 'MERCHANT_LOCATION', id: registeredPlace(world, buyerId).id },
      deliveryMode: 'MAREVO_DELIVERY',
      costCentre,
      submittedAt: world.timeIn(-3600),
      ...fields,
    });
    // Repeats the prices in `OFFERED` as numbers, so change both together. A line that is not for
    // chargers counts as phones: four boxes and one carton make 4 × 21,500 + 560,000 = 646,000.
    added.agreed = Object.fromEntries(
      added.lines.map(({ id, offerId }) => [id, offerId === chargers ? 21_500 : 560_000]),
    );
    return added;
  };
  const paid = { paid: true, payment: { state: 'SUCCEEDED', provider: 'MTN' } };
  const both = [
    { offerId: chargers, quantity: 4 },
    { offerId: phones, quantity: 1 },
  ];
  const sent = order(
    {
      lifecycle: 'DISPATCHED',
      deliveryMode: 'WHOLESALER_FREE_DELIVERY',
      submittedAt: world.timeIn(-2 * 24 * 3600),
      dispatchedAt: world.timeIn(-1800),
      pin: '2580',
      ...paid,
    },
    [{ offerId: chargers, quantity: 3 }],
  );
  // Needs the order first, for its id and the ids of its lines. It takes over the full quantities,
  // so nothing is left to send.
  shipmentsIn(world).push({
    id: newId('shipment'),
    orderId: sent.id,
    version: 1,
    status: 'DISPATCHED',
    packages: 1,
    lines: sent.lines.map(({ id, quantity }) => ({ lineId: id, quantity })),
  });
  order({ lifecycle: 'PAID', ...paid }, both);
  order({ lifecycle: 'AWAITING_REVIEW' }, [{ offerId: chargers, quantity: 2 }]);

  // Goes to the front of the list, whereas the other records here are added at the end.
  priceRequestsIn(world).unshift(
    priceRequest({
      businessId: buyerId,
      shopId,
      lines: [{ offerId: chargers, quantity: 30 }],
      note: 'We buy every month.',
    }),
  );
  regularShopsIn(world).push(regularShop({ businessId: buyerId, shopId, status: 'ACTIVE' }));
  // This rule is for what the seller itself buys, not for the orders above.
  procurementPoliciesIn(world).set(sellerId, {
    ...NO_POLICY,
    approval_threshold: approvalFrom,
    updated_at: world.timeIn(-3600),
  });

  const [WEEK, MONTH] = [7 * 24 * 3600, 30 * 24 * 3600];
  const running = { businessId: sellerId, activatedAt: world.timeIn(-WEEK), deadline: world.timeIn(MONTH) };
  // All three belong to the seller; in the last it is the one who buys, and 4 × 112,000 makes the
  // total. The second has nothing paid yet, so it clears the start and the deadline that `running`
  // would give it.
  instalmentAgreementsIn(world).push(
    instalmentAgreement({ ...running, reservations: [{ quantity: 1, name: 'Android phone 128 GB', kind: 'STOCK' }] }),
    instalmentAgreement({
      ...running,
      state: 'AWAITING_INITIAL_PAYMENT',
      items: [{ quantity: 2, name: 'Phone with radio and torch' }],
      total: '112000.00',
      paid: '0.00',
      activatedAt: null,
      deadline: null,
    }),
    instalmentAgreement({
      ...running,
      side: 'buyer',
      items: [{ quantity: 4, name: 'Super Rice 25 kg' }],
      total: '448000.00',
    }),
  );
}
