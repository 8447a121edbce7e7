import { AnswerAlert, Button, countOf, formatDeadline, Select, Stack, TextInput, ThemedText } from '@marevo/ui';
import { holds, type ShownIn } from '@marevo/ui/writes';
import {
  changeServiceReview,
  deleteServiceReview,
  giveServiceReview,
  type RatingPart,
  type ServiceReview,
} from '../../api/calls/serviceReviews';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { Muted } from '../Muted';
import type { RatingWrites } from './useOrderTrust';

interface ServiceRatingProps {
  type: 'MERCHANT' | 'DELIVERY';
  orderId: string;
  part: RatingPart;
  isOneOfSeveral: boolean;
  writes: RatingWrites;
}

const STAR_CHOICES = [
  { value: '', label: 'Choose' },
  { value: '5', label: '5 - Excellent' },
  { value: '4', label: '4 - Good' },
  { value: '3', label: '3 - OK' },
  { value: '2', label: '2 - Poor' },
  { value: '1', label: '1 - Very poor' },
];

interface Given {
  rating?: number;
  text?: string;
}

const SHOWN: ShownIn<ServiceReview, Given> = { rating: ({ rating }) => rating, text: ({ text }) => text };

/**
 * The customer's rating of the shop or the delivery of an order line. If a rating turns up that was given elsewhere,
 * the form stays, so that what was typed can change that rating.
 */
export function ServiceRating({ type, orderId, part, isOneOfSeveral, writes }: ServiceRatingProps) {
  const { running, busy, failureOf, write } = writes;
  const { order_line_id: lineId, merchant_name: merchant } = part;
  const form = useCustomerForm(`rate ${type} ${lineId}`, { stars: '', comment: '' });
  const { change } = form;
  const { stars, comment } = form.values;
  const sideOf = (one: RatingPart) => (type === 'MERCHANT' ? one.merchant : one.delivery);
  const { review, eligible, reason, subject_label, window_ends_at } = sideOf(part);
  const subject = type === 'MERCHANT' ? merchant : subject_label || 'Delivery';
  // For screen readers: each part of the order has the same fields.
  const about = type === 'MERCHANT' ? merchant : `${subject}, ${merchant}`;
  const name = isOneOfSeveral ? about : subject;
  const title = {
    MERCHANT: `Rate ${merchant}`,
    DELIVERY: isOneOfSeveral ? `Rate the delivery from ${merchant}` : 'Rate the delivery',
  }[type];
  const [sending, deleting] = [`rate ${type} ${lineId}`, `delete ${type} ${lineId}`];
  const given: Given = { rating: stars ? Number(stars) : undefined, text: comment || undefined };

  const reviewIn = (seen?: { parts: readonly RatingPart[] }) => {
    const now = (seen?.parts ?? []).find((one) => one.order_line_id === lineId);
    return now && sideOf(now).review;
  };

  /** Gives a rating, or changes the one that there is. */
  const save = () =>
    void write({
      name: sending,
      sends: given,
      form,
      send: ({ now }) => {
        const current = reviewIn(now) ?? review;
        return current
          ? changeServiceReview(current.review_id, { ...given, expectedVersion: current.version })
          : giveServiceReview({ reviewType: type, orderId, orderLineId: lineId, ...given, rating: Number(stars) });
      },
      isDone: (seen) => holds(reviewIn(seen), given, SHOWN),
    });
  const takeBack = ({ review_id }: ServiceReview) =>
    void write({
      name: deleting,
      sends: 'DELETE',
      send: () => deleteServiceReview(review_id),
      isDone: (seen) => reviewIn(seen)?.status !== 'ACTIVE',
    });

  if (!review && !eligible) return <Muted text={`${name}: ${reason ?? ''}`} />;

  const starsField = (
    <Select
      label="Stars"
      about={about}
      options={STAR_CHOICES}
      value={stars}
      onValueChange={(chosen) => change({ stars: chosen })}
    />
  );
  const commentField = (label: string) => (
    <TextInput label={label} multiline value={comment} onChangeText={(typed) => change({ comment: typed })} />
  );
  const problem = failureOf(sending) ?? failureOf(deleting);
  const outcome = problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>;
  if (!review) {
    return (
      <Stack gap={3}>
        <ThemedText variant="label">{title}</ThemedText>
        {starsField}
        {commentField('Comment (optional)')}
        {outcome}
        <Button about={about} loading={running === sending} disabled={busy || !stars} onPress={save}>
          Submit rating
        </Button>
        {window_ends_at && <Muted text={`You can rate until ${formatDeadline(window_ends_at)}.`} />}
      </Stack>
    );
  }
  return (
    <Stack gap={3} evenButtons>
      <ThemedText>{`${name}: ${ratingText(review)}`}</ThemedText>
      {outcome}
      {review.can_edit && (
        <>
          {starsField}
          {commentField('Change your comment (optional)')}
          <Button
            variant="secondary"
            about={about}
            loading={running === sending}
            disabled={busy || !(stars || comment)}
            onPress={save}
          >
            Save changes
          </Button>
        </>
      )}
      {review.can_delete && (
        <>
          <Button
            variant="secondary"
            about={about}
            loading={running === deleting}
            disabled={busy}
            onPress={() => takeBack(review)}
          >
            Delete my rating
          </Button>
          <Muted
            text={`You can delete it until ${formatDeadline(review.delete_until)}. A deleted rating is hidden and no longer counts in the average.`}
          />
        </>
      )}
    </Stack>
  );
}

function ratingText({ status, status_text, rating, text }: ServiceReview): string {
  if (status !== 'ACTIVE') return status_text;
  return `${countOf(rating, 'star')}${text ? ` · "${text}"` : ''}`;
}
