/*
 * Turns a table of short texts into requests to the server. `callMerchant` looks up a row by name,
 * refuses at once if the row is guarded and there is no network, then splits the text into method,
 * address and body. `idOf` supplies the ids of the address and `bodyOf` the record to send. The
 * request itself is wrapped in a function, so that a row with a saved name can hand it to
 * `cachedRead`, while the others send it directly. A new operation needs only a new row.
 */
import { cachedRead, requireOnline } from '@marevo/ui';
import { path, query } from '@marevo/ui/client';
import { apiFetch, apiFetchLive } from '../apiFetch';

/**
 * The long form of a table row. A row that needs nothing but its call is written as a bare text,
 * and `callMerchant` turns it into this shape.
 */
interface Row {
  /**
   * Method, address and body pattern with one space between them, such as "PATCH
   * /merchants/menu-sections/:id {...body}". Only the method and the address are required.
   */
  call: string;
  /** The last answer stays on the phone under this name, for when there is no network. */
  saved?: string;
  /** Never answered from the phone. */
  live?: true;
  /** Without a network, the call is refused at once. A text names the action in the message to the user. */
  guard?: true | string;
}

/**
 * For reads that have neither ids nor a query: the answer is kept under `name` alone, so two ids
 * would share one saved answer. Each name must also be used for one row only.
 */
const saved = (name: string, call: string): Row => ({ call, saved: name });
/**
 * Without an action the guard is `true`, and `requireOnline` gets no text. Leave the action out
 * rather than pass an empty text, since `callMerchant` tests the guard for truth.
 */
const guarded = (call: string, action?: string): Row => ({ call, guard: action ?? true });

/**
 * What a merchant's own app asks of the server: method and path, then what goes along. Ids stand after ":", the names of a
 * query after "?", those of a body in braces; `{...body}` is a whole record, `{}` an empty one. Calls that our screens make,
 * or that have a rule of their own, are functions in the files beside this one.
 */
