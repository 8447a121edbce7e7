import { newId } from '../records/newId';
import { newPin } from '../records/newPin';
import { type PaymentAttempt, paymentAttempt } from '../records/orderPayment';
import { personalListing } from '../records/personalListing';
import { uncollectedItemsIn } from '../records/sellerReturn';
import type { Shopper } from '../records/shopper';
import { PICKUP_POINTS } from '../samples/pickupPoints';
import type { Call, Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { NETWORKS } from '../services/money/networks';
import { phoneNumber } from '../services/phoneNumber';
import { personalListingsIn } from '../services/secondHand/personalListings';
import { sellerRoutes } from '../services/selling/sellerProfile';
import { canCollect, canRelist, feeOf, returnsTo, returnTo, returnView } from '../services/selling/sellerReturns';

/** How long a seller takes to approve the payment of a fee. */
const APPROVED_AFTER = 60;

const returned = ({ world, params }: Call, { customerId }: Shopper) => returnTo(world, customerId, params.case);

/** Where the card provider asks for the card. */
const cardPage = (payment: PaymentAttempt | undefined) =>
  payment?.provider === 'CARD' && payment.status === 'PROCESSING'
    ? `https://pay.cards.marevo.test/${payment.id}`
    : null;

function feeView(call: Call, seller: Shopper) {
  const found = returned(call, seller);
  const fee = feeOf(call.world, found);
  if (!fee) throw new Refusal(409, 'This return has no fee yet.');
  return { ...fee, checkout_url: cardPage(found.side.feePayments[0]) };
}

function payerOf({ cardBrand, msisdn, ...sent }: Record<string, unknown>) {
  const provider = text(sent.provider);
  if (provider === 'CARD' && ['VISA', 'MASTERCARD'].includes(text(cardBrand))) return { provider };
  if (NETWORKS.includes(provider)) {
    const payingNumber = phoneNumber(text(msisdn), 'msisdn');
    if (payingNumber.startsWith('+256')) return { provider, payingNumber };
  }
  throw new Refusal(400, 'Choose another way to pay.');
}

/** Things that come back to their seller: the fee for it, the way home, and a new start. */
export const family: Family = {
  base: '/consumer/selling',
  signedIn: sellerRoutes({
    'GET /returns': ({ world }, { customerId }) => ({
      returns: returnsTo(world, customerId).map((one) => returnView(world, one)),
    }),
    'GET /returns/:case/fee': feeView,
    'POST /returns/:case/fee/pay': (call, seller) => {
      const { one, side } = returned(call, seller);
      const fee = feeView(call, seller);
      if (!text(call.body.idempotencyKey)) throw new Refusal(400, 'This payment has no key.');
      if (fee.state === 'PAID') throw new Refusal(409, 'This fee is paid.');
      if (fee.payment_status === 'PENDING')
        throw new Refusal(409, 'A payment is waiting to be confirmed. Do not pay again.');
      if (side.isReviewed || one.state === 'SELLER_COLLECTED')
        throw new Refusal(409, 'Marevo Support looks at this fee.');
      side.feePayments.unshift(
        paymentAttempt({
          ...payerOf(call.body),
          amount: Number(fee.amount),
          startedAt: call.world.timeIn(0),
          decidedAt: call.world.timeIn(APPROVED_AFTER),
        }),
      );
      return feeView(call, seller);
    },
    'POST /returns/:case/collection-pin': (call, seller) => {
      const found = returned(call, seller);
      if (!canCollect(call.world, found)) throw new Refusal(409, 'This item cannot be collected now.');
      found.side.hasPin = true;
      return { return_case_id: found.one.id, pin: newPin() };
    },
    'POST /returns/:case/relist': (call, seller) => {
      const found = returned(call, seller);
      if (!canRelist(found)) throw new Refusal(409, 'This item cannot be listed again. Look for it under your items.');
      const again = personalListing({
        ...found.listing,
        id: newId('item'),
        state: 'DRAFT',
        version: 1,
        photos: [],
        sale: undefined,
        requestId: undefined,
      });
      personalListingsIn(call.world).unshift(again);
      found.side.relistedAs = again.id;
      return { listing_id: again.id };
    },

    'GET /uncollected': ({ world }, { customerId }) => ({
      items: uncollectedItemsIn(world)
        .filter(({ sellerId }) => sellerId === customerId)
        .map(({ id, name, state, stationId, collectBy }) => ({
          case_id: id,
          product_name: name,
          state,
          status_text: state === 'SELLER_RECEIVED' ? 'You have it back.' : 'Waiting for you at your pickup point.',
          origin_pudo: PICKUP_POINTS.find((point) => point.id === stationId)?.name,
          collect_by: state === 'SELLER_RECEIVED' ? null : collectBy,
          money_note: 'The buyer did not come. You owe no sale fee.',
          can_get_pin: state !== 'SELLER_RECEIVED',
        })),
    }),
    'POST /uncollected/:case/collection-pin': ({ world, params }, { customerId }) => {
      const found = uncollectedItemsIn(world).find((one) => one.id === params.case && one.sellerId === customerId);
      if (!found) throw new Refusal(404, 'This item does not exist.');
      if (found.state === 'SELLER_RECEIVED') throw new Refusal(409, 'You have collected this item.');
      return { case_id: found.id, pin: newPin() };
    },
  }),
};
