/*
 * Checks which request each call function sends, without a network. Both fetch functions are
 * replaced by a recorder that writes down method, path and body and then returns one shared
 * `answer`. Most families are checked by tables of rows that `sends` turns into tests; behaviour
 * beyond a single request has tests of its own. The recorder, the answer and the phone's storage
 * are set up afresh before each test, so a test may change them freely.
 */
import { links } from '@marevo/device';
import { answers, keyValueStore, resetDevice } from '@marevo/device/testing';
import {
  configureOfflineStorage,
  getOfflineQueue,
  NetworkUnavailableError,
  scopedKey,
  setOfflineQueueSession,
  setOnline,
} from '@marevo/ui';
import { apiFetch, apiFetchLive, type CallOptions } from '../apiFetch';
import { setAuthToken } from '../clientSession';
import * as account from './account';
import * as advertising from './advertising';
import * as areas from './areas';
import * as assistant from './assistant';
import * as cart from './cart';
import * as chats from './chats';
import * as checkout from './checkout';
import * as disputes from './disputes';
import * as instalments from './instalments';
import * as listings from './listings';
import * as logistics from './logistics';
import * as memory from './memory';
import * as merchants from './merchants';
import * as messages from './messages';
import * as missions from './missions';
import * as orderPayment from './orderPayment';
import * as orders from './orders';
import * as paymentMethods from './paymentMethods';
import * as productRequests from './productRequests';
import * as products from './products';
import * as profile from './profile';
import * as pudoStations from './pudoStations';
import * as refunds from './refunds';
import * as reminders from './reminders';
import * as restaurants from './restaurants';
import * as savedItems from './savedItems';
import * as savedLocations from './savedLocations';
import * as search from './search';
import * as support from './support';

// Jest lifts this call above the imports, so the call modules below receive the replaced functions
// when they load. The factory names both functions that the tests use, and they do nothing until
// `beforeEach` gives them a behaviour.
jest.mock('../apiFetch', () => ({ apiFetch: jest.fn(), apiFetchLive: jest.fn() }));

/** The server's answer to every call. */
let answer: unknown;
/**
 * Requests in the order in which they were made. Comparing the whole list also catches a request
 * too many.
 */
let sent: { request: string; body?: unknown }[];

beforeEach(() => {
  resetDevice();
  // The scope is a fixed customer, so the names under which answers are kept can be foretold by
  // `keptRecords`.
  configureOfflineStorage({ storage: keyValueStore, app: 'consumer', scope: () => 'c1' });
  // An empty object is enough for the tables, where the request counts and not the result.
  answer = {};
  sent = [];
  // `mode` is put in front of the method, so that "live GET" tells a call through apiFetchLive
  // from one through apiFetch. A call without a method is noted as GET.
  const note =
    (mode: string) =>
    async (path: string, { method = 'GET', body }: CallOptions = {}) => {
      // `body` is noted only when there is one, which keeps "no body" apart from an empty one:
      // submitAdBoost sends none, while submitHomeAd sends {}. The check also has to come first
      // because asJson throws on undefined.
      sent.push({ request: `${mode}${method} ${path}`, ...(body !== undefined && { body: asJson(body) }) });
      // `answer` is read when the call is made, so a test can set it after `beforeEach` has run,
      // and change it between two calls.
      return answer;
    };
  jest.mocked(apiFetch).mockImplementation(note('') as typeof apiFetch);
  jest.mocked(apiFetchLive).mockImplementation(note('live ') as typeof apiFetchLive);
});

/**
 * Turns a body into what would travel as JSON: keys with the value undefined vanish, and null
 * stays. It also makes a copy, so changing the object later does not alter the note.
 */
const asJson = (value: unknown) => JSON.parse(JSON.stringify(value));

/** The names under which the phone has kept an answer. */
function keptRecords(): string[] {
  // With an empty name, scopedKey yields just the part that the kept answers of this customer have
  // in common. Cutting it off leaves short names such as "cart", and other stored items are passed
  // over.
  const prefix = scopedKey('cache', '');
  return [...answers.storedItems.keys()].filter((key) => key.startsWith(prefix)).map((key) => key.slice(prefix.length));
}

/** An id that must be encoded as one part of the path. In the tables, "{}" stands for its encoded form. */
const ID = 'a/1 é?';

/**
 * Name, arguments, request, body. "live": never answered from the phone. "kept as": the name under which the phone
 * keeps the answer.
 */
type Row<Family> = {
  /**
   * Makes one tuple for each function of the module and joins them into a union, so a row whose
   * arguments do not fit the named function is a type error. Exports that are not functions, such
   * as `opsChatApi`, become never and drop out.
   */
  [Name in keyof Family]: Family[Name] extends (...args: infer Args) => unknown
    ? [operation: Name, args: Args, request: string, body?: unknown]
    : never;
}[keyof Family];

/**
 * Registers one test for each row, titled with the name and the arguments. It has to be called
 * directly within a `describe`, while Jest collects the tests, and not from inside a test.
 */
