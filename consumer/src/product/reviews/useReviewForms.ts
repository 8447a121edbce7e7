/*
 * Keeps the unposted reviews of one order and posts them a line at a time. If sending fails,
 * `isPosted` can ask the server whether the review got there anyway. After a success the outcome
 * is set first, then the order's lines are read again, and the form is emptied last.
 */
import { arrivedAnyway, isOutcomeOpen, useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { submitReview } from '../../api/calls/products';
import { serverMessage } from '../../api/serverMessage';
import type { Reviewable } from '../../records/goods/reviews';
import { reviewableKey, reviewablesQuery } from './reviewable';

export interface ReviewForm {
  rating?: number;
  text: string;
}

const EMPTY: ReviewForm = { text: '' };

/** The stars and words for each offer of an order, until they are posted. */
export function useReviewForms(orderId: string) {
  const queries = useQueryClient();
  const { running, busy, run } = useOneAction();
  const [forms, setForms] = useState<Readonly<Record<string, ReviewForm>>>({});
  // `of` is the `reviewableKey` of the line that the message belongs to, so that it can be shown
  // there.
  const [outcome, setOutcome] = useState<{ of: string; tone: 'info' | 'alert'; message: string }>();

  const formOf = ({ merchant_product_id: id }: Reviewable) => forms[id] ?? EMPTY;
  const change = ({ merchant_product_id: id }: Reviewable, form: ReviewForm) =>
    setForms((all) => ({ ...all, [id]: form }));

  const isPosted = async (line: Reviewable) => {
    // A stale time of 0 makes this ask the server; a cached answer from before the post would not
    // show the review.
    const lines = await queries.fetchQuery({ ...reviewablesQuery(orderId), staleTime: 0 });
    return lines.some((one) => reviewableKey(one) === reviewableKey(line) && one.review !== null);
  };

  const post = (line: Reviewable) => {
    const of = reviewableKey(line);
    void run(of, async () => {
      setOutcome(undefined);
      const { order_line_id: orderLineId, merchant_product_id: merchantProductId } = line;
      // An untouched form posts 5 stars and no `text` field, because the empty string is left out
      // of the request.
      const { rating = 5, text } = formOf(line);
      try {
        await submitReview({ orderLineId, merchantProductId, rating, ...(text && { text }) }).catch((error) =>
          arrivedAnyway(error, () => isPosted(line), isOutcomeOpen),
        );
      } catch (error) {
        // The form keeps its words here, so that the customer can try again.
        setOutcome({ of, tone: 'alert', message: serverMessage(error, 'Something went wrong — please try again.') });
        return;
      }
      setOutcome({ of, tone: 'info', message: 'Thanks — your review is posted as a verified purchase.' });
      await queries.invalidateQueries({ queryKey: reviewablesQuery(orderId).queryKey });
      // A form that stays, because the lines could not be read again, must not post the same words twice.
      change(line, EMPTY);
    });
  };

  return { formOf, change, post, posting: running, busy, outcome };
}
