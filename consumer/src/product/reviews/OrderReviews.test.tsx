/*
 * Renders the reviews of one order against faked server answers and follows a review from the form
 * to its given state. The answers are a mutable object: a test changes the READ entry during a
 * POST to play a server that has stored the review. The cases cover success, refusal, a lost
 * answer, a repeated try and an order with nothing to rate.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { type Answers, noAnswer, openPart, press, refusal } from '../../testing/openScreen';
import { OrderReviews } from './OrderReviews';

const READ = 'GET /consumer/orders/order-1/reviewables';
const POST = 'POST /consumer/reviews';
const line = (id: string, review: object | null = null) => ({
  order_line_id: 'line-1',
  merchant_product_id: id,
  name: `Item ${id}`,
  review,
});

const openReviews = (answers: Answers) => openPart(<OrderReviews orderId="order-1" />, answers);
/**
 * `index` picks the form when several lines can still be reviewed.
 */
const write = (text: string, index = 0) =>
  fireEvent.changeText(screen.getAllByLabelText('Review (optional)')[index] as never, text);

it('posts stars and words once, and shows the given review in place of the form', async () => {
  const answers: Answers = { [READ]: [line('a'), line('b', { rating: 4, status: 'IN_REVIEW' })] };
  // The list changes only when the post arrives, so the given review can appear only if the order
  // is read again afterwards.
  answers[POST] = () => {
    answers[READ] = [line('a', { rating: 5, status: 'VISIBLE' })];
  };
  const { calls } = await openReviews(answers);
  expect(screen.getByText('You rated this ★ 4 (in_review)')).toBeVisible();
  // No star has been chosen yet, and a review can't be posted without one.
  expect(screen.getByRole('button', { name: 'Post review: Item a' })).toBeDisabled();
  // Only words are entered here; the five stars expected next come from the form itself.
  write('Good rice');
  expect(screen.getByRole('button', { name: '5 stars: Item a' })).toBeSelected();
  await press('Post review: Item a');
  expect(calls(POST).map(({ body }) => body)).toEqual([
    { orderLineId: 'line-1', merchantProductId: 'a', rating: 5, text: 'Good rice' },
  ]);
  expect(screen.getByText('You rated this ★ 5')).toBeVisible();
  expect(screen.getByText('Thanks — your review is posted as a verified purchase.')).toBeVisible();
});

it('keeps what was written when it is refused, and knows a review whose answer was lost', async () => {
  const answers: Answers = { [READ]: [line('a')], [POST]: refusal(400, 'Choose other words.') };
  await openReviews(answers);
  await press('1 star: Item a');
  write('Bad');
  await press('Post review: Item a');
  expect(screen.getByText('Choose other words.')).toBeVisible();
  expect(screen.getByDisplayValue('Bad')).toBeVisible();
  expect(screen.getByRole('button', { name: '1 star: Item a' })).toBeSelected();

  // The review is stored but the answer never arrives. Reading the order again is what shows that
  // it went through, so the customer gets the usual thanks and no error.
  answers[POST] = () => {
    answers[READ] = [line('a', { rating: 1, status: 'VISIBLE' })];
    return noAnswer();
  };
  await press('Post review: Item a');
  expect(screen.getByText('You rated this ★ 1')).toBeVisible();
  expect(screen.getByText('Thanks — your review is posted as a verified purchase.')).toBeVisible();
});

it('sends a review that the order does not show again with the next tap', async () => {
  // The order keeps showing no review for this line, so the failed post can't be taken for one
  // that was stored.
  const { calls } = await openReviews({ [READ]: [line('a')], [POST]: () => refusal(503, 'Later') });
  write('Good rice');
  await press('Post review: Item a');
  await press('Post review: Item a');
  // One call for each tap: the first failure must neither block the second nor be repeated without
  // a tap.
  expect(calls(POST)).toHaveLength(2);
});

it('shows nothing where nothing can be rated, and says when that is not known', async () => {
  await openReviews({ [READ]: [] });
  expect(screen.queryByText('Rate what you received')).toBeNull();
  // An empty list and a failed read must look different: the first shows nothing, the second says
  // so.
  await openReviews({ [READ]: refusal(503, 'Later') });
  expect(screen.getByText('Could not load reviews for this order.')).toBeVisible();
});