function sends<Family extends object>(family: Family, rows: Row<Family>[]): void {
  it.each(rows)('%s %j', async (...[operation, args, request, body]) => {
    // Some functions, such as reportAdTap, return no promise. Awaiting them is harmless, because
    // the recorder notes a request at the moment the fetch function is called.
    await (family[operation] as (...args: unknown[]) => unknown)(...args);
    // For "GET /consumer/orders/{} kept as order:ID" this gives the request "GET
    // /consumer/orders/a%2F1%20%C3%A9%3F" and the record "order:ID". Without " kept as " there is
    // no second part, and `record` is undefined.
    const [expected, record] = request.replaceAll('{}', encodeURIComponent(ID)).split(' kept as ');
    // A row without a body fails if the call sends one, and the other way round.
    expect(sent).toEqual([{ request: expected, ...(body !== undefined && { body }) }]);
    // The phone keeps the plain id, not the encoded one, so "order:ID" becomes "order:a/1 é?".
    // Rows without a record claim that nothing was kept.
    expect(keptRecords()).toEqual(record ? [record.replace('ID', ID)] : []);
  });
}

describe('areas', () => {
  sends(areas, [
    ['listWards', [], 'GET /wards'],
    ['chooseArea', ['w1'], 'PUT /consumer/area', { wardId: 'w1' }],
    ['getShoppingCities', [], 'GET /consumer/search-areas'],
  ]);
});

describe('search', () => {
  // The budget travels as two separate parameters, `budget_max` and `budget_basis`. An empty
  // search text is still sent, as "q=".
  const budget = { max: 5000, basis: 'DELIVERED_TOTAL' };
  sends(search, [
    ['searchCatalog', ['rice & beans'], 'GET /consumer/search?q=rice%20%26%20beans'],
    ['searchCatalog', ['', { cityId: 'c/1' }], 'GET /consumer/search?q=&city_id=c%2F1'],
    [
      'searchCatalog',
      ['rice', { cityId: 'c1', budget }],
      'GET /consumer/search?q=rice&budget_max=5000&budget_basis=DELIVERED_TOTAL&city_id=c1',
    ],
    ['browseCategories', [], 'GET /consumer/categories'],
    ['browseCategories', [ID], 'GET /consumer/categories?parentId={}'],
    ['classifySearchIntent', ['rice'], 'POST /consumer/search-intent', { q: 'rice' }],
    ['askCatalog', ['rice'], 'POST /consumer/ask', { text: 'rice' }],
  ]);
});

describe('listings', () => {
  // The empty `q` and the undefined `cursor` must both be missing from the query, unlike in
  // searchCatalog. The brackets of "size[]" and the comma in its value are encoded.
  const parameters = { q: '', category: 'a b', cursor: undefined, 'size[]': 'L,M', sort: 'RELEVANCE' };
  sends(listings, [
    ['browseListings', [{}], 'GET /consumer/listings'],
    ['browseListings', [parameters], 'GET /consumer/listings?category=a%20b&size%5B%5D=L%2CM&sort=RELEVANCE'],
    ['getListingImages', [ID], 'GET /consumer/listings/{}/images'],
    ['getListingVariants', [ID], 'GET /consumer/listings/{}/variants'],
    ['subscribeStockAlert', [ID], 'POST /consumer/listings/{}/stock-alert'],
    ['cancelStockAlert', [ID], 'DELETE /consumer/listings/{}/stock-alert'],
  ]);
});

describe('products', () => {
  const review = { orderLineId: 'l1', merchantProductId: 'm1', rating: 5 };
  sends(products, [
    ['getProductDetail', [ID], 'GET /consumer/products/{}'],
    ['getProductReviews', [ID], 'GET /consumer/products/{}/reviews'],
    ['submitReview', [review], 'POST /consumer/reviews', review],
    ['reportReview', [ID, 'Rude'], 'POST /consumer/reviews/{}/report', { reason: 'Rude' }],
  ]);
});

describe('restaurants', () => {
  // Here a space becomes "+" and not "%20", and `cityId` is renamed to `city_id`. The row fixes
  // the order of the parameters too, since the request is compared as text.
  const wanted = { cityId: 'c1', q: 'fried rice', foodType: 'LOCAL' };
  sends(restaurants, [
    ['listRestaurants', [], 'GET /consumer/restaurants'],
    ['listRestaurants', [wanted], 'GET /consumer/restaurants?foodType=LOCAL&q=fried+rice&city_id=c1'],
    ['getRestaurant', [ID], 'GET /consumer/restaurants/{}'],
    ['getRestaurantLive', [ID], 'live GET /consumer/restaurants/{}'],
  ]);
});

describe('merchants', () => {
  const consent = { marketingConsent: true };
  // The whole catalogue and a page of it share one address; "paged=1" makes the difference, and is
  // sent for the first page as well.
  sends(merchants, [
    ['getMerchantCatalog', [ID], 'GET /consumer/merchants/{}/catalog'],
    ['getMerchantCatalogPage', [ID], 'GET /consumer/merchants/{}/catalog?paged=1'],
    [
      'getMerchantCatalogPage',
      [ID, { q: 'fried rice', cursor: 'n' }],
      'GET /consumer/merchants/{}/catalog?paged=1&cursor=n&q=fried+rice',
    ],
    ['getMerchantProfile', [ID], 'GET /consumer/merchants/{}/profile'],
    ['getMerchantTrust', [ID], 'GET /consumer/merchants/{}/trust'],
    ['getMerchantPreferences', [], 'GET /consumer/merchant-preferences'],
    ['setMerchantPreference', [ID, consent], 'PUT /consumer/merchant-preferences/{}', consent],
  ]);
});

describe('product requests', () => {
  const request = { productName: 'Rice', categoryId: 'c1', quantity: 1 };
  // Cancelling takes the id of a request, while accepting and declining take the id of an offer
  // and go to another address.
  sends(productRequests, [
    ['listProductRequests', [], 'GET /consumer/product-requests'],
    ['createProductRequest', [request], 'POST /consumer/product-requests', request],
    ['cancelProductRequest', [ID], 'POST /consumer/product-requests/{}/cancel'],
    ['acceptRequestOffer', [ID], 'POST /consumer/product-request-offers/{}/accept'],
    ['declineRequestOffer', [ID], 'POST /consumer/product-request-offers/{}/decline'],
  ]);
});

