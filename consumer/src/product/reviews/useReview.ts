/*
 * Holds the stars and words for one order line and posts them through the writes that the caller
 * passes in. `reviewableKey` names the form, the write and the check for its result, so that lines
 * sharing one set of writes stay apart.
 */
import { submitReview } from '../../api/calls/products';
import { serverMessage } from '../../api/serverMessage';
import type { Reviewable } from '../../records/goods/reviews';
import { useCustomerForm } from '../../shared/useCustomerForm';
import type { useCustomerWrites } from '../../shared/useCustomerWrites';
import { reviewableKey } from './reviewable';

export type ReviewWrites = ReturnType<typeof useCustomerWrites<Reviewable[]>>;

interface ReviewFields {
  rating?: number;
  text: string;
}

/** The stars and words for one offer of an order, until they are posted. */
export function useReview(line: Reviewable, { write, running, busy, failureOf, isDone }: ReviewWrites) {
  const name = reviewableKey(line);
  const form = useCustomerForm<ReviewFields>(`review ${name}`, { text: '' }, { outlivesApp: true });
  // Without a chosen rating 5 is posted, while the returned values leave it undefined.
  const { rating = 5, text } = form.values;

  const post = () =>
    void write({
      name,
      sends: { rating, text },
      form,
      send: () =>
        submitReview({
          orderLineId: line.order_line_id,
          merchantProductId: line.merchant_product_id,
          rating,
          ...(text && { text }),
        }),
      // A review of this line counts as this post only if its rating is the same; the words are
      // not compared.
      isDone: (lines) => lines.some((one) => reviewableKey(one) === name && one.review?.rating === rating),
      isFinal: true,
      messageOf: (error) => serverMessage(error, 'Something went wrong — please try again.'),
    });

  return {
    ...form.values,
    change: form.change,
    post,
    isPosting: running === name,
    busy,
    problem: failureOf(name),
    isPosted: isDone(name),
  };
}

export type ReviewState = ReturnType<typeof useReview>;
