/*
 * Checks what a customer pays for delivery once some shops of an order are cancelled. The first
 * and last tests order, pay and cancel through the routes of one shared sandbox, while the second
 * calls savedWithout directly in a world of its own. The first compares the order's total, less
 * all refunds, with the price of the goods that are left.
 */
import { cart, cartLine } from '../../records/cart';
import { World } from '../../server/World';
import { testSandbox } from '../../testWorld';
import { cartLoad } from './cartLoad';
import { savedWithout } from './loadPrice';

/**
 * Filled before the tests run, so the tables of test.each can't use it: they are built earlier.
 */
let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

/**
 * Each key is the id of an offer, and each value its quantity.
 */
const MILK = { 'raw-milk-5-litres--jinja-farm': 1 };
const TWO_TOWNS = { ...MILK, 'salt-1-kg--pece-traders': 1 };
const SHEETS = { 'iron-sheet-3-m--bukoto-hardware': 3 };
/**
 * Sheets from both shops need the van together; the tests rely on one shop's three sheets not
 * needing it.
 */
const ROOF = { ...SHEETS, 'roofing-sheet-28-gauge--kabalagala-builders': 3 };

// The columns are when the cancellation happens, a name for the title only, the goods besides the
// sugar, and the chosen vehicle.
test.each([
  ['after the payment', 'milk from another town', MILK, undefined],
  ['while it is being paid', 'milk from another town', MILK, undefined],
  ['after the payment', 'much rice, whose delivery its shop pays', { 'super-rice-5-kg--owino': 10 }, undefined],
  ['before the payment', 'two other towns', TWO_TOWNS, undefined],
  ['after the payment', 'two other towns', TWO_TOWNS, undefined],
  ['before the payment', 'two shops that together need a van', ROOF, 'VAN'],
  ['after the payment', 'two shops that together need a van', ROOF, 'VAN'],
])('sugar costs its own delivery once all else is cancelled %s: %s', async (when, _, others, vehicle) => {
  const { send, get, pull } = await sandbox.assist('two customers', '/consumer');
  const [{ saved_location_id: deliverySavedLocationId }] = await get('/saved-locations');
  // The quote and the checkout get the same way, so that the quoted reference fits what is
  // ordered.
  const way = { deliverySavedLocationId, deliveryVehiclePreference: vehicle };
  await pull('fill-cart', { goods: { 'sugar-1-kg--kasozi': 1, ...others } });
  const { delivery_quote } = (await send('POST', '/delivery-quote', way)).body;
  const { order } = (await send('POST', '/checkout', { ...way, deliveryQuoteRef: delivery_quote.ref })).body;
  const at = `/orders/${order.order_id}`;
  const beginPayment = () => send('POST', `${at}/payment/attempts`, { provider: 'MTN' });
  const endPayment = () => pull('skip-time', { seconds: 5 });
  // A case "while it is being paid" starts here, but ends its payment only after the
  // cancellations.
  if (when !== 'before the payment') await beginPayment();
  if (when === 'after the payment') await endPayment();
  // The lines are read once, before anything is cancelled, so the loop doesn't depend on how
  // cancellations change them.
  for (const { order_line_id: orderLineId, merchant_id, line_subtotal } of (await get(at)).lines) {
    if (merchant_id === 'kasozi') continue;
    // Two phones may ask for the same.
    for (const amount of [Number(line_subtotal), Number(line_subtotal)]) {
      // The replies aren't checked. If the second request were refunded too, the sum at the end
      // would come out too low.
      await send('POST', '/cancellations', { orderLineId, amount });
      await pull('accept-cancellation', {});
    }
  }
  // Here the payment starts only when the other shops are already gone.
  if (when === 'before the payment') await beginPayment();
  await endPayment();
  const { order_total, paid } = await get(`${at}/payment`);
  const { refunds } = await get(`${at}/refund-decisions`);
  // Amounts come as text. Without refunds the sum is 0, and the order's total must then be right
  // by itself.
  const back = refunds.reduce((sum: number, { amount }: { amount: string }) => sum + Number(amount), 0);
  // The sugar costs 4,800, and a motorcycle 5,000.
  expect([paid, Number(order_total) - back]).toEqual([true, 9_800]);
});

// The last column is the saving. Without the first shop of ROOF, a motorcycle will do and 20,000
// is saved. A van that was a wish stays and saves nothing. For 30 bags of rice the tricycle
// remains the cheaper of the two prices that customersPrice compares.
test.each([
  ['was needed only with the other shop', ROOF, 'VAN', 20_000],
  ['was a wish', { ...MILK, 'sugar-1-kg--kasozi': 1 }, 'VAN', 0],
  ['costs less than many trips', { ...SHEETS, 'super-rice-5-kg--owino': 30 }, 'TRICYCLE', 0],
])('what is saved without the first shop, if its vehicle %s', (_, goods, deliveryVehiclePreference, saved) => {
  const world = new World('test');
  const lines = Object.entries(goods).map(([offerId, quantity]) => cartLine({ offerId, quantity, price: 1 }));
  const load = cartLoad(world, cart({ lines }), 'kampala');
  const way = { request: { deliveryVehiclePreference }, door: { latitude: 0.3, longitude: 32.6 }, night: 0 };
  const [first = ''] = load.shops.keys();
  expect(savedWithout(world, load, way)([first])).toBe(saved);
});

// The place is deleted after the checkout and before the cancellation, so the refund has to be
// worked out from what the order itself keeps.
test('where kilometres have their price, it is known after its customer has deleted the place, too', async () => {
  const { play, pull } = await sandbox.openDemo();
  const amina = await play('0772 345 678');
  const [{ saved_location_id: deliverySavedLocationId }] = await amina('GET', '/consumer/saved-locations');
  await pull('fill-cart', { goods: { 'steam-iron--kasozi': 1, ...MILK } });
  const quote = await amina('POST', '/consumer/delivery-quote', { deliverySavedLocationId });
  const checkout = { deliverySavedLocationId, deliveryQuoteRef: quote.delivery_quote.ref };
  const { order } = await amina('POST', '/consumer/checkout', checkout);
  await amina('DELETE', `/consumer/saved-locations/${deliverySavedLocationId}`);
  const at = `/consumer/orders/${order.order_id}`;
  await pull('update-order', { payment: 'PAID' });
  const { lines, purchased_items } = await amina('GET', at);
  // The second line is the milk; the iron stays in the order.
  await amina('POST', '/consumer/cancellations', { orderLineId: lines[1].order_line_id, amount: 11_000 });
  await pull('accept-cancellation', {});
  // The first refund is skipped. The second is what the delivery costs less without the milk.
  const [, { amount }] = (await amina('GET', `${at}/refund-decisions`)).refunds;
  await pull('update-order', { state: 'COMPLETE' });
  const item = `${at}/items/${purchased_items[0].order_line_item_id}`;
  const choices = { reasonCode: 'CHANGED_MIND', declaredCondition: 'UNOPENED', originalPackagingAvailable: true };
  const { refund } = await amina('POST', `${item}/return-preview`, { ...choices, quantity: 1 });
  // A later return of the iron names what its own delivery has cost.
  expect(Number(refund.non_refundable_total)).toBe(Number(quote.delivery_total) - Number(amount));
  // Without this, a refund of 0 would pass the check above if the return named the whole delivery
  // price.
  expect(Number(amount)).toBeGreaterThan(12_000);
});