describe('advertising', () => {
  const tap = { campaignId: 'c1', placementCode: 'HOME', subjectType: 'LISTING', subjectId: 'l1' };
  const boost = { vertical: 'C2C', productCode: 'p', billingModel: 'b', name: 'Boost l1', subjects: [] };
  // getAdBoostOptions and getHomePlacements ask for the same address, but just the second does so
  // live. An empty filter object leaves no question mark behind, whereas getHomeAdItems sends even
  // an empty `q`.
  sends(advertising, [
    ['recordSponsoredClick', [ID], 'POST /consumer/paid-placements/{}/click'],
    ['reportAdTap', [tap], 'POST /consumer/ads/click', tap],
    ['getAdBanner', [{}], 'GET /consumer/ads/banner'],
    [
      'getAdBanner',
      [{ categoryId: 'c1', placementCode: 'HOME', vertical: 'SHOP' }],
      'GET /consumer/ads/banner?vertical=SHOP&placementCode=HOME&categoryId=c1',
    ],
    ['getAdBoostOptions', ['C2C'], 'GET /consumer/advertising/options?vertical=C2C'],
    ['listAdBoosts', ['C2C'], 'GET /consumer/advertising/campaigns?vertical=C2C'],
    ['createAdBoost', [boost], 'POST /consumer/advertising/campaigns', boost],
    ['getAdBoost', [ID], 'live GET /consumer/advertising/campaigns/{}'],
    ['submitAdBoost', [ID], 'POST /consumer/advertising/campaigns/{}/submit'],
    ['endAdBoost', [ID], 'POST /consumer/advertising/campaigns/{}/cancel'],
    ['getHomePlacements', ['C2C'], 'live GET /consumer/advertising/options?vertical=C2C'],
    [
      'getHomeAdItems',
      [{ vertical: 'C2C', homePlacement: 'TOP', q: '', cursor: 'a b' }],
      'live GET /consumer/advertising/options?vertical=C2C&homePlacement=TOP&q=&cursor=a%20b',
    ],
    ['submitHomeAd', [ID], 'POST /consumer/advertising/campaigns/{}/submit', {}],
  ]);

  // Reporting a tap is a side matter: the functions return undefined and not a promise, so a
  // screen has nothing to await and sees no failure, not even without a network.
  it('never troubles the screen', async () => {
    // The reset takes away the recorder, so this test counts calls to apiFetch and does not look
    // at `sent`.
    jest.mocked(apiFetch).mockReset().mockRejectedValue(new NetworkUnavailableError());
    expect(advertising.reportAdTap(tap)).toBeUndefined();
    // The id ".." cannot be made into a path. The error stays inside the function and apiFetch is
    // not reached, which is why the count below is 1 after two reports.
    expect(advertising.recordSponsoredClick('..')).toBeUndefined();
    expect(apiFetch).toHaveBeenCalledTimes(1);
    // A tap without a subject is dropped before it is sent, so the count stays at 1.
    advertising.reportAdTap({ ...tap, subjectId: '' });
    expect(apiFetch).toHaveBeenCalledTimes(1);
  });
});

describe('cart', () => {
  const revision = { cart_id: 'c1', version: 2 };
  const item = { merchant_product_id: 'm1', quantity: 1 };
  const change = { ...item, cart_item_id: 'i1' };
  const goods = { merchantProductId: 'm1' };
  // getCart leaves a copy on the phone and getCartLive does not. An empty `cartItemId` is left out
  // of the body, so that the goods are named by the product alone.
  sends(cart, [
    ['getCart', [], 'GET /consumer/cart kept as cart'],
    ['getCartLive', [], 'live GET /consumer/cart'],
    ['addCartItem', [item], 'POST /consumer/cart/items', item],
    ['updateCartItem', [change], 'PUT /consumer/cart/items', change],
    ['removeCartItem', [{ ...goods, cartItemId: '' }], 'DELETE /consumer/cart/items', { merchant_product_id: 'm1' }],
    [
      'removeCartItem',
      [{ ...goods, cartItemId: 'i1', cartRevision: revision }],
      'DELETE /consumer/cart/items',
      { merchant_product_id: 'm1', cart_item_id: 'i1', cart_revision: revision },
    ],
    ['abandonCart', [], 'POST /consumer/cart/clear'],
    ['getCartPricing', [], 'GET /consumer/cart/pricing'],
    ['getCartPricingLive', [], 'live GET /consumer/cart/pricing'],
    ['applyPromoCode', ['MAY 10'], 'POST /consumer/cart/promo-codes', { code: 'MAY 10' }],
    ['removePromoCode', [ID], 'DELETE /consumer/cart/promo-codes/{}'],
  ]);
});

describe('checkout', () => {
  const request = { fulfillmentType: 'PICKUP' };
  sends(checkout, [
    ['quoteDelivery', [request], 'POST /consumer/delivery-quote', request],
    ['postCheckout', [request], 'POST /consumer/checkout', request],
    ['recoverBuildCheckout', [ID], 'live GET /consumer/build-checkout/{}'],
    ['recoverFoodCheckout', [ID], 'live GET /consumer/food-checkout/{}'],
  ]);

  // A null answer to a checkout cannot tell whether the order was placed. The call has to reject
  // with words that say so, or the customer might order twice.
  it('takes an order of which only the headers arrived for a lost answer', async () => {
    answer = null;
    await expect(checkout.postCheckout({ cartId: 'c1' })).rejects.toThrow('It may have gone through');
  });
});

