/*
 * Shows the rating summary and the reviews of a product, and lets a customer report a review. The
 * reviews come from the query cache, while the outcome of the latest report is local state, shown
 * under the card it belongs to. A successful report reads the reviews again, so a review that the
 * server then leaves out disappears together with its answer.
 */
import { AnswerAlert, Button, Card, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { queryOptions, useQuery } from '@tanstack/react-query';
import { memo, type ReactNode, useState } from 'react';
import { getProductReviews, reportReview } from '../../api/calls/products';
import type { ProductReview } from '../../records/goods/reviews';
import { reportProblem } from '../../shared/reportProblem';

/** What customers say of a product. */
export const ProductReviews = memo(({ productId }: { productId: string }) => {
  // Because of memo, a parent that renders again does not redraw the list while the product id is
  // the same.
  const { data, isError, refetch } = useQuery(productReviewsQuery(productId));
  const { running, busy, run } = useOneAction();
  // Holds one outcome only: reporting a second review removes the answer below the first.
  const [reported, setReported] = useState<{ reviewId: string; problem?: string }>();

  const report = (reviewId: string) =>
    void run(reviewId, async () => {
      // Clears the former answer at once, so it can't be taken for the outcome of the new report.
      setReported(undefined);
      // A success gives undefined, and a rejection is turned into what reportProblem returns. The
      // steps below therefore run in both cases.
      const problem = await reportReview(reviewId, 'Reported by a customer').then(() => undefined, reportProblem);
      setReported({ reviewId, problem });
      // Comes after the outcome is set, so the customer sees the answer without waiting for the
      // new read. After a problem the list is left as it is.
      if (!problem) await refetch();
    });

  return (
    <Stack gap={3}>
      <ThemedText variant="subheading" accessibilityRole="header">
        Reviews
      </ThemedText>
      {!data && isError && <InlineAlert tone="alert">Could not load reviews.</InlineAlert>}
      {!data && !isError && (
        <ThemedText variant="caption" tone="muted">
          Loading reviews…
        </ThemedText>
      )}
      {data && (
        <Stack gap={1}>
          <ThemedText>{summaryOf(data.aggregate)}</ThemedText>
          <ThemedText variant="caption" tone="muted">
            Only customers who received this item can review it.
          </ThemedText>
        </Stack>
      )}
      {data?.reviews?.map((review) => (
        <ReviewCard
          key={review.review_id}
          review={review}
          reporting={running === review.review_id}
          disabled={busy}
          onReport={() => report(review.review_id)}
        >
          {reported?.reviewId === review.review_id && <ReportAnswer problem={reported.problem} />}
        </ReviewCard>
      ))}
    </Stack>
  );
});

/**
 * Without reviews the rating may be null, so the count is checked before it is formatted. A count
 * of 2 with 4.25 gives "★ 4.3 · 2 verified review(s)".
 */
const summaryOf = ({ count, rating }: { count: number; rating: number | null }) =>
  count > 0 ? `★ ${Number(rating).toFixed(1)} · ${count} verified review(s)` : 'No reviews yet.';

/**
 * `reporting` is true for the one card whose report is running, whereas `disabled` holds for all
 * cards during that time. `children` is the place for the answer to a report.
 */
interface ReviewCardProps {
  review: ProductReview;
  reporting: boolean;
  disabled: boolean;
  onReport: () => void;
  children: ReactNode;
}

/**
 * The button is told apart from the other Report buttons by the words of its review, or by the
 * stars if there are no words. Empty text and an empty merchant response take no line.
 */
const ReviewCard = ({ review, reporting, disabled, onReport, children }: ReviewCardProps) => (
  <Card padding="sm">
    <Stack gap={2}>
      <ThemedText variant="numeric">{`★ ${review.rating}`}</ThemedText>
      {review.text ? <ThemedText>{review.text}</ThemedText> : null}
      {review.merchant_response ? (
        <ThemedText variant="bodySmall" tone="muted">{`Merchant response: ${review.merchant_response}`}</ThemedText>
      ) : null}
      <Button
        size="sm"
        variant="secondary"
        about={review.text || `★ ${review.rating}`}
        loading={reporting}
        disabled={disabled}
        onPress={onReport}
      >
        Report
      </Button>
      {children}
    </Stack>
  </Card>
);

/**
 * Rendered only for the card whose id matches the last report, so a missing problem means that the
 * report went through.
 */
const ReportAnswer = ({ problem }: { problem?: string }) => (
  <AnswerAlert tone={problem ? 'alert' : 'success'}>{problem ?? 'Reported. Marevo will review it.'}</AnswerAlert>
);

/**
 * The product id is part of the key, so each product has its own cached reviews. Standing below
 * the component does no harm, since it is first called when the component renders.
 */
const productReviewsQuery = (productId: string) =>
  queryOptions({ queryKey: ['product-reviews', productId], queryFn: () => getProductReviews(productId) });
