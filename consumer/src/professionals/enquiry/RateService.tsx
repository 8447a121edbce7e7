import { Button, Card, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { rateBooking } from '../../api/calls/professionals';
import { Chips } from '../Chips';
import type { BookingPartProps } from './BookingSection';

const STARS = ['1', '2', '3', '4', '5'];

/** The customer says how the work was. */
export function RateService({ page: { act, work }, booking }: BookingPartProps) {
  const [rating, setRating] = useState<string>();
  const [review, setReview] = useState('');
  const send = () =>
    act({
      name: 'rate',
      send: () => rateBooking(booking.booking_id, { rating: Number(rating), review: review || undefined }),
      isDone: (now) => !!now.booking?.rating,
    });
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading">Rate this service</ThemedText>
        <Chips options={STARS} label={(stars) => `${stars}★`} value={rating} onChange={setRating} />
        <TextInput label="Review (optional)" multiline value={review} onChangeText={setReview} />
        <Button disabled={!rating || work.busy} loading={work.running === 'rate'} onPress={send}>
          Send rating
        </Button>
      </Stack>
    </Card>
  );
}
