import type { CartItem, ConsumerCart } from '../../api/calls/cart';
import { cartKind } from '../../cart/cartKind';
import { formFor } from '../../places/placeForm';
import type { CartPricing } from '../../records/checkout/cartPricing';
import type { DeliveryQuote } from '../../records/checkout/deliveryQuote';
import { EMPTY_GIFT } from '../extras/giftForm';
import { NO_RECEIVER } from '../more/receiverForm';
import { unappliedDiscount } from '../pricing/discounts';
import { checkoutCartKey } from './checkoutCartKey';
import { FIRST_CHOICES, NEW_PLACE } from './checkoutChoices';
import type { CheckoutFacts, OrderProgress } from './checkoutFacts';
import { checkoutRequest } from './checkoutRequest';
import { checkoutTotal } from './checkoutTotal';
import { blockerLine, canOrder } from './readiness';

const READ = { isSuccess: true, isError: false, isFetching: false, isPaused: false };
const READING = { ...READ, isFetching: true };
const FREE: OrderProgress = {
  isRunning: false,
  knowsFoodInFlight: true,
  isUnclear: false,
};

const ITEM = {
  cart_item_id: 'a',
  merchant_product_id: 'rice',
  productName: 'Rice',
  quantity: 2,
  price_at_add: '500.50',
};
const MEAL = { isRestaurant: true, merchantId: 'r' };
const PRICING = {
  currency: 'UGX',
  items_subtotal: '1001',
  discount_total: '0',
  goods_total: '1001',
  payable_before_delivery: '1001',
  tax_added_total: '0',
  tax_included_total: '0',
  promotions: [],
} as CartPricing;
const POINTS = { program_active: true, balance: 300, applied_points: 0 } as CartPricing['rewards'];
const QUOTE: DeliveryQuote = {
  currency: 'UGX',
  mode: 'DOOR',
  items_subtotal: '1001',
  delivery_total: '2000',
  order_total: '3001',
  delivery_quote: { ref: 'q1' },
  notices: [],
  nearer_alternatives: [],
};

function facts(item: Partial<CartItem> = {}, change: Partial<CheckoutFacts> = {}): CheckoutFacts {
  const cart: ConsumerCart = { cart: { cart_id: 'c', version: 1, status: 'OPEN' }, items: [{ ...ITEM, ...item }] };
  const kind = cartKind(cart);
  return {
    online: true,
    cart,
    kind,
    cartKey: checkoutCartKey(cart, kind),
    choices: FIRST_CHOICES,
    request: { fulfillmentType: 'DELIVERY' },
    pricing: PRICING,
    quote: QUOTE,
    reads: { cart: READ, pricing: READ, quote: READ },
    ...change,
  };
}

it('knows the kind of a cart', () => {
  const kinds = [{}, MEAL, { motors_purchase: {} }, { build_purchase: null }, { health_purchase: {} }];
  expect(kinds.map((item) => facts(item).kind)).toEqual(['plain', 'food', 'parts', 'build', 'health']);
});

const offer = (available: boolean) => ({ ...QUOTE, merchant_provided_delivery: { available, delivery_total: '0.5' } });
const byMerchant = { ...FIRST_CHOICES, byMerchant: true };
const noTime = { ...FIRST_CHOICES, timing: 'SCHEDULED' };
const lapsed = { ...QUOTE, delivery_quote: { ref: 'q1', expires_at: '2020-01-01T00:00:00Z' } };

