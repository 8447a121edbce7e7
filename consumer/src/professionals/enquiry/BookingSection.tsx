/*
 * Shows where a booking stands and offers the controls that bookingControls grants for the
 * viewer's role and the booking's state. Simple steps go through move or answer, which give act a
 * name, the value sent, the call and a test that recognises the result in a later thread. Setting
 * a time, reporting and rating have forms of their own, which get the same page and so share its
 * work state. While that work is busy, the buttons drawn here are disabled.
 */
import { Button, Card, codeWords, Row, Section, Stack, ThemedText } from '@marevo/ui';
import { answerBooking, moveBooking } from '../../api/calls/professionals';
import type { ProfessionalBooking } from '../../records/assets/ServiceEnquiry';
import { joined } from '../../texts/joined';
import { AskFirst } from './AskFirst';
import { BookingTime } from './BookingTime';
import { bookingControls, enquiryTime, isCustomer } from './enquiryRules';
import { RateService } from './RateService';
import { ReportWork } from './ReportWork';
import type { EnquiryPartProps } from './useEnquiry';

/**
 * The booking is required here, although a thread may have none: the page draws the section only
 * once there is one, so the parts below need no check of their own.
 */
export interface BookingPartProps extends EnquiryPartProps {
  booking: ProfessionalBooking;
}

/** An appointment: where it stands, and what the viewer can do about it. */
export function BookingSection({ page, thread, booking }: BookingPartProps) {
  const { act, work } = page;
  const { booking_id: id, state, scheduled_at, location_text, rating, review, report } = booking;
  const controls = bookingControls(thread);
  // True if at least one of the named controls is offered. Rows of several buttons ask for all
  // their names at once, so that no empty row is drawn: a customer's REQUESTED booking yields only
  // 'cancel', which opens the second row with that single button.
  const has = (...some: typeof controls) => some.some((control) => controls.includes(control));
  const part = { page, thread, booking };

  // The target state is the name of the work, the value sent and the state to wait for. Because
  // the name is the state, moveButton can compare it with work.running and show loading on the
  // pressed button alone.
  const move = (to: 'ACCEPTED' | 'DECLINED' | 'IN_PROGRESS' | 'COMPLETED' | 'CANCELLED') =>
    act({ name: to, sends: to, send: () => moveBooking(id, to), isDone: (now) => now.booking?.state === to });
  const answer = (action: 'CANCEL' | 'CONFIRM_COMPLETION') =>
    act({
      name: action,
      sends: action,
      send: () => answerBooking(id, action),
      // Unlike in move, the action sent is not the state that results: CANCEL ends in CANCELLED,
      // and CONFIRM_COMPLETION in CONFIRMED.
      isDone: (now) => now.booking?.state === (action === 'CANCEL' ? 'CANCELLED' : 'CONFIRMED'),
    });
  // For steps taken at one press. DECLINED and CANCELLED are left out because they ask first, and
  // SCHEDULED because it needs a time, which BookingTime sends.
  const moveButton = (to: 'ACCEPTED' | 'IN_PROGRESS' | 'COMPLETED', label: string) => (
    <Button
      variant={to === 'IN_PROGRESS' ? 'secondary' : 'primary'}
      disabled={work.busy}
      loading={work.running === to}
      onPress={() => move(to)}
    >
      {label}
    </Button>
  );

  // The name given to the cancel question must match the work it starts: customers run
  // answer('CANCEL'), professionals move('CANCELLED'). The double negation before the amount and
  // the rating turns 0 or NaN into false, since React would otherwise try to render the number
  // itself.
  return (
    <Section
      title="Booking"
      description={joined([codeWords(state), scheduled_at && enquiryTime(thread, scheduled_at), location_text], ' · ')}
    >
      {has('accept', 'decline') && (
        <Row gap={2} evenButtons>
          {has('accept') && moveButton('ACCEPTED', 'Accept')}
          {has('decline') && (
            <AskFirst
              work={work}
              name="DECLINED"
              label="Decline"
              effect="The customer is told that you can't come."
              onPress={() => move('DECLINED')}
            />
          )}
        </Row>
      )}
      {has('time') && <BookingTime {...part} />}
      {has('cancel') && isCustomer(thread) && !!Number(thread.enquiry.quote_amount) && (
        <ThemedText>If you do not agree to the price above, cancel the booking.</ThemedText>
      )}
      {has('start', 'complete', 'cancel') && (
        <Row gap={2} evenButtons>
          {has('start') && moveButton('IN_PROGRESS', 'Start work')}
          {has('complete') && moveButton('COMPLETED', 'Mark complete')}
          {has('cancel') && (
            <AskFirst
              work={work}
              name={isCustomer(thread) ? 'CANCEL' : 'CANCELLED'}
              label="Cancel booking"
              effect="The other side is told. This can't be taken back."
              onPress={() => (isCustomer(thread) ? answer('CANCEL') : move('CANCELLED'))}
            />
          )}
        </Row>
      )}
      {has('report') && <ReportWork {...part} />}
      {report && (
        <Card>
          <Stack gap={2}>
            <ThemedText>{`Report: ${report.summary}`}</ThemedText>
            <ThemedText>{`Limitations: ${report.limitations}`}</ThemedText>
          </Stack>
        </Card>
      )}
      {has('confirm') && (
        <Button
          block
          disabled={work.busy}
          loading={work.running === 'CONFIRM_COMPLETION'}
          onPress={() => answer('CONFIRM_COMPLETION')}
        >
          Confirm the work is complete
        </Button>
      )}
      {has('rate') && <RateService {...part} />}
      {!!rating && <ThemedText>{joined([`Rated ${rating}★`, review], ' · ')}</ThemedText>}
    </Section>
  );
}
