/*
 * Builds deals at different points of their life from a table of short rows. For each row the
 * listing is looked up, a deal is started at the agreed price, and its payment and steps are then
 * set directly to what the row tells. Settlement and withdrawal go through the deal services
 * afterwards, on top of that state. Values that a row leaves out fall back to those of a fresh,
 * unpaid deal in which the customer is the buyer.
 */
import type { AssetDealStep } from '../records/assetDeal';
import type { World } from '../server/World';
import { changeDeal, settleDeal, startDeal, withdrawDeal } from '../services/assets/deals';
import { listingOf } from '../services/assets/listings';
import { assetPaper } from './assetPaper';
import { RONALD, SARAH } from './assetPeople';

/** What has happened since the price was agreed. */
interface Past {
  /** The buyer's payment. */
  rail?: string;
  /**
   * CREATED when left out. Only CAPTURED moves the settlement from NOT_ELIGIBLE to
   * PENDING_COMPLETION.
   */
  payment?: string;
  /** The states of the first steps; the others wait. Left out with a settlement: all steps are accepted. */
  steps?: AssetDealStep['state'][];
  /**
   * Handed to settleDeal once payment and steps are set.
   */
  settlement?: string;
  /** Who buys, when it is not the customer. */
  buyerId?: string;
  /**
   * Handled last, after any settlement.
   */
  withdrawn?: boolean;
  legacyPolicy?: boolean;
}

/**
 * Spread into a row before its other fields, so that a row can still replace the rail or the
 * payment.
 */
const PAID = { rail: 'MTN', payment: 'CAPTURED' };
const toRonald = { buyerId: RONALD.customerId };
const toSarah = { buyerId: SARAH.customerId };

/**
 * The price is in whole shillings here and becomes a string when the deal starts.
 */
type Row = [id: string, listingId: string, price: number, past?: Past];

/** A deal in each state. */
const DEALS: Row[] = [
  ['deal-to-pay', 'toyota-allion-2009', 25_000_000],
  ['deal-waiting', 'toyota-corolla-2004', 13_500_000, { rail: 'MTN', payment: 'PENDING' }],
  ['deal-card', 'toyota-hilux-2014', 80_000_000, { rail: 'CARD', payment: 'REQUIRES_ACTION' }],
  ['deal-failed', 'honda-fit-hybrid-2014', 23_000_000, { rail: 'AIRTEL', payment: 'FAILED' }],
  [
    'deal-checks',
    'subaru-forester-2011',
    40_000_000,
    { ...PAID, steps: ['ACCEPTED', 'WAIVED', 'REJECTED', 'EVIDENCE_SUBMITTED'] },
  ],
  [
    'deal-receipt',
    'nissan-x-trail-2013',
    46_500_000,
    { ...PAID, steps: ['ACCEPTED', 'WAIVED', 'ACCEPTED', 'ACCEPTED', 'ACCEPTED'] },
  ],
  ['deal-reviewed', 'toyota-noah-2008', 25_000_000, { ...PAID, settlement: 'AWAITING_REVIEW' }],
  ['deal-approved', 'isuzu-d-max-2016', 75_000_000, { ...PAID, settlement: 'APPROVED', legacyPolicy: true }],
  ['deal-disputed', 'toyota-hiace-2009', 50_000_000, { ...PAID, steps: ['ACCEPTED'], settlement: 'DISPUTED' }],
  ['deal-suspended', 'isuzu-elf-2012', 66_000_000, { rail: 'CARD', payment: 'CAPTURED', settlement: 'SUSPENDED' }],
  ['deal-refunding', 'toyota-mark-x-2011', 37_000_000, { ...PAID, settlement: 'REFUND_PENDING' }],
  ['deal-refunded', 'tvs-star-hlx-125', 3_500_000, { ...PAID, settlement: 'REFUNDED' }],
  ['deal-withdrawn', 'nissan-note-2013', 19_000_000, { withdrawn: true }],
  ['deal-bought', 'bajaj-re-2019', 9_500_000, { ...PAID, settlement: 'PAYOUT_COMPLETED' }],

  ['deal-noah', 'own-noah', 20_000_000, toRonald],
  ['deal-boxer', 'own-boxer', 3_200_000, { ...PAID, ...toSarah, steps: ['EVIDENCE_SUBMITTED'] }],
  ['deal-vitz', 'own-vitz', 8_500_000, { ...PAID, ...toSarah, settlement: 'PAYOUT_FAILED' }],
  ['deal-hilux', 'own-hilux', 52_000_000, { ...PAID, ...toRonald, settlement: 'PAYOUT_COMPLETED' }],

  ['deal-plot', 'plot-mukono', 45_000_000],
  ['deal-house', 'house-mbarara', 180_000_000, { rail: 'CARD', payment: 'CAPTURED', steps: ['ACCEPTED', 'WAIVED'] }],
  ['deal-shops', 'shops-nakasero', 950_000_000],
  ['deal-land', 'own-land', 50_000_000, { ...PAID, ...toSarah, settlement: 'PAYOUT_PENDING' }],
];

export function addDeals(world: World, customerId: string): void {
  /** Adds a paper that the seller shows the buyer. */
  const share = (listingId: string, id: string, category: string) =>
    listingOf(world, { listingId }).papers.push(assetPaper(world, { id, category, reviewState: 'ACCEPTED' }));
  // Both papers belong to listings that also have a row in the table above.
  share('toyota-allion-2009', 'paper-logbook', 'LOGBOOK');
  share('house-mbarara', 'paper-title', 'TITLE');
  for (const [id, listingId, price, past = {}] of DEALS) {
    // A row without a past, such as deal-to-pay, ends up as CREATED and NOT_ELIGIBLE, with no
    // payments and all steps PENDING.
    const { rail, payment = 'CREATED', steps = [], settlement, buyerId = customerId, legacyPolicy = false } = past;
    const deal = startDeal(world, listingOf(world, { listingId }), { buyerId, price: String(price) });
    // The steps come from startDeal, and the row only sets their states by position. In
    // deal-disputed the first is ACCEPTED and the rest are PENDING, because a row that lists steps
    // gets no automatic acceptance. In deal-reviewed no steps are listed but there is a
    // settlement, so all are ACCEPTED.
    changeDeal(deal, {
      id,
      legacyPolicy,
      paymentState: payment,
      settlementState: payment === 'CAPTURED' ? 'PENDING_COMPLETION' : 'NOT_ELIGIBLE',
      payments: rail ? [{ id: `payment-of-${id}`, key: id, rail, state: payment }] : [],
      steps: deal.steps.map((step, index) => ({
        ...step,
        state: steps[index] ?? (settlement && steps.length === 0 ? 'ACCEPTED' : 'PENDING'),
      })),
    });
    // Must follow changeDeal, which sets the settlement state itself and would overwrite an
    // earlier result.
    if (settlement) settleDeal(world, deal, settlement);
    if (past.withdrawn) withdrawDeal(world, deal);
  }
}