const MERCHANT_API = {
  getDashboard: saved('dashboard', 'GET /merchants/dashboard'),

  // Orders
  updatePrepEstimate: 'POST /merchants/orders/:orderId/prep-estimate {minutes}',
  getRejectReasons: 'GET /merchants/reject-reasons',
  acceptedPartRejectionEligibility: 'GET /merchants/order-lines/:lineId/cancellation',
  startPreparing: 'POST /merchants/orders/:orderId/start-preparing',
  markReady: 'POST /merchants/orders/:orderId/mark-ready',
  markItemUnavailable: 'POST /merchants/orders/:orderId/mark-item-unavailable',
  offerSubstitution: 'POST /merchants/orders/:orderId/offer-substitution',

  // Fulfilment, riders and returns
  markCustomerCollected: 'POST /merchants/orders/:orderId/fulfillment-groups/:groupId/mark-collected',
  dispatchMerchantProvidedDelivery:
    'POST /merchants/orders/:orderId/fulfillment-groups/:groupId/owner-delivery/dispatch',
  confirmMerchantProvidedDelivery:
    'POST /merchants/orders/:orderId/fulfillment-groups/:groupId/owner-delivery/confirm {...body}',
  verifyPickupPin: guarded('POST /merchants/orders/:orderId/verify-pickup-pin {...body}', 'confirm the pickup'),
  releaseRider: 'POST /merchants/fulfillment-groups/:groupId/release-rider {reasonCode, note}',
  listRidersWaiting: 'GET /merchants/riders-waiting',
  markReadyForWaitingRider: 'POST /merchants/orders/:orderId/rider-waiting/ready',
  reportDelayForWaitingRider: 'POST /merchants/orders/:orderId/rider-waiting/delay {minutes, note}',
  getDispatches: saved('dispatches', 'GET /merchants/dispatches'),
  listSellerReturns: 'GET /merchants/logistics/returns',
  confirmSellerReturnReceipt: 'POST /merchants/logistics/cases/:caseId/seller-receipt {...body}',
  getOrderEvidence: 'GET /merchants/orders/:orderId/evidence',
  submitDisputeEvidence: 'POST /merchants/orders/:orderId/evidence {...body}',

  // Products
  listProducts: saved('products', 'GET /merchants/products'),
  searchMasterProducts: 'GET /merchants/master-products?q',
  addProduct: 'POST /merchants/products {productId, price, ...body}',
  updateProduct: 'PATCH /merchants/products/:id {...body}',
  uploadProductPhoto: 'POST /merchants/products/:id/photo {...body}',
  setPackageDetails: 'PUT /merchants/products/:id/package {...body}',
  getMeasurement: 'GET /merchants/products/:id/measurement',
  applyMeasurementEstimate: 'POST /merchants/products/:id/measurement/estimate',
  getShippingProfile: 'GET /merchants/products/:id/shipping-profile',
  getLiveShippingProfile: { call: 'GET /merchants/products/:id/shipping-profile', live: true },
  confirmShippingProfile: 'POST /merchants/products/:id/shipping-profile/confirm {handling_flags}',
  setPosAvailability: 'PUT /merchants/products/:id/pos {pos_available}',
  getListingPriceBenchmark: 'GET /merchants/products/:id/price-benchmark',
  getCataloguePriceBenchmark: 'GET /merchants/catalogue/:id/price-benchmark',
  decidePriceSuggestion: guarded('POST /merchants/price-suggestions/:id {...body}'),
  listCatalogueProposals: 'GET /merchants/catalogue-proposals',
  proposeCatalogueProduct: guarded('POST /merchants/catalogue-proposals {...body}'),
  resubmitCatalogueProposal: guarded('POST /merchants/catalogue-proposals/:id/resubmit {...body}'),
  withdrawCatalogueProposal: guarded('POST /merchants/catalogue-proposals/:id/withdraw'),

  // Wholesale
  listMyListings: { call: 'GET /merchants/wholesale/seller/offers', live: true },
  createWholesaleOnly: 'POST /merchants/wholesale/offers/wholesale-only {...body}',
  listSales: 'GET /merchants/wholesale/sales',
  sellerReconciliation: 'GET /merchants/wholesale/sales/:id/reconciliation',

  // A restaurant's menu
  saveDishDetails: 'PUT /merchants/dishes/:id/details {...body}',
  listMenuSections: 'GET /merchants/menu-sections',
  createMenuSection: 'POST /merchants/menu-sections {name}',
  updateMenuSection: 'PATCH /merchants/menu-sections/:id {...body}',
  reorderMenuSections: 'PUT /merchants/menu-sections/order {menuSectionIds}',
  setDishMenuSection: 'PUT /merchants/products/:id/menu-section {menuSectionId}',

  // Opening hours and the shop's page
  getHours: 'GET /merchants/hours',
  setOperationalOverride: 'PUT /merchants/hours/override {state}',
  setWeeklySchedule: 'PUT /merchants/hours/weekly-schedule {entries}',
  setDateOverride: 'PUT /merchants/hours/date-override {...body}',
  clearDateOverride: 'DELETE /merchants/hours/date-override?date',
  getStoreProfile: 'GET /merchants/store-profile',
  updateStoreProfile: 'PATCH /merchants/store-profile {...body}',
  uploadStoreImage: 'POST /merchants/store-profile/:kind {...body}',

  // Staff
  'staffApi.list': 'GET /merchants/users',
  'staffApi.add': 'POST /merchants/users {...body}',
  'staffApi.update': 'PATCH /merchants/users/:userId {...body}',
  'staffApi.remove': 'DELETE /merchants/users/:userId',

  // Money
  getSettlements: 'GET /merchants/settlements',
  getWallet: { call: 'GET /merchants/wallet', live: true },
  'payoutsApi.get': 'GET /merchants/payouts',
  'payoutsApi.request': 'POST /merchants/payouts/request {amount, idempotencyKey}',
  'payoutsApi.setPolicy': 'PUT /merchants/payouts/policy {policy}',
  'payoutAccountsApi.list': 'GET /merchants/payout-accounts',
  'payoutAccountsApi.add': 'POST /merchants/payout-accounts {...body}',
  'payoutAccountsApi.setDefault': 'POST /merchants/payout-accounts/:accountId/default {code}',
  'payoutAccountsApi.remove': 'DELETE /merchants/payout-accounts/:accountId',
  'payoutAccountsApi.requestChangeCode': 'POST /merchants/payout-accounts/change-code {}',

  // Reports and reviews
  getInsights: 'GET /merchants/insights',
  salesReportSince: 'GET /merchants/reports/sales?from',
  needsAttention: saved('attention', 'GET /merchants/attention'),
  setupChecklist: saved('setup-checklist', 'GET /merchants/setup-checklist'),
  dailyBrief: saved('daily-brief', 'GET /merchants/daily-brief'),
  restockSuggestions: saved('restock', 'GET /merchants/insights/restock'),
  merchantPerformance: saved('performance', 'GET /merchants/performance'),
  listMyReviews: 'GET /merchants/reviews',
  respondToReview: 'POST /merchants/reviews/:reviewId/response {response}',

  // Videos of products
  getVideoTerms: 'GET /merchants/video/terms',
  acceptVideoTerms: 'POST /merchants/video/terms {}',
  listProductVideos: 'GET /merchants/videos',
  getProductVideoGallery: 'GET /merchants/products/:productId/video',
  uploadProductVideo: 'POST /merchants/products/:productId/video {...body}',
  removeProductVideos: 'DELETE /merchants/products/:productId/video',
  removeProductVideo: 'DELETE /merchants/products/:productId/video/:videoId',
  reorderProductVideos: 'PUT /merchants/products/:productId/video/order {order}',
  startVideoUpload: 'POST /merchants/products/:productId/video/uploads {totalBytes, contentType, ...body}',
  putVideoChunk: 'PUT /merchants/video/uploads/:uploadId/chunks/:chunk {dataBase64}',
  getVideoUploadStatus: 'GET /merchants/video/uploads/:uploadId',
  completeVideoUpload: 'POST /merchants/video/uploads/:uploadId/complete {}',
  queueVideoUpload: 'POST /merchants/video/uploads/:uploadId/queue {}',
  retryVideoUpload: 'POST /merchants/video/uploads/:uploadId/retry {}',
  cancelVideoUpload: 'DELETE /merchants/video/uploads/:uploadId',
  appealVideoTakedown: 'POST /merchants/products/:productId/video/appeal {statement, videoId, takedownId}',

  // Price campaigns and paid places
  listPriceCampaigns: 'GET /merchants/price-campaigns',
  createPriceCampaign: 'POST /merchants/price-campaigns {...body}',
  updatePriceCampaign: 'PATCH /merchants/price-campaigns/:campaignId {...body}',
  setPriceCampaignState: 'POST /merchants/price-campaigns/:campaignId/:step',
  listPlacementRateCards: 'GET /merchants/paid-placements/rate-cards',
  listPaidPlacements: 'GET /merchants/paid-placements',
  createPaidPlacement: 'POST /merchants/paid-placements {...body}',
  pausePaidPlacement: 'POST /merchants/paid-placements/:placementId/pause',
  resumePaidPlacement: 'POST /merchants/paid-placements/:placementId/resume',
  updatePaidPlacement: 'PATCH /merchants/paid-placements/:placementId {...body}',
  cancelPaidPlacement: 'POST /merchants/paid-placements/:placementId/cancel',

  // Advertising
  getAdvertisingAccount: 'GET /merchants/advertising/account',
  getAdvertisingDeposit: 'GET /merchants/advertising/deposits/:depositId',
  transferPayoutToAdvertising: 'POST /merchants/advertising/deposits/transfer {amount, idempotencyKey}',
  payAdvertisingWithMtn: 'POST /merchants/advertising/deposits/mtn {amount, msisdn, idempotencyKey}',
  payAdvertisingWithAirtel: 'POST /merchants/advertising/deposits/airtel {amount, msisdn, idempotencyKey}',
  getAdOptions: 'GET /merchants/advertising/options?vertical',
  getAdOverview: 'GET /merchants/advertising/overview?vertical',
  listAdCampaigns: 'GET /merchants/advertising/campaigns?vertical',
  getAdCampaign: 'GET /merchants/advertising/campaigns/:campaignId',
  getAdCampaignCharges: 'GET /merchants/advertising/campaigns/:campaignId/charges',
  getAdCampaignConversions: 'GET /merchants/advertising/campaigns/:campaignId/conversions',
  quoteAdCampaign: guarded('POST /merchants/advertising/campaigns/quote {...body}'),
  createAdCampaign: guarded('POST /merchants/advertising/campaigns {...body}'),
  submitAdCampaign: guarded('POST /merchants/advertising/campaigns/:campaignId/submit'),
  adCampaignAction: guarded('POST /merchants/advertising/campaigns/:campaignId/:action'),
  updateAdCampaign: guarded('PATCH /merchants/advertising/campaigns/:campaignId {...body}'),
  listPlatformCampaigns: 'GET /merchants/campaigns',
  joinPlatformCampaign: guarded('POST /merchants/campaigns/:campaignId/listings {...body}'),
  leavePlatformCampaign: guarded('DELETE /merchants/campaigns/:campaignId/listings/:listingId'),

  // Buyers' messages and help
  listBuyerThreads: 'GET /merchants/messages',
  getBuyerThread: 'GET /merchants/messages/:threadId',
  shareProductChatPhoto: 'POST /merchants/messages/:threadId/share-product-photo {listingId, clientMessageId}',
  openCustomerChat: 'POST /merchants/orders/:orderId/customer-chat',
  getChatUnread: { call: 'GET /merchants/chat/unread', live: true },
  parcelChatParties: { call: 'GET /merchants/chat/parcel-parties/:id', live: true },
  resolveChatForSync: 'POST /merchants/chat/resolve/:id',
  getMessagingStatus: 'GET /merchants/messaging/status',
  fileMessagingAppeal: 'POST /merchants/messaging/appeals {...body}',
  getHelpCenter: 'GET /merchants/help/faq',
  searchHelpCenter: 'GET /merchants/help/faq/search?q',
} as const satisfies Record<string, string | Row>;

