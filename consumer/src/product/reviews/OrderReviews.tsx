import { AnswerAlert, Button, Card, InlineAlert, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { Reviewable } from '../../records/goods/reviews';
import { reviewableKey, reviewablesQuery } from './reviewable';
import { StarChoice } from './StarChoice';
import { type ReviewForm, useReviewForms } from './useReviewForms';

/** Lets the customer rate what they received of an order. */
export const OrderReviews = ({ orderId }: { orderId: string }) => <OrderReviewList key={orderId} orderId={orderId} />;

function OrderReviewList({ orderId }: { orderId: string }) {
  const { data: lines, isError } = useQuery(reviewablesQuery(orderId));
  const { formOf, change, post, posting, busy, outcome } = useReviewForms(orderId);
  if (!lines) return isError && <InlineAlert tone="alert">Could not load reviews for this order.</InlineAlert>;
  if (lines.length === 0) return null;
  return (
    <Stack gap={3}>
      <ThemedText variant="subheading" accessibilityRole="header">
        Rate what you received
      </ThemedText>
      {lines.map((line) => (
        <Card key={reviewableKey(line)}>
          <Stack gap={2}>
            <ThemedText variant="subheading" accessibilityRole="text">
              {line.name}
            </ThemedText>
            {line.review ? (
              <GivenReview {...line.review} />
            ) : (
              <NewReview
                name={line.name}
                form={formOf(line)}
                onChange={(form) => change(line, form)}
                posting={posting === reviewableKey(line)}
                busy={busy}
                onPost={() => post(line)}
              />
            )}
            {outcome?.of === reviewableKey(line) && <AnswerAlert tone={outcome.tone}>{outcome.message}</AnswerAlert>}
          </Stack>
        </Card>
      ))}
    </Stack>
  );
}

const GivenReview = ({ rating, status }: NonNullable<Reviewable['review']>) => (
  <ThemedText variant="caption" tone="muted">
    {`You rated this ★ ${rating}${status === 'VISIBLE' ? '' : ` (${status.toLowerCase()})`}`}
  </ThemedText>
);

interface NewReviewProps {
  /** Of what was bought. */
  name: string;
  form: ReviewForm;
  onChange: (form: ReviewForm) => void;
  posting: boolean;
  /** A review is on its way, this one or another. */
  busy: boolean;
  onPost: () => void;
}

const NewReview = ({ name, form, onChange, posting, busy, onPost }: NewReviewProps) => (
  <>
    <StarChoice about={name} rating={form.rating} onChange={(rating) => onChange({ ...form, rating })} />
    <TextInput
      label="Review (optional)"
      multiline
      value={form.text}
      onChangeText={(text) => onChange({ rating: form.rating ?? 5, text })}
    />
    <Button variant="secondary" about={name} loading={posting} disabled={busy || !form.rating} onPress={onPost}>
      Post review
    </Button>
  </>
);
