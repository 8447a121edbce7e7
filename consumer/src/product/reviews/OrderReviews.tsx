/*
 * Reads which lines of an order can be reviewed and shows a card for each, with either a form or
 * the review already given. The list owns the query and one shared writes object, and each card
 * keeps its own draft through useReview. The form holds no state: it passes changes up through
 * `state` and gets the new values back.
 */
import { AnswerAlert, Button, Card, InlineAlert, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { Reviewable } from '../../records/goods/reviews';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { reviewableKey, reviewablesQuery } from './reviewable';
import { StarChoice } from './StarChoice';
import { type ReviewState, type ReviewWrites, useReview } from './useReview';

/** Lets the customer rate what they received of an order. */
export const OrderReviews = ({ orderId }: { orderId: string }) => <OrderReviewList key={orderId} orderId={orderId} />;

/**
 * Mounted with the order id as its key, so another order starts with fresh state and no drafts
 * carried over.
 */
function OrderReviewList({ orderId }: { orderId: string }) {
  const query = useQuery(reviewablesQuery(orderId));
  // The record name includes the order id, which keeps the writes of different orders apart.
  const writes = useCustomerWrites({ record: `reviews ${orderId}`, query });
  const { data: lines, isError } = query;
  // Only a read without any data ends here. Lines that were read before stay on screen if a later
  // read fails, and while the first read runs `false` renders nothing.
  if (!lines) return isError && <InlineAlert tone="alert">Could not load reviews for this order.</InlineAlert>;
  // Leaves out the heading as well, so an order with nothing to rate takes no space.
  if (lines.length === 0) return null;
  return (
    <Stack gap={3}>
      <ThemedText variant="subheading" accessibilityRole="header">
        Rate what you received
      </ThemedText>
      {lines.map((line) => (
        <LineReview key={reviewableKey(line)} line={line} writes={writes} />
      ))}
    </Stack>
  );
}

/**
 * A review can turn up on the line while the draft still holds words. The form is gone by then, so
 * those words are shown as not sent instead of vanishing.
 */
function LineReview({ line, writes }: { line: Reviewable; writes: ReviewWrites }) {
  const state = useReview(line, writes);
  const { text, problem, isPosted } = state;
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="subheading" accessibilityRole="text">
          {line.name}
        </ThemedText>
        {line.review ? <GivenReview {...line.review} /> : <NewReview name={line.name} state={state} />}
        {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
        {isPosted && <AnswerAlert>Thanks — your review is posted as a verified purchase.</AnswerAlert>}
        {line.review && text !== '' && <ThemedText>{`Not sent: “${text}”`}</ThemedText>}
      </Stack>
    </Card>
  );
}

/**
 * Only a status other than VISIBLE is spelled out: a rating of 4 with IN_REVIEW reads "You rated
 * this ★ 4 (in_review)".
 */
const GivenReview = ({ rating, status }: NonNullable<Reviewable['review']>) => (
  <ThemedText variant="caption" tone="muted">
    {`You rated this ★ ${rating}${status === 'VISIBLE' ? '' : ` (${status.toLowerCase()})`}`}
  </ThemedText>
);

/**
 * Typing before choosing stars sets the rating to 5, which also enables the button; a rating of 2
 * chosen earlier stays 2. Without a rating the button stays disabled.
 */
const NewReview = ({ name, state }: { name: string; state: ReviewState }) => (
  <>
    <StarChoice about={name} rating={state.rating} onChange={(rating) => state.change({ rating })} />
    <TextInput
      label="Review (optional)"
      multiline
      value={state.text}
      onChangeText={(text) => state.change({ rating: state.rating ?? 5, text })}
    />
    <Button
      variant="secondary"
      about={name}
      loading={state.isPosting}
      disabled={state.busy || !state.rating}
      onPress={state.post}
    >
      Post review
    </Button>
  </>
);