it.each([
  ['goods', facts(), 'UGX 3,001', true, undefined],
  [
    'collected',
    facts({}, { choices: { ...FIRST_CHOICES, mode: 'MERCHANT' }, quote: undefined }),
    'UGX 1,001',
    true,
    undefined,
  ],
  ['no place', facts({}, { request: undefined, quote: undefined }), '—', false, 'Choose where to deliver to continue.'],
  [
    'a new place without a name',
    facts({}, { choices: { ...FIRST_CHOICES, placeId: NEW_PLACE, savesPlace: true } }),
    'UGX 3,001',
    false,
    'Choose a name for the new place to continue.',
  ],
  [
    'a new place without an area',
    facts(
      {},
      { choices: { ...FIRST_CHOICES, placeId: NEW_PLACE, savesPlace: true, newPlace: formFor(undefined, 'Shop') } },
    ),
    'UGX 3,001',
    false,
    'Choose your area before saving this place.',
  ],
  [
    'places that are still being read',
    facts({}, { request: undefined, quote: undefined, isFindingPlaces: true }),
    '—',
    false,
    'Working out the delivery total…',
  ],
  [
    'a position to find',
    facts({}, { choices: { ...FIRST_CHOICES, search: {} } }),
    'UGX 3,001',
    false,
    'Finding your location…',
  ],
  ['by the merchant', facts({}, { choices: byMerchant, quote: offer(true) }), 'UGX 1,001.5', true, undefined],
  ['not by the merchant', facts({}, { choices: byMerchant, quote: offer(false) }), '—', false, undefined],
  [
    'by the merchant, but collected',
    facts({}, { choices: { ...byMerchant, mode: 'PUDO' }, quote: offer(false) }),
    'UGX 3,001',
    true,
    undefined,
  ],
  [
    'no such service',
    facts({}, { quote: { ...QUOTE, requested_service_unavailable: {} } }),
    'UGX 3,001',
    false,
    'Choose a delivery service to continue.',
  ],
  [
    'a vehicle to choose',
    facts({}, { quote: { ...QUOTE, vehicle_choice_required: true } }),
    'UGX 3,001',
    false,
    'Choose a delivery option to continue.',
  ],
  [
    'a load that no pickup point takes',
    facts({}, { choices: { ...FIRST_CHOICES, mode: 'PUDO' }, quote: { ...QUOTE, vehicle_choice_required: true } }),
    'UGX 3,001',
    false,
    'Choose another way to get your order.',
  ],
  ['food', facts(MEAL), 'UGX 3,001', true, undefined],
  [
    'food that its customer collects',
    facts(MEAL, { choices: { ...FIRST_CHOICES, mode: 'MERCHANT' }, request: undefined, quote: undefined }),
    'UGX 1,001',
    true,
    undefined,
  ],
  [
    'food that its restaurant brings, where Marevo has no rider',
    facts(MEAL, { choices: byMerchant, quote: { ...offer(true), delivery_quote: null } }),
    'UGX 1,001.5',
    true,
    undefined,
  ],
  ['food offline', facts(MEAL, { online: false }), '—', false, undefined],
  ['food whose quote has run out', facts(MEAL, { quote: lapsed }), '—', false, undefined],
  [
    'food whose restaurant pays the delivery',
    facts(MEAL, { quote: { ...QUOTE, merchant_free_delivery: { total: '2000' }, order_total: '1001' } }),
    'UGX 1,001',
    true,
    undefined,
  ],
  [
    'a promo code that is not applied',
    facts({}, { unappliedDiscount: unappliedDiscount({ code: 'KARIBU', points: '' }, PRICING) }),
    'UGX 3,001',
    false,
    'Tap "Apply" for your promo code, or delete it.',
  ],
  [
    'points that are not used',
    facts({}, { unappliedDiscount: unappliedDiscount({ code: '', points: '100' }, { ...PRICING, rewards: POINTS }) }),
    'UGX 3,001',
    false,
    'Tap "Use points" for what you typed, or delete it.',
  ],
  [
    'a 0 in place of points',
    facts({}, { unappliedDiscount: unappliedDiscount({ code: '', points: '0' }, { ...PRICING, rewards: POINTS }) }),
    'UGX 3,001',
    true,
    undefined,
  ],
  [
    'a mark on the map that is not the chosen place',
    facts({}, { isMarkLoose: true }),
    'UGX 3,001',
    false,
    'Is the red mark on the map right? Tap "Use this place", or "Cancel map".',
  ],
  ['food whose sums differ', facts(MEAL, { quote: { ...QUOTE, order_total: '3000' } }), '—', false, undefined],
  ['parts', facts({ motors_purchase: {} }), 'UGX 3,001', true, undefined],
  [
    'parts read again',
    facts({ motors_purchase: {} }, { reads: { cart: READING, pricing: READ, quote: READ } }),
    '—',
    false,
    'Check the current order and delivery price before continuing.',
  ],
  [
    'parts with a vehicle to choose',
    facts({ motors_purchase: {} }, { quote: { ...QUOTE, vehicle_choice_required: true } }),
    '—',
    false,
    'Choose a delivery price to continue.',
  ],
  [
    'parts without a pickup point',
    facts(
      { motors_purchase: {} },
      { choices: { ...FIRST_CHOICES, mode: 'PUDO' }, request: undefined, quote: undefined },
    ),
    '—',
    false,
    'Choose a pickup point to continue.',
  ],
  [
    'parts without a time',
    facts({ motors_purchase: {} }, { choices: noTime }),
    '—',
    false,
    'Choose a delivery day and time, or another delivery option.',
  ],
  [
    'parts without a time or a price',
    facts({ motors_purchase: {} }, { choices: noTime, quote: undefined }),
    '—',
    false,
    'Check the current order and delivery price before continuing.',
  ],
  [
    'food without a time',
    facts(MEAL, { choices: noTime }),
    'UGX 3,001',
    false,
    'Choose a delivery day and time, or another delivery option.',
  ],
  [
    'food without a time, whose days come with the next price',
    facts(MEAL, { choices: noTime, quote: undefined, reads: { cart: READ, pricing: READ, quote: READING } }),
    '—',
    false,
    'Working out the delivery total…',
  ],
  ['goods without a time, which is said at the tap', facts({}, { choices: noTime }), 'UGX 3,001', true, undefined],
  ['parts offline', facts({ motors_purchase: {} }, { online: false }), '—', false, 'Connect to continue.'],
])('%s', (_, given, total, isReady, blocker) => {
  expect([checkoutTotal(given, FREE), canOrder(given, FREE), blockerLine(given, FREE)]).toEqual([
    total,
    isReady,
    // What the user has to do is one tap away.
    blocker && { text: blocker, part: /^(Choose|Tap)/.test(blocker) ? expect.any(String) : undefined },
  ]);
});

