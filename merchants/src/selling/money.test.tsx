/*
 * Checks what a seller is told about money, from the arithmetic to the words on the screen. The
 * pure functions take and return decimal strings and are tested by tables of input and result. The
 * components are rendered and read back through `shown`, which flattens the screen into one line,
 * so that a row can pin wording and order together. `money` builds the record that both the sums
 * and the proceeds components are fed with.
 */
import { answerCalls, refusal, settle } from '@marevo/ui/testing';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { WholesalePurchaseOrder } from '../records/PurchaseOrder';
import type { SellerMoney } from '../records/SellerMoney';
import { PAID, purchaseOrder } from '../testing/purchaseOrder';
import { CommissionEstimate0211 } from './commission/CommissionEstimate0211';
import { estimateCommission } from './commission/estimateCommission';
import { OrderProceeds } from './proceeds/OrderProceeds';
import { SaleProceeds } from './proceeds/SaleProceeds';
import { sumProceeds } from './proceeds/sumProceeds';

// Commission is cut down to whole cents and the proceeds are what remains, so the two add up to
// the price again: 0.99 at 0.15 is 0.1485, hence 0.14 and 0.85. Spaces around a price are ignored.
// The last row has more digits than a JavaScript number can hold exactly, so it fails if the split
// is ever done in floating point.
it.each([
  ['1000', '0.125', '125.00', '875.00'],
  [' 150.5 ', '0.1', '15.05', '135.45'],
  ['0.99', '0.15', '0.14', '0.85'],
  ['7', '0.33333', '2.33', '4.67'],
  ['999', '1', '999.00', '0.00'],
  ['1', '0.00001', '0.00', '1.00'],
  ['90071992547409931234.01', '0.5', '45035996273704965617.00', '45035996273704965617.01'],
])('splits %s at %s', (price, rate, commission, proceeds) =>
  expect(estimateCommission(price, rate)).toEqual({ commission, proceeds }),
);

// Null rather than a guess: for a zero price, a thousands comma, a third decimal, a missing digit
// on either side of the point, a rate above 1, and a rate with six decimals, where five still pass
// above.
it.each([
  ['0.00', '0.1'],
  ['1,000', '0.1'],
  ['1.234', '0.1'],
  ['.5', '0.1'],
  ['5.', '0.1'],
  ['10', '1.00001'],
  ['10', '0.123456'],
])('splits no price such as %s at %s', (price, rate) => expect(estimateCommission(price, rate)).toBeNull());

/**
 * Uses the query that returns an empty list instead of throwing, so a component that draws nothing
 * gives '', which the /^$/ case below relies on. No-break spaces become plain ones, so that
 * expected texts can be typed normally.
 */
const shown = () =>
  screen
    .queryAllByText(/./)
    .map(({ props }) => props.children)
    .join(' | ')
    .replace(/\u00a0/g, ' ');

it('estimates while a price is typed, with one read for all fields of a product', async () => {
  const path = 'GET /merchants/products/p1/commission-rate';
  const { sent } = answerCalls({
    // The first request is refused and later ones are answered. `sent` is read only when a request
    // arrives, by which time it has been assigned.
    [path]: () =>
      sent.length === 1 ? refusal(503, '') : { status: 'PROVISIONAL', rate: '0.125', rate_percent: '12.5' },
  });
  // Made once, outside `fields`: a new client at the rerender would have an empty cache and read
  // the rate again.
  const queries = new QueryClient();
  const fields = (price: string) => (
    <QueryClientProvider client={queries}>
      <CommissionEstimate0211 wholesale merchantProductId="p1" price={price} />
      <CommissionEstimate0211 wholesale merchantProductId="p1" price="abc" />
    </QueryClientProvider>
  );
  render(fields(''));
  expect(shown()).toMatch(/^Loading/);
  await settle();
  expect(shown()).toMatch(/could not be loaded/);
  // Only one of the two fields is retried, yet both must show the rate afterwards, since they
  // share one query.
  fireEvent.press(screen.getAllByText('Try again')[0] as never);
  await settle();
  screen.rerender(fields(' 10000 '));
  // 10,000 at 0.125 gives 1,250 to Marevo and leaves 8,750. The second field knows the rate as
  // well, but "abc" is no price.
  expect(shown()).toMatch(
    /12\.5% \| Rate may change.*Selling price: UGX 10,000 \| Marevo takes: UGX 1,250 \| You receive \(estimate\): UGX 8,750 \| Per selling unit.*Enter a valid price/,
  );
  // The refused read and its retry, and no more: neither the second field nor the newly typed
  // price costs a request.
  expect(sent).toEqual([
    { call: path, query: 'channel=WHOLESALE', body: null },
    { call: path, query: 'channel=WHOLESALE', body: null },
  ]);
});

