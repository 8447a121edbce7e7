/*
 * Covers the review list of a product, the reporting of a review, and the collecting of product
 * cards from assistant messages. The first two render the component against faked answers; the
 * last calls collectSeenCards directly with hand-made messages.
 */
import { screen } from '@testing-library/react-native';
import { type Answers, openPart, press, refusal } from '../../testing/openScreen';
import { collectSeenCards } from '../seenCards';
import { ProductReviews } from './ProductReviews';

const READ = 'GET /consumer/products/rice/reviews';
const REPORT = 'POST /consumer/reviews/r1/report';

it('shows what customers and the shop say, and reports a review', async () => {
  const answers: Answers = {
    [READ]: {
      aggregate: { count: 2, rating: 4.25 },
      reviews: [{ review_id: 'r1', rating: 4, text: 'Good', merchant_response: 'Thank you' }],
    },
    [REPORT]: null,
  };
  const { calls } = await openPart(<ProductReviews productId="rice" />, answers);
  // The average 4.25 is shown with one decimal, and toFixed takes the larger neighbour of this
  // exact half: 4.3.
  for (const text of ['★ 4.3 · 2 verified review(s)', 'Good', 'Merchant response: Thank you'])
    expect(screen.getByText(text)).toBeVisible();
  // Changed before the tap, so "No reviews yet." can appear only if a successful report leads to a
  // new read.
  answers[READ] = { aggregate: { count: 0, rating: null }, reviews: [] };
  await press('Report');
  expect(calls(REPORT).map(({ body }) => body)).toEqual([{ reason: 'Reported by a customer' }]);
  expect(screen.getByText('No reviews yet.')).toBeVisible();
  await openPart(<ProductReviews productId="rice" />, { [READ]: refusal(503, 'Later') });
  expect(screen.getByText('Could not load reviews.')).toBeVisible();
});

// null stands for an accepted report. A 400 is a definite refusal, while after a 503 the report
// may still have been received, so the two need different words.
it.each([
  ['arrives', null, 'Reported. Marevo will review it.'],
  ['is refused', refusal(400, 'No'), 'The report was not sent. Try again.'],
  ['gets no answer', refusal(503, 'Later'), 'The report may have gone through. Tap again to send it once more.'],
])('says below a review what became of its report: it %s', async (_, answer, text) => {
  // The list still holds r1 after the report, which keeps the card, and the answer below it, on
  // screen.
  const reviews = [{ review_id: 'r1', rating: 4, text: 'Good' }];
  await openPart(<ProductReviews productId="rice" />, {
    [READ]: { aggregate: { count: 1, rating: 4 }, reviews },
    [REPORT]: answer,
  });
  await press('Report');
  expect(screen.getByText(text)).toBeVisible();
});

it('keeps the newest card of an offer that the assistant showed', () => {
  const cards = (...all: object[]) => ({ blocks: [{ type: 'text' }, { type: 'product_cards', cards: all }] });
  // Messages run from newest to oldest, so the first card of an offer wins. Messages without
  // blocks, blocks without cards and a card whose id is the number 7 must be passed over without
  // an error.
  const seen = collectSeenCards([
    {},
    cards({ merchant_product_id: 'a', name: 'Rice' }, { merchant_product_id: 7 }),
    cards({ merchant_product_id: 'a', name: 'Old rice', price: '5000' }, { merchant_product_id: 'b', price: '900' }),
    { blocks: [{ type: 'product_cards' }] },
  ]);
  expect([...seen.keys()]).toEqual(['a', 'b']);
  // Fields that a card lacks get defaults: 0 for the price, an empty name and empty lists. A price
  // given as the text '900' becomes the number 900.
  expect(seen.get('a')).toMatchObject({ name: 'Rice', price: 0, reasons: [], trade_offs: [] });
  expect(seen.get('b')).toMatchObject({ name: '', price: 900 });
});