it('sends nothing while an earlier order may be on its way', () => {
  const changes = [{ foodCartInFlight: 'c' }, { isUnclear: true }, { isRunning: true }];
  for (const change of changes) expect(canOrder(facts(), { ...FREE, ...change })).toBe(false);
  expect(canOrder(facts(MEAL), { ...FREE, knowsFoodInFlight: false })).toBe(false);
});

it('orders what the screen shows, under its quote and cart', () => {
  const receiver = { ...NO_RECEIVER, recipientName: ' Amina ', gift: { ...EMPTY_GIFT, on: true } };
  expect(checkoutRequest(facts(), receiver)).toEqual({
    fulfillmentType: 'DELIVERY',
    deliveryQuoteRef: 'q1',
    recipientName: 'Amina',
    gift: {},
  });
  const collected = { ...FIRST_CHOICES, mode: 'MERCHANT' } as const;
  expect(checkoutRequest(facts(MEAL, { choices: collected }), receiver)).toEqual({
    fulfillmentType: 'PICKUP',
    foodCart: { cart_id: 'c', version: 1 },
  });
  expect(checkoutRequest(facts({ build_purchase: null }, { choices: byMerchant }), NO_RECEIVER)).toEqual({
    fulfillmentType: 'DELIVERY',
    buildCart: { cart_id: 'c', version: 1 },
  });
});
