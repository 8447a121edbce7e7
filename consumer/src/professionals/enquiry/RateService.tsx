/*
 * Takes one to five stars and an optional review for a booking and sends them as one piece of work
 * named 'rate'. bookingControls stops offering it once the booking has a rating.
 */
import { Button, Card, Stack, TextInput, ThemedText } from '@marevo/ui';
import { rateBooking } from '../../api/calls/professionals';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { Chips } from '../Chips';
import type { BookingPartProps } from './BookingSection';

/**
 * Kept as text for the chips and in the form; send turns '4' into the number 4.
 */
const STARS = ['1', '2', '3', '4', '5'];

/** The customer says how the work was. */
export function RateService({ page: { act, work }, booking }: BookingPartProps) {
  const { booking_id: id } = booking;
  // No stars are set at first, which keeps the button disabled until the customer picks some.
  const form = useCustomerForm<{ stars?: string; review: string }>(`rating ${id}`, { review: '' });
  const { change } = form;
  const { stars, review } = form.values;
  const send = () => {
    const rating = { rating: Number(stars), review: review || undefined };
    act({
      name: 'rate',
      sends: rating,
      form,
      send: () => rateBooking(id, rating),
      // Stars and review must both match. The review is compared trimmed, with a missing one as
      // empty, so "Good " matches a stored "Good".
      isDone: ({ booking: now }) => now?.rating === rating.rating && (now.review ?? '').trim() === review.trim(),
      isFinal: true,
    });
  };
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading">Rate this service</ThemedText>
        <Chips options={STARS} label={(one) => `${one}★`} value={stars} onChange={(one) => change({ stars: one })} />
        <TextInput
          label="Review (optional)"
          multiline
          value={review}
          onChangeText={(text) => change({ review: text })}
        />
        <Button disabled={!stars || work.busy} loading={work.running === 'rate'} onPress={send}>
          Send rating
        </Button>
      </Stack>
    </Card>
  );
}