describe('payment methods', () => {
  const number = { accountType: 'MOBILE_MONEY', provider: 'MTN', msisdn: '0772123456' } as const;
  // Card brands and providers are two readings of one address, so a change to that answer touches
  // both.
  sends(paymentMethods, [
    ['getCardBrands', [], 'live GET /consumer/payment-methods/available'],
    ['getPaymentProviders', [], 'live GET /consumer/payment-methods/available'],
    ['listPaymentMethods', [], 'GET /consumer/payment-methods'],
    ['addPaymentMethod', [number], 'POST /consumer/payment-methods', number],
    ['setDefaultPaymentMethod', [ID], 'POST /consumer/payment-methods/{}/default'],
    ['removePaymentMethod', [ID], 'DELETE /consumer/payment-methods/{}'],
    ['replacePaymentMethod', [ID, number], 'PUT /consumer/payment-methods/{}', number],
    ['listPayoutAccounts', [], 'GET /consumer/payout-accounts'],
    ['addPayoutAccount', [number], 'POST /consumer/payout-accounts', number],
    ['setDefaultPayoutAccount', [ID], 'POST /consumer/payout-accounts/{}/default'],
    ['removePayoutAccount', [ID], 'DELETE /consumer/payout-accounts/{}'],
  ]);

  it('offers the ways to pay that the app knows', async () => {
    // "MTN" comes twice and must be offered once. "CARD" is left out of the providers, and "AMEX"
    // out of the brands. What remains keeps the server's order.
    answer = {
      providers: ['MTN', 'CARD', 'MTN', 'AIRTEL'].map((provider) => ({ provider })),
      card_brands: ['VISA', 'AMEX', 'MASTERCARD'].map((brand) => ({ brand })),
    };
    expect(await paymentMethods.getPaymentProviders()).toEqual(['MTN', 'AIRTEL']);
    expect(await paymentMethods.getCardBrands()).toEqual(['VISA', 'MASTERCARD']);
    // The loop assigns to the shared `answer` itself, so the recorder returns null in the first
    // round and {} in the second. Both must give an empty list and no error.
    for (answer of [null, {}]) expect(await paymentMethods.getPaymentProviders()).toEqual([]);
  });
});

describe('saved locations', () => {
  const details = { label: 'Home', latitude: 0.31, longitude: 32.58 };
  // The version that the customer saw travels in the body with the details, unchanged in name.
  const change = { ...details, expectedVersion: 3 };
  sends(savedLocations, [
    ['getDeliveryLocation', [], 'GET /consumer/delivery-location'],
    ['setDeliveryLocation', ['s1'], 'PUT /consumer/delivery-location', { saved_location_id: 's1' }],
    ['getSavedLocations', [], 'GET /consumer/saved-locations'],
    ['createSavedLocation', [details], 'POST /consumer/saved-locations', details],
    ['updateSavedLocation', [ID, change], 'PUT /consumer/saved-locations/{}', change],
    ['deleteSavedLocation', [ID], 'DELETE /consumer/saved-locations/{}'],
  ]);
});

describe('pickup points', () => {
  // A latitude of 0 lies on the equator and is a real place, so it has to reach the query and must
  // not be taken for a missing value.
  sends(pudoStations, [
    ['listNearbyPudoStations', [0, 32.58], 'GET /consumer/pudo-stations?lat=0&lng=32.58'],
    ['listIntercityPudos', [], 'GET /consumer/intercity-pudos'],
  ]);
});

describe('orders', () => {
  const evidence = { note: 'Broken' };
  const problem = { evidenceType: 'TEXT', descriptionText: 'Broken' } as const;
  const report = { merchantProductId: 'm1', reason: 'SUSPECTED_COUNTERFEIT', note: '' } as const;
  // getOrderDetail keeps its answer under the order's id, while getOrderNow asks for the same
  // address live and keeps nothing. Paying by "MASTERCARD" is sent as provider "CARD" with the
  // brand beside it; "MTN" goes through as it is.
  sends(orders, [
    ['listOrders', [], 'GET /consumer/orders kept as orders'],
    ['getOrderDetail', [ID], 'GET /consumer/orders/{} kept as order:ID'],
    ['getOrderNow', [ID], 'live GET /consumer/orders/{}'],
    ['getOrderStatus', [ID], 'GET /consumer/orders/{}/status'],
    ['getOrderPickup', [ID], 'GET /consumer/orders/{}/pickup'],
    ['getOrderPricing', [ID], 'GET /consumer/orders/{}/pricing'],
    ['getPurchaseHistory', [], 'GET /consumer/purchase-history'],
    ['getPurchaseHistory', [ID], 'GET /consumer/purchase-history?productId={}'],
    [
      'initiatePayment',
      [ID, { amount: 500, provider: 'MTN' }],
      'POST /consumer/orders/{}/pay',
      { amount: 500, provider: 'MTN' },
    ],
    [
      'initiatePayment',
      [ID, { amount: 500, provider: 'MASTERCARD' }],
      'POST /consumer/orders/{}/pay',
      { amount: 500, provider: 'CARD', cardBrand: 'MASTERCARD' },
    ],
    ['confirmDelivery', [ID], 'POST /consumer/orders/{}/confirm'],
    ['disputeDelivery', [ID], 'POST /consumer/orders/{}/dispute'],
    ['submitDisputeEvidence', [ID, evidence], 'POST /consumer/orders/{}/evidence', evidence],
    ['reportDeliveryProblem', [ID, problem], 'POST /consumer/orders/{}/report-problem', problem],
    ['reportAuthenticity', [ID, report], 'POST /consumer/orders/{}/authenticity-reports', report],
    ['listReviewables', [ID], 'GET /consumer/orders/{}/reviewables'],
  ]);

  // When the answer holds a `checkout_url`, initiatePayment opens it and still returns the very
  // same answer object to the caller.
  it('leads to the card page', async () => {
    answer = { checkout_url: 'https://cards.marevo.test/1' };
    expect(await orders.initiatePayment('o1', { amount: 500, provider: 'VISA' })).toBe(answer);
    expect(links.open).toHaveBeenCalledWith('https://cards.marevo.test/1');
  });
});

