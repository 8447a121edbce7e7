import { Button, formatDateTime, Select, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import {
  changeServiceReview,
  deleteServiceReview,
  giveServiceReview,
  type RatingPart,
  type ServiceReview,
} from '../../api/calls/serviceReviews';
import { Muted } from '../Muted';
import type { TrustWrites } from './useOrderTrust';

interface ServiceRatingProps {
  type: 'MERCHANT' | 'DELIVERY';
  orderId: string;
  part: RatingPart;
  writes: TrustWrites;
}

const STAR_CHOICES = [
  { value: '', label: 'Choose' },
  { value: '5', label: '5 - Excellent' },
  { value: '4', label: '4 - Good' },
  { value: '3', label: '3 - OK' },
  { value: '2', label: '2 - Poor' },
  { value: '1', label: '1 - Very poor' },
];

/**
 * The customer's rating of the shop or the delivery of an order line. Its form stays the same one when a rating turns up
 * that was given elsewhere: what was typed can then change that.
 */
export function ServiceRating({ type, orderId, part, writes: { running, busy, write } }: ServiceRatingProps) {
  const [stars, setStars] = useState('');
  const [comment, setComment] = useState('');
  const { order_line_id: lineId, merchant_name: merchant } = part;
  const sideOf = (one: RatingPart) => (type === 'MERCHANT' ? one.merchant : one.delivery);
  const { review, eligible, reason, subject_label, window_ends_at } = sideOf(part);
  const name = type === 'MERCHANT' ? merchant : subject_label || 'Delivery';
  // For screen readers: each part of the order has the same fields.
  const about = type === 'MERCHANT' ? merchant : `${name}, ${merchant}`;
  const [sending, deleting] = [`rate ${type} ${lineId}`, `delete ${type} ${lineId}`];
  const given = { rating: stars ? Number(stars) : undefined, text: comment || undefined };

  /** Whether the rating as it was read last fits; undefined when it could not be read. */
  const shows = (fits: (now?: ServiceReview | null) => boolean) => (news: { parts?: readonly RatingPart[] }) => {
    const now = news.parts?.find((one) => one.order_line_id === lineId);
    return now && fits(sideOf(now).review);
  };
  // What was written meanwhile stays.
  const clearSent = () => {
    setStars((now) => (now === stars ? '' : now));
    setComment((now) => (now === comment ? '' : now));
  };

  const give = () =>
    write({
      name: sending,
      once: sending,
      send: () =>
        giveServiceReview({ reviewType: type, orderId, orderLineId: lineId, ...given, rating: Number(stars) }),
      isDone: shows(Boolean),
      onDone: clearSent,
    });
  const change = ({ review_id, version }: ServiceReview) =>
    write({
      name: sending,
      send: () => changeServiceReview(review_id, { ...given, expectedVersion: version }),
      isDone: shows(
        (now) =>
          now?.version !== version &&
          (given.rating ?? now?.rating) === now?.rating &&
          (given.text ?? now?.text) === now?.text,
      ),
      onDone: clearSent,
    });
  const takeBack = ({ review_id }: ServiceReview) =>
    write({
      name: deleting,
      send: () => deleteServiceReview(review_id),
      isDone: shows((now) => !now?.can_delete),
    });

  if (!review && !eligible) return <Muted text={`${name}: ${reason ?? ''}`} />;

  const starsField = (
    <Select label="Stars" about={about} options={STAR_CHOICES} value={stars} onValueChange={setStars} />
  );
  if (!review) {
    return (
      <Stack gap={3}>
        <ThemedText variant="label">{type === 'MERCHANT' ? `Rate ${merchant}` : 'Rate the delivery'}</ThemedText>
        {starsField}
        <TextInput label="Comment (optional)" multiline value={comment} onChangeText={setComment} />
        <Button about={about} loading={running === sending} disabled={busy || !stars} onPress={give}>
          Submit rating
        </Button>
        {window_ends_at && <Muted text={`You can rate until ${formatDateTime(window_ends_at)}.`} />}
      </Stack>
    );
  }
  return (
    <Stack gap={3}>
      <ThemedText>{`${name}: ${ratingText(review)}`}</ThemedText>
      {review.can_edit && (
        <>
          {starsField}
          <TextInput label="Change your comment (optional)" multiline value={comment} onChangeText={setComment} />
          <Button
            variant="secondary"
            about={about}
            loading={running === sending}
            disabled={busy || !(stars || comment)}
            onPress={() => change(review)}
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
            text={`You can delete it until ${formatDateTime(review.delete_until)}. A deleted rating is hidden and no longer counts in the average.`}
          />
        </>
      )}
    </Stack>
  );
}

function ratingText({ status, status_text, rating, text }: ServiceReview): string {
  if (status !== 'ACTIVE') return status_text;
  return `${rating} star${rating === 1 ? '' : 's'}${text ? ` · "${text}"` : ''}`;
}
