/*
 * Tests the offer details in two ways: the stock alert through the whole product screen, with the
 * server's answers replaced, and the facts and store record through the section alone.
 */
import { screen } from '@testing-library/react-native';
import { noAnswer, openPart, openScreen, press, refusal, settle } from '../../testing/openScreen';
import { OfferDetailsSection } from './OfferDetailsSection';

const PHONE = 'GET /consumer/products/phone';
const ALERT = 'POST /consumer/listings/phone--shop/stock-alert';

/**
 * The product as the server tells it, sold out in its only shop. The flag says whether the
 * customer's alert is set.
 */
const soldOut = (stock_alert: boolean) => ({
  product: { product_id: 'phone', name: 'Phone', category_id: 'phones', subcategory_id: 'phones', attributes: {} },
  merchants: [
    {
      merchant_product_id: 'phone--shop',
      merchant_id: 'shop',
      business_name: 'Shop',
      price: '1000',
      availability_status: 'UNAVAILABLE',
    },
  ],
  offer_details: {
    'phone--shop': { stock_alert, availability: { state: 'OUT_OF_STOCK', label: 'Sold out', orderable: false } },
  },
});

// The second row loses the answer although the server has set the alert: the customer must see it
// as set, with no problem told. A refusal leaves the button as it was and shows one message.
it.each([
  ['is set', {}, true, 'Stop notifying me', 0],
  ['arrived although its answer was lost', noAnswer, true, 'Stop notifying me', 0],
  ['is refused', refusal(409, 'Too many alerts.'), false, 'Notify me when available', 1],
])('a stock alert that %s', async (_, answer, isOn, button, problems) => {
  const answers: Record<string, unknown> = { [PHONE]: soldOut(false), [ALERT]: answer, 'GET /consumer/cart': {} };
  const { calls } = await openScreen('ProductDetail', { productId: 'phone' }, answers);
  await settle();
  // Changed after the screen has loaded and before the press, so that reading the product again
  // finds what the server has made of the request.
  answers[PHONE] = soldOut(isOn);
  await press('Notify me when available');
  await settle();
  expect(screen.getByRole('button', { name: button })).toBeTruthy();
  expect(screen.queryAllByText(/^Marevo tells the customer, in the customer's own app/)).toHaveLength(Number(isOn));
  expect(screen.queryAllByText(/Too many alerts|Could not update|connection/)).toHaveLength(problems);
  // The request must go out just once, even when its answer is lost.
  expect(calls(ALERT)).toHaveLength(1);
});

it('says what a shop has not stated, and what speaks for it', async () => {
  // Empty details still draw the section, whereas missing ones would draw nothing.
  await openPart(
    <OfferDetailsSection productId="phone" merchantProductId="phone--shop" merchantId="shop" details={{}} />,
    {
      'GET /consumer/merchants/shop/trust': {
        verification: { verified: true, label: 'Verified', meaning: 'Known to us.' },
        rating: { count: 1, average: 4.5 },
        completed_orders: 1,
        selling_on_marevo_since: '2024-03-01',
        fulfilment: { orders_fulfilled_percent: 0, window_days: 90 },
        recent_reviews: [{ review_id: 'r', rating: 3, text: null }],
      },
    },
  );
  await press('Product information');
  expect(screen.getByText('The merchant has not stated a warranty. Do not assume this product has one.')).toBeTruthy();
  await press('About this store');
  // Built from a local date, so it gives March in whatever time zone the test runs.
  const march = new Intl.DateTimeFormat(undefined, { month: 'long', year: 'numeric' }).format(new Date(2024, 2));
  // Covers the edges: a single rating and order in the singular, 0% shown as a result, and a
  // review without text as stars alone.
  for (const line of [
    'Store rating 4.5 out of 5 from 1 rating',
    `1 completed order · on Marevo since ${march}`,
    '0% of orders fulfilled in the last 90 days',
    '★★★',
  ]) {
    expect(screen.getByText(line)).toBeTruthy();
  }
});