describe('disputes', () => {
  const dispute = { disputeType: 'OTHER', orderLineId: 'l1', description: 'Cold' };
  const photo = { kind: 'PHOTO', file: 'AAAA' } as const;
  // The reply is sent with its outer spaces, so trimming is left to the caller.
  sends(disputes, [
    ['listDisputes', [ID], 'live GET /consumer/disputes?orderId={}'],
    ['openDispute', [ID, dispute], 'POST /consumer/orders/{}/disputes', dispute],
    ['addDisputeEvidence', [ID, photo], 'POST /consumer/disputes/{}/evidence', photo],
    ['replyToDispute', [ID, ' Yes '], 'POST /consumer/disputes/{}/reply', { message: ' Yes ' }],
  ]);
});

describe('order payment', () => {
  // Amounts are decimal strings here, while initiatePayment in the orders family takes a number.
  // Without an amount, payOrderByCard leaves the key out of the body.
  const payment = { amount: '95000.00', provider: 'MTN' };
  sends(orderPayment, [
    ['getOrderPayment', [ID], 'live GET /consumer/orders/{}/payment'],
    ['checkOrderPayment', [ID], 'POST /consumer/orders/{}/payment/check'],
    ['payOrder', [ID, payment], 'POST /consumer/orders/{}/payment/attempts', payment],
    [
      'payOrderByCard',
      [ID, 'VISA', '500.00'],
      'POST /consumer/orders/{}/payment/attempts',
      { provider: 'CARD', cardBrand: 'VISA', amount: '500.00' },
    ],
    [
      'payOrderByCard',
      [ID, 'VISA'],
      'POST /consumer/orders/{}/payment/attempts',
      { provider: 'CARD', cardBrand: 'VISA' },
    ],
    ['resumeOrderCard', [ID], 'POST /consumer/orders/{}/payment/resume-card'],
    ['createPaymentRequest', [ID], 'POST /consumer/orders/{}/payment-request'],
    ['cancelPaymentRequest', [ID], 'DELETE /consumer/orders/{}/payment-request'],
    ['getPaymentReceipts', [ID], 'live GET /consumer/orders/{}/payment/receipts'],
    ['getPaymentReceiptPdf', ['o1', ID], 'live GET /consumer/orders/o1/payment/receipts/{}/pdf'],
    ['getOrderTracking', [ID], 'GET /consumer/orders/{}/tracking'],
    ['getOrderTrackingNow', [ID], 'live GET /consumer/orders/{}/tracking'],
    ['getDeliveryContact', [ID], 'GET /consumer/orders/{}/delivery-contact'],
  ]);
});

describe('refunds', () => {
  const cancellation = { orderLineId: 'l1', reasonCode: 'CHANGED_MIND', amount: 500 } as const;
  sends(refunds, [
    ['requestCancellation', [cancellation], 'POST /consumer/cancellations', cancellation],
    ['getRefundStatus', [ID], 'GET /consumer/refunds/{}/status'],
  ]);
});

describe('logistics', () => {
  const choice = { option: 'DOOR', expectedDifference: '2000.00' };
  // The "{}" in this shared text is filled in later by `sends`, as in rows that are written out.
  const options = 'GET /consumer/orders/{}/destination-options';
  // An empty `stationId` counts as not given and leaves no query at all, but a latitude of 0 is
  // sent. The parameters come out as lat, lng, stationId although the row lists them otherwise. A
  // preference of null is sent as null, not left out.
  sends(logistics, [
    ['getOrderLogistics', [ID], 'GET /consumer/orders/{}/logistics'],
    ['respondToReroute', [ID, false], 'POST /consumer/logistics/cases/{}/reroute-response', { accept: false }],
    [
      'confirmSplitLegReceipt',
      [ID, { received: false }],
      'POST /consumer/logistics/split-legs/{}/receipt',
      { received: false },
    ],
    ['getDestinationOptions', [ID, { stationId: '' }], options],
    ['getDestinationOptions', [ID, { stationId: 's1', lng: 32.58, lat: 0 }], `${options}?lat=0&lng=32.58&stationId=s1`],
    ['chooseDestination', [ID, 'g/1', choice], 'POST /consumer/orders/{}/groups/g%2F1/destination', choice],
    ['listMyRiders', [], 'GET /consumer/riders'],
    ['setMyRiderPreference', [ID, null], 'PUT /consumer/riders/{}', { preference: null }],
  ]);
});

