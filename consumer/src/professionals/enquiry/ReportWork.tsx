/*
 * Collects a summary, findings and limitations and sends them as the report on a booking. The
 * texts live in a form keyed by the booking; submit turns the findings into a list of notes and
 * hands the whole to act. BookingSection offers this in place of "Mark complete" when the
 * professional reports on assets.
 */
import { Button, Card, Stack, TextInput, ThemedText } from '@marevo/ui';
import { reportOnBooking } from '../../api/calls/professionals';
import { useCustomerForm } from '../../shared/useCustomerForm';
import type { BookingPartProps } from './BookingSection';

/** Ends the work with a report, for professionals whose findings stand on the listing. */
export function ReportWork({ page: { act, work }, booking }: BookingPartProps) {
  const { booking_id: id } = booking;
  const form = useCustomerForm(`work ${id}`, { summary: '', findings: '', limitations: '' });
  const { change } = form;
  const { summary, findings, limitations } = form.values;
  const submit = () => {
    const report = { summary, limitations, findings: findingsOf(findings) };
    act({
      name: 'report',
      sends: report,
      form,
      send: () => reportOnBooking(id, report),
      // Summary and limitations identify the report, trimmed on both sides; the findings are not
      // compared. Without a report the left side is undefined, which equals no text, so the second
      // half is not reached.
      isDone: ({ booking: now }) =>
        now?.report?.summary.trim() === summary.trim() && now.report.limitations.trim() === limitations.trim(),
      isFinal: true,
    });
  };
  // Summary and limitations must hold more than spaces. Findings may stay empty and are then sent
  // as an empty list.
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading">Your report (shown on the listing as your own findings)</ThemedText>
        <TextInput label="Summary" multiline value={summary} onChangeText={(text) => change({ summary: text })} />
        <TextInput
          label="Findings (one per line)"
          multiline
          value={findings}
          onChangeText={(text) => change({ findings: text })}
        />
        <TextInput
          label="Limitations of this inspection"
          multiline
          value={limitations}
          onChangeText={(text) => change({ limitations: text })}
        />
        <Button
          block
          disabled={summary.trim() === '' || limitations.trim() === '' || work.busy}
          loading={work.running === 'report'}
          onPress={submit}
        >
          Submit report and complete
        </Button>
      </Stack>
    </Card>
  );
}

/**
 * Each line that isn't blank becomes a note, with its own spaces kept: "Rust", an empty line and
 * "Worn tyres" give two notes.
 */
const findingsOf = (text: string) =>
  text
    .split('\n')
    .filter((line) => line.trim() !== '')
    .map((note) => ({ note }));
