import { Button, formatUgx, InlineAlert, Section, serverNow, TextInput, ThemedText } from '@marevo/ui';
import { bookProfessional } from '../../api/calls/professionals';
import { SimpleMotorVisitPicker } from '../../motorsProperty/visits/SimpleMotorVisitPicker';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { joined } from '../../texts/joined';
import { TypedTimeField, useTypedTime } from '../TypedTime';
import { CloseEnquiry } from './AskFirst';
import { canSettle, isVehicleEnquiry } from './enquiryRules';
import type { EnquiryPartProps } from './useEnquiry';

/** The customer asks for an appointment, and so accepts the quotation on screen. */
export function BookAppointment({ page, thread }: EnquiryPartProps) {
  const { act, work, canAct } = page;
  const { enquiry_id: id, state, quote_amount, quoted_at, quote_valid_until } = thread.enquiry;
  const isQuoted = state === 'QUOTED';
  // The quotation stands far above once a time is chosen.
  const accepted = isQuoted && !!Number(quote_amount) && `You accept the price of ${formatUgx(quote_amount ?? 0)}.`;
  const form = useCustomerForm(`appointment ${id}`, { place: '', typedTime: '' });
  const { place } = form.values;
  const time = useTypedTime(form);

  const book = (scheduledAt: string | null) => {
    if (!scheduledAt || !canAct) return;
    const appointment = {
      scheduled_at: scheduledAt,
      expected_quoted_at: quoted_at ?? '',
      location: place || undefined,
    };
    act({
      name: 'book',
      sends: appointment,
      form,
      send: () => bookProfessional(id, appointment),
      isDone: ({ booking }) =>
        booking?.state === 'REQUESTED' &&
        Date.parse(booking.scheduled_at ?? '') === Date.parse(scheduledAt) &&
        (booking.location_text ?? '').trim() === place.trim(),
      isAwaited: (now) => canSettle(now) && now.booking?.booking_id === thread.booking?.booking_id,
      isFinal: true,
    });
  };

  if (isQuoted && quote_valid_until && Date.parse(quote_valid_until) <= serverNow()) {
    return (
      <>
        <InlineAlert tone="warning">This price has run out. Ask the professional for a new one.</InlineAlert>
        <CloseEnquiry page={page} thread={thread} />
      </>
    );
  }
  return (
    <Section title={isQuoted ? 'Accept the quotation and book' : 'Book an appointment'}>
      {!isVehicleEnquiry(thread) && <TypedTimeField label="Date and time (YYYY-MM-DD HH:MM)" time={time} />}
      <TextInput label="Place (optional)" value={place} onChangeText={(text) => form.change({ place: text })} />
      {isVehicleEnquiry(thread) ? (
        <SimpleMotorVisitPicker
          label={isQuoted ? 'Accept price and request time' : 'Send booking request'}
          explanation={joined([accepted, 'The professional must confirm the booking.'], ' ')}
          disabled={!canAct}
          onChoose={book}
        />
      ) : (
        <>
          {accepted && <ThemedText>{accepted}</ThemedText>}
          <Button block disabled={!canAct} loading={work.running === 'book'} onPress={() => book(time.take())}>
            {isQuoted ? 'Accept and book' : 'Request appointment'}
          </Button>
        </>
      )}
      <CloseEnquiry page={page} thread={thread} />
    </Section>
  );
}