describe('assistant', () => {
  const context = { type: 'ORDER', id: 'o1' } as const;
  const photo = { image_base64: '/9j/', media_type: 'image/jpeg' };
  const thread = 'GET /consumer/assistant/thread';
  // The newest part of a thread is kept under its conversation id, or under "general" without one.
  // A page of older messages, asked for with `before`, is not kept, and neither is a filtered list
  // of threads, so these cannot overwrite the main copy. The id made by visualSearch holds the
  // time and a random ending, so just its pattern is compared; identifyShoppingPhoto sends no such
  // id.
  sends(assistant, [
    [
      'assistantTurn',
      [{ clientMessageId: 'a1', text: 'Rice' }],
      'POST /consumer/assistant/turn',
      { client_message_id: 'a1', text: 'Rice' },
    ],
    [
      'assistantTurn',
      [{ clientMessageId: 'a1', action: { type: 'search' }, missionId: 'm1', context, conversationId: 'c1' }],
      'POST /consumer/assistant/turn',
      { client_message_id: 'a1', action: { type: 'search' }, mission_id: 'm1', context, conversation_id: 'c1' },
    ],
    ['getAssistantThread', [], `${thread} kept as thread:general`],
    [
      'getAssistantThread',
      [{ limit: 30, conversationId: 'c 1' }],
      `${thread}?conversation_id=c+1&limit=30 kept as thread:c 1`,
    ],
    [
      'getAssistantThread',
      [{ before: 'n', limit: 30, conversationId: 'c1' }],
      `${thread}?conversation_id=c1&limit=30&before=n`,
    ],
    ['getAssistantFeed', [], 'GET /consumer/assistant/feed'],
    ['listAssistantThreads', [], 'GET /consumer/assistant/threads kept as threads'],
    ['listAssistantThreads', ['my rice'], 'GET /consumer/assistant/threads?q=my%20rice'],
    ['startAssistantThread', ['r1'], 'POST /consumer/assistant/threads', { client_request_id: 'r1' }],
    ['openContextThread', [context], 'POST /consumer/assistant/threads/context', context],
    ['markAssistantThreadRead', [ID], 'POST /consumer/assistant/threads/{}/read'],
    [
      'visualSearch',
      [{ ...photo, mission_id: 'm1' }],
      'POST /consumer/assistant/visual-search',
      { ...photo, mission_id: 'm1', client_message_id: expect.stringMatching(/^vs-\d{13}-[a-z\d]{6}$/) },
    ],
    ['identifyShoppingPhoto', [photo], 'POST /consumer/assistant/visual-search', { ...photo, identify_only: true }],
  ]);

  it('searches the kept conversations without a network', async () => {
    const noNetwork = new NetworkUnavailableError();
    // Rejects a single call, after which the recorder answers again. With nothing kept yet, the
    // network error itself must come through, which `toBe` checks by identity.
    jest.mocked(apiFetch).mockRejectedValueOnce(noNetwork);
    await expect(assistant.listAssistantThreads('rice')).rejects.toBe(noNetwork);

    const threads = [
      { conversation_id: '1', label: 'Order 12', preview: null },
      { conversation_id: '2', label: 'Rice', preview: 'Your order is here' },
      { conversation_id: '3', label: 'Rice', preview: 'Which size?' },
    ];
    answer = threads;
    // The list without a search text is the one that the phone keeps, so this call fills the store
    // for the search below.
    await assistant.listAssistantThreads();
    jest.mocked(apiFetch).mockRejectedValueOnce(noNetwork);
    // "ORDER" finds the first thread by its label and the second by its preview, whatever the
    // case. The third has it in neither. The null preview of the first must not break the search.
    expect(await assistant.listAssistantThreads('ORDER')).toEqual(threads.slice(0, 2));
    // An error that is not about the network must not be hidden behind kept threads.
    jest.mocked(apiFetch).mockRejectedValueOnce(new Error('Refused'));
    await expect(assistant.listAssistantThreads('ORDER')).rejects.toThrow('Refused');
  });

  // The caller gets a time of reading at once, as if the server had answered, while the mark waits
  // in the queue and no request goes out.
  it('marks a conversation read later when there is no network', async () => {
    // The queue needs a session before it can hold anything for somebody.
    setOfflineQueueSession('1');
    setOnline(false);
    const mark = await assistant.markAssistantThreadRead('c1');
    expect(mark).toEqual({ conversation_id: 'c1', read_at: expect.stringMatching(/^\d{4}-.*Z$/) });
    expect(sent).toEqual([]);
    expect(getOfflineQueue()).toMatchObject([{ action: { kind: 'MARK_READ', conversationId: 'c1' } }]);
    // The session and the online state are set outside `beforeEach`, so they are put back here, or
    // later tests would start without a network.
    setOfflineQueueSession(null);
    setOnline(true);
  });
});

describe('missions', () => {
  const candidates = '/consumer/assistant/missions/{}/candidates';
  // Names change on the way: `merchantProductId` is sent as `merchant_product_id`. Clearing the
  // notes sends null, which differs from leaving them out. The budget check works with and without
  // an amount.
  sends(missions, [
    ['listMissions', [], 'GET /consumer/assistant/missions'],
    ['getMission', [ID], 'GET /consumer/assistant/missions/{}'],
    ['updateMission', [ID, { notes: null }], 'PATCH /consumer/assistant/missions/{}', { notes: null }],
    ['deleteMission', [ID], 'DELETE /consumer/assistant/missions/{}'],
    [
      'setMissionCandidate',
      [ID, { merchantProductId: 'm1', state: 'HIDDEN' }],
      `POST ${candidates}`,
      { merchant_product_id: 'm1', state: 'HIDDEN' },
    ],
    ['removeMissionCandidate', [ID, 'm/1'], `DELETE ${candidates}/m%2F1`],
    ['getMissionPlan', [ID], 'GET /consumer/assistant/missions/{}/plan'],
    ['getMissionBudgetCheck', [ID], 'GET /consumer/assistant/missions/{}/budget-check'],
    ['getMissionBudgetCheck', [ID, 5000], 'GET /consumer/assistant/missions/{}/budget-check?budget=5000'],
  ]);
});

