/*
 * Sets the time of a booking by moving it to SCHEDULED. Vehicle enquiries get a picker and a
 * separate button for the time already on the booking; others get a text field, where a blank
 * means that existing time. Both ways end in schedule.
 */
import { Button, Stack } from '@marevo/ui';
import { moveBooking } from '../../api/calls/professionals';
import { SimpleMotorVisitPicker } from '../../motorsProperty/visits/SimpleMotorVisitPicker';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { TypedTimeField, useTypedTime } from '../TypedTime';
import type { BookingPartProps } from './BookingSection';
import { isVehicleEnquiry } from './enquiryRules';

/** The professional confirms the time that the customer wished for, or sets another one. */
export function BookingTime({ page: { act, work, canAct }, thread, booking }: BookingPartProps) {
  const { booking_id: id, scheduled_at: existing } = booking;
  // The hooks stand above the vehicle branch, although only the typed field uses their values,
  // because React needs the same hooks in the same order at each render.
  const form = useCustomerForm(`time of ${id}`, { typedTime: '' });
  const typed = useTypedTime(form);
  const isTyped = typed.text.trim() !== '';

  // Does nothing without a time, so text that typed.take() can't turn into one sends no call.
  const schedule = (time?: string | null) => {
    if (!time || !canAct) return;
    act({
      name: 'time',
      sends: time,
      form,
      send: () => moveBooking(id, 'SCHEDULED', time),
      // Compares moments, not text: 06:30:00Z and 06:30:00.000Z are equal. A missing time parses
      // to NaN, which equals nothing, so it can't pass as done.
      isDone: (now) =>
        now.booking?.state === 'SCHEDULED' && Date.parse(now.booking.scheduled_at ?? '') === Date.parse(time),
    });
  };

  if (isVehicleEnquiry(thread)) {
    return (
      <Stack gap={3}>
        {existing && (
          <Button disabled={!canAct} loading={work.running === 'time'} onPress={() => schedule(existing)}>
            Confirm existing time
          </Button>
        )}
        <SimpleMotorVisitPicker
          label="Set appointment time"
          explanation="This sets the professional booking time."
          disabled={!canAct}
          onChoose={schedule}
        />
      </Stack>
    );
  }
  // Typed text wins over the existing time, even if it can't be read; it never falls back
  // silently. With neither, the button is disabled.
  return (
    <Stack gap={3}>
      <TypedTimeField label="Appointment (YYYY-MM-DD HH:MM)" time={typed} />
      <Button
        variant="secondary"
        disabled={!canAct || (!isTyped && !existing)}
        loading={work.running === 'time'}
        onPress={() => schedule(isTyped ? typed.take() : existing)}
      >
        Confirm appointment
      </Button>
    </Stack>
  );
}