/**
 * `change` is spread last, so it can override any default, the basis included.
 */
const money = (you_receive: string, change: Partial<SellerMoney> = {}): SellerMoney => ({
  order_value: '1000.50',
  commission: '0.10',
  you_receive,
  basis: 'LOCKED',
  ...change,
});

it('adds up what orders are worth, refunds apart', () => {
  // Only this order has a refund. The other counts with its plain amount in the total after
  // refunds: 999.5 + 400.05 = 1399.55. One estimated part makes that total ESTIMATED, while the
  // original total stays LOCKED.
  const refunded = money('900', { after_refunds: money('400.05', { basis: 'ESTIMATED' }) });
  expect(sumProceeds([money('999.5'), refunded])).toEqual({
    order_value: '2001.00',
    commission: '0.20',
    you_receive: '1899.50',
    basis: 'LOCKED',
    after_refunds: { order_value: '2001.00', commission: '0.20', you_receive: '1399.55', basis: 'ESTIMATED' },
  });
  // Null differs from a missing field: the amount after refunds is unknown, so that total is
  // unknown too, but the original sum still stands.
  expect(sumProceeds([money('1'), money('2', { after_refunds: null })])).toMatchObject({
    you_receive: '3.00',
    after_refunds: null,
  });
  // One unusable amount voids the whole sum, as does an empty list. The last amount is
  // 9007199254740992 cents, one more than the largest safe integer.
  const unusable = [[], [money('1'), null], [money('1.005')], [money('1,000')], [money('90071992547409.92')]];
  expect(unusable.map(sumProceeds)).toEqual(unusable.map(() => null));
});

// An amount that is missing is explained, not shown as zero. The fourth row sets both
// `awaitingPayment` and `historical`: the latter decides the wording.
it.each<[string, Parameters<typeof OrderProceeds>[0]]>([
  [
    'Proceeds after refunds | Not available | The refund adjustment cannot',
    { money: money('9', { after_refunds: null }) },
  ],
  ['You receive | Not available | The order’s commission amount', { money: undefined }],
  [
    'Estimated amount if buyer pays | UGX 9 | Estimate after commission. | Buyer must pay first.',
    { money: money('9', { basis: 'ESTIMATED' }), simple: true, awaitingPayment: true },
  ],
  [
    'Original proceeds | UGX 9 | Original amount',
    { money: money('9'), simple: true, awaitingPayment: true, historical: true },
  ],
  [
    'Estimated you receive | UGX 9 | Order value UGX 1,000.5 · Marevo commission − UGX 0.1 | Estimate only',
    { money: money('9', { basis: 'ESTIMATED' }), compact: true },
  ],
])('explains "%s"', (text, props) => {
  render(<OrderProceeds {...props} />);
  expect(shown()).toContain(text);
});

// The same amount is worded by what can still happen to the order: nothing at all if it was
// cancelled unpaid, a conditional sentence while payment is possible, and the original proceeds
// once it was paid.
it.each<[string, Partial<WholesalePurchaseOrder>, RegExp]>([
  ['ended before it was paid', { lifecycle: 'CANCELLED' }, /^$/],
  ['waits for its payment', { lifecycle: 'AWAITING_PAYMENT' }, /^You receive if buyer pays .* Buyer must pay first\.$/],
  [
    'can still be accepted',
    { lifecycle: 'PAYMENT_EXPIRED', can_reaccept: true },
    /^You receive if buyer pays \| UGX 9 \| After Marevo commission\. Not your wallet balance\.$/,
  ],
  ['was paid before it ended', { lifecycle: 'ORDER_CANCELLED', ...PAID }, /^Original proceeds/],
])('names what a shop gets for an order that %s', (_, fields, text) => {
  render(<SaleProceeds order={purchaseOrder({ seller_money: money('9'), ...fields })} />);
  expect(shown()).toMatch(text);
});

it('leaves out what is plain in the compact form', () => {
  render(<OrderProceeds compact money={money('9')} />);
  // No further separator may follow the order value. The estimated compact row above does add a
  // note there, so this holds for a locked amount.
  expect(shown()).toMatch(/^You receive \| UGX 9 \| Order value [^|]*$/);
});