describe('memory', () => {
  sends(memory, [
    ['getMemory', [], 'GET /consumer/agent/memory'],
    ['markMemorySeen', [], 'POST /consumer/agent/memory/seen'],
    ['removeInferred', [ID], 'DELETE /consumer/agent/memory/inferred/{}'],
    ['setPersonalization', [false], 'PATCH /consumer/agent/personalization', { enabled: false }],
    ['exportMyData', [], 'live GET /consumer/agent/export'],
    ['deleteMyData', [], 'DELETE /consumer/agent/memory'],
  ]);
});

describe('reminders', () => {
  sends(reminders, [
    ['listReminders', [], 'GET /consumer/reminders'],
    ['cancelReminder', [ID], 'POST /consumer/reminders/{}/cancel'],
  ]);
});

describe('profile', () => {
  const person = { displayName: 'Amina', wardId: 'w1' };
  const preferences = { preferredBrands: ['A'], preferredSizes: [], budgetMin: 0 };
  // The platform is "WEB" unless the caller names another. A lowest budget of 0 and an empty list
  // of sizes are sent as they are.
  sends(profile, [
    ['getProfile', [], 'GET /consumer/profile'],
    ['updateProfile', [person], 'PUT /consumer/profile', person],
    ['registerPushToken', ['t1'], 'POST /consumer/push-token', { token: 't1', platform: 'WEB' }],
    ['registerPushToken', ['t1', 'NATIVE'], 'POST /consumer/push-token', { token: 't1', platform: 'NATIVE' }],
    ['getPreferences', [], 'GET /consumer/preferences'],
    ['updatePreferences', [preferences], 'PUT /consumer/preferences', preferences],
    ['getNotificationPreferences', [], 'GET /consumer/notification-preferences'],
    [
      'setNotificationPreferences',
      [{ RESTOCKS: false }],
      'PUT /consumer/notification-preferences',
      { RESTOCKS: false },
    ],
  ]);
});

describe('saved items', () => {
  const item = { productId: 'p1', quantity: 1 };
  sends(savedItems, [
    ['getSavedItems', [], 'GET /consumer/saved-items'],
    ['saveItem', [item], 'POST /consumer/saved-items', item],
    ['updateSavedItem', [ID, item], 'PUT /consumer/saved-items/{}', item],
    ['deleteSavedItem', [ID], 'DELETE /consumer/saved-items/{}'],
    ['getRepeatProducts', [], 'GET /consumer/repeat-products'],
  ]);
});

describe('account', () => {
  const invitation = { channel: 'SMS' };
  sends(account, [
    ['getAccountStatus', [], 'GET /consumer/account/status'],
    ['submitVerification', [ID], 'POST /consumer/account/verifications/{}/submit'],
    ['requestRestrictionReview', [ID, 'Why?'], 'POST /consumer/account/restrictions/{}/review', { message: 'Why?' }],
    ['deleteMyAccount', [], 'DELETE /consumer/account'],
    ['getInvite', [], 'GET /consumer/invite'],
    ['listInvitations', [], 'GET /consumer/invitations'],
    ['recordInvitation', [invitation], 'POST /consumer/invitations', invitation],
  ]);
});

describe('chats', () => {
  sends(chats, [
    ['listChats', [], 'GET /consumer/chats'],
    ['listChats', ['my order'], 'GET /consumer/chats?q=my%20order'],
  ]);

  // `opsChatApi` is an object of functions, so the table cannot hold it. Its `open` may be missing
  // by type, which the "?." allows for; if it were missing, the comparison of `sent` would fail.
  it('reaches the chats about a delivery', async () => {
    await chats.opsChatApi.open?.({ fulfillmentGroupId: 'g1', with: 'RIDER' });
    expect(sent).toEqual([{ request: 'POST /consumer/chat/open', body: { fulfillmentGroupId: 'g1', with: 'RIDER' } }]);
    expect(chats.opsChatApi.openDesk).toBeUndefined();
  });
});

describe('support', () => {
  const text = 'Where is it?';
  const request = { orderId: 'o1', reason: text };
  // Empty ids are left out of the body, and the others are renamed to `order_id` and
  // `conversation_id`. contactSupport is the exception and sends its request as given. The text
  // ".." is a fine thing to search for, as it stands in the query and not in the path.
  sends(support, [
    ['askSupport', [{ text, conversationId: 'c1' }], 'POST /consumer/support/ask', { text, conversation_id: 'c1' }],
    [
      'askSupport',
      [{ text, orderId: 'o1', conversationId: '' }],
      'POST /consumer/support/ask',
      { text, order_id: 'o1' },
    ],
    ['contactSupport', [request], 'POST /consumer/support/contact', request],
    ['startSupportConversation', ['r1'], 'POST /consumer/support/conversations', { client_request_id: 'r1' }],
    ['getSupportConversation', [ID], 'GET /consumer/support/conversations/{}'],
    ['listSupportCases', [], 'GET /consumer/support/cases'],
    ['getSupportCase', [ID], 'GET /consumer/support/cases/{}'],
    ['openSupportCase', [{ text, orderId: '' }], 'POST /consumer/support/cases', { text }],
    ['openSupportCase', [{ text, orderId: 'o1' }], 'POST /consumer/support/cases', { text, order_id: 'o1' }],
    ['replyToSupportCase', [ID, text], 'POST /consumer/support/cases/{}/messages', { text }],
    ['getHelpCenter', [], 'GET /consumer/help/faq'],
    ['searchHelpCenter', ['..'], 'GET /consumer/help/faq/search?q=..'],
    ['searchHelpCenter', [''], 'GET /consumer/help/faq/search?q='],
  ]);
});