/**
 * Taken from the keys of the table, so a name that has no row doesn't compile, and a new row can
 * be called without further typing.
 */
export type MerchantOperation = keyof typeof MERCHANT_API;

/**
 * `Object.keys` returns plain strings, hence the cast. The names come in the order of the table,
 * and the tests rely on this to match each request with its row.
 */
export const MERCHANT_OPERATIONS = Object.keys(MERCHANT_API) as MerchantOperation[];

/** The ids, the named fields and the `body` of a row. A field that is not given is left out. */
type Values = { body?: object } & Record<string, unknown>;

/**
 * Calls an operation of the table. The answer is the server's, unchanged.
 * @public
 */
export async function callMerchant(name: MerchantOperation, values: Values = {}): Promise<unknown> {
  // The annotation widens the exact texts and records of the table to one type, so that the next
  // line can read `saved`, `live` and `guard` from rows that don't have them.
  const row: string | Row = MERCHANT_API[name];
  // `saved` is renamed because the helper above has the same name. For a bare text, all but `call`
  // are undefined: no guard, nothing kept, and `apiFetch` as the way out.
  const { call, saved: kept, live, guard }: Row = typeof row === 'string' ? { call: row } : row;
  // Comes first, so that an offline user hears of the network before any id is looked at. `true`
  // becomes undefined because only a text can name the action.
  if (guard) requireOnline(guard === true ? undefined : guard);

  // Splits only at a space before "/" or "{", which leaves the spaces inside the braces alone.
  // "POST /merchants/payouts/request {amount, idempotencyKey}" gives "POST",
  // "/merchants/payouts/request" and "{amount, idempotencyKey}". Without braces, `fields` is
  // undefined. The cast calls the method 'GET' for the compiler; at run time it is whatever the
  // row says, such as "DELETE".
  const [method, address, fields] = call.split(/ (?=[/{])/) as ['GET', string, string?];
  // "/merchants/help/faq/search?q" gives the route "/merchants/help/faq/search" and `asked` as
  // "q". Without a "?", `asked` is undefined.
  const [route = '', asked] = address.split('?');
  // Each id is escaped by `path`, so a slash in it can't add a step to the address: "a/b" for
  // `:orderId` becomes "a%2Fb". With `uploadId` "u1" and `chunk` 0, ":uploadId/chunks/:chunk"
  // becomes "u1/chunks/0". As the replacement is a function, a "$" in an id has no special
  // meaning. A missing id throws here, before anything is sent.
  const to = route.replace(/:(\w+)/g, (_, id: string) => path`${idOf(values, id)}`);
  // The whole text after "?" is used as one name, so a row can ask for a single query field.
  // Unlike an id, a missing value isn't refused here.
  const search = asked ? query({ [asked]: values[asked] as string }) : '';
  // Nothing is sent until this function is called, and the body is put together only then. A row
  // without braces passes an undefined body, while "{}" passes an empty record.
  const send = () => (live ? apiFetchLive : apiFetch)(to + search, { method, body: fields && bodyOf(fields, values) });
  // `cachedRead` gets the function and not its result, so the request doesn't start before it is
  // handed over.
  return kept ? cachedRead(kept, send) : send();
}

/**
 * Reads one id for the address. Text and numbers are accepted; undefined, null or a record would
 * otherwise end up as words like "undefined" in the address.
 */
function idOf(values: Values, id: string): string {
  const value = values[id];
  // Tests the type and not the truth of the value, because 0 is a valid number for `:chunk`. The
  // message names the missing id, such as "This call needs its orderId."
  if (typeof value !== 'string' && typeof value !== 'number') throw new Error(`This call needs its ${id}.`);
  return String(value);
}

/**
 * Builds the record to send from the braces of a row. Fields named there are read from `values`
 * one by one, and `...body` adds the fields of `values.body`. Other values are ignored, so an id
 * used in the address doesn't slip into the body.
 */
function bodyOf(fields: string, values: Values): object {
  // Finds the names in the braces but skips the `body` of `...body`: the lookbehind refuses a word
  // after a dot, and also one that starts in the middle of a word, or "ody" would match.
  // "{totalBytes, contentType, ...body}" gives `totalBytes` and `contentType`. "{}" has no match,
  // hence the empty list.
  const names = fields.match(/(?<![.\w])\w+/g) ?? [];
  // The spread of `body` comes last, so a field in it wins over a named one: for `addProduct`, a
  // `price` inside `body` replaces the `price` beside it. If the row has no "..." or no `body` was
  // given, that spread adds nothing.
  return {
    ...Object.fromEntries(names.map((name) => [name, values[name]])),
    ...(fields.includes('...') && values.body),
  };
}