describe('messages', () => {
  const chat = { merchantId: 'm1', orderId: 'o1' };
  const photos = [{ dataBase64: 'a' }, { dataBase64: 'b' }];
  const appeal = { incidentId: 'i1', restrictionId: null, statement: 'Sorry' };
  // An empty list of photos is dropped, but an empty text is sent as `body`, since a message may
  // consist of photos alone. The null in the appeal is sent too.
  sends(messages, [
    ['searchMerchantsToMessage', ['my shop'], 'GET /consumer/messages/merchants?q=my%20shop'],
    ['openMerchantThread', [chat], 'POST /consumer/messages/threads', chat],
    ['getMerchantThread', [ID], 'GET /consumer/messages/{}'],
    ['getMerchantChatState', [ID], 'GET /consumer/messages/{}/state'],
    [
      'sendMerchantMessage',
      [ID, { text: 'Hi', clientMessageId: 'x', photos: [] }],
      'POST /consumer/messages/{}',
      { body: 'Hi', client_message_id: 'x' },
    ],
    [
      'sendMerchantMessage',
      [ID, { text: '', clientMessageId: 'x', productId: 'p1', orderId: 'o1', photos }],
      'POST /consumer/messages/{}',
      { body: '', client_message_id: 'x', product_id: 'p1', order_id: 'o1', photos },
    ],
    ['markMerchantThreadRead', [ID], 'POST /consumer/messages/{}/read'],
    [
      'reportMerchantPhoto',
      [ID, { photoId: 'p/1', reason: 'Rude' }],
      'POST /consumer/messages/{}/photos/p%2F1/report',
      { reason: 'Rude' },
    ],
    ['reportMerchantMerchant', [ID], 'POST /consumer/messages/{}/report-merchant', {}],
    ['getMessagingStatus', [], 'GET /consumer/messaging/status'],
    ['fileMessagingAppeal', [appeal], 'POST /consumer/messaging/appeals', appeal],
  ]);
});

// Three answers must be refused when "HEALTH" was asked for: one that names another marketplace,
// one that names none, and null. When no marketplace was asked for, the same answers pass through
// untouched.
it('shows no goods of another marketplace than the one asked for', async () => {
  const problem = 'Could not load products for this marketplace. Try again.';
  for (answer of [{ presentation: 'SHOP' }, {}, null]) {
    await expect(search.searchCatalog('pads', { presentation: 'HEALTH' })).rejects.toThrow(problem);
    await expect(listings.browseListings({ presentation: 'HEALTH' })).rejects.toThrow(problem);
    expect(await search.searchCatalog('pads')).toBe(answer);
  }
  answer = { presentation: 'BUILD' };
  expect(await search.searchCatalog('sand', { cityId: 'c1', presentation: 'BUILD' })).toBe(answer);
  // The marketplace is also part of the request, so the check on the answer comes on top of it and
  // does not replace it.
  expect(sent.at(-1)?.request).toBe('GET /consumer/search?q=sand&city_id=c1&presentation=BUILD');
});

// The answer holds a field on purpose: the functions must swallow it and resolve to undefined.
it('answers nothing where the screen expects nothing', async () => {
  answer = { deleted: true };
  expect(await savedItems.deleteSavedItem('s1')).toBeUndefined();
  expect(await cart.removeCartItem({ merchantProductId: 'm1' })).toBeUndefined();
});

it('fails the call, not the screen, when an id would lead elsewhere', async () => {
  // The call stands outside `expect` so that an error thrown at once, and not as a rejected
  // promise, would fail the test on this line.
  const call = orders.getOrderStatus('..');
  await expect(call).rejects.toThrow('This link is not valid');
  expect(sent).toEqual([]);
});

describe('instalments', () => {
  const first = { sourceId: 'k1', amount: 50_000, requestKey: 'r1' };
  const next = { amount: 20_000, requestKey: 'r2' };
  // Runs after the outer `beforeEach` and signs in customer "c1", whose id the rows pass as first
  // argument. It is compared with the session and appears in neither path nor body.
  beforeEach(() => setAuthToken('customer-token', 'c1'));
  afterEach(() => setAuthToken(null));

  sends(instalments, [
    ['createInstalmentPurchase', ['c1', first], 'live POST /consumer/instalments/purchases', first],
    ['payInstalmentPurchase', ['c1', ID, next], 'live POST /consumer/instalments/purchases/{}/pay', next],
  ]);

  // "c2" is not the customer who is signed in. Both calls must refuse before anything is sent,
  // which the empty list proves.
  it('take no money for anybody but the customer on screen', async () => {
    await expect(instalments.createInstalmentPurchase('c2', first)).rejects.toThrow('Sign in again.');
    await expect(instalments.payInstalmentPurchase('c2', 'p1', next)).rejects.toThrow('Sign in again.');
    expect(sent).toEqual([]);
  });
});
