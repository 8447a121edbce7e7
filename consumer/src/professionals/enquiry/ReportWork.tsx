import { Button, Card, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { reportOnBooking } from '../../api/calls/professionals';
import type { BookingPartProps } from './BookingSection';

/** Ends the work of those whose findings stand on the listing. */
export function ReportWork({ page: { act, work }, booking }: BookingPartProps) {
  const [summary, setSummary] = useState('');
  const [findings, setFindings] = useState('');
  const [limitations, setLimitations] = useState('');
  const submit = () =>
    act({
      name: 'report',
      send: () => reportOnBooking(booking.booking_id, { summary, limitations, findings: findingsOf(findings) }),
      isDone: (now) => !!now.booking?.report,
    });
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading">Your report (shown on the listing as your own findings)</ThemedText>
        <TextInput label="Summary" multiline value={summary} onChangeText={setSummary} />
        <TextInput label="Findings (one per line)" multiline value={findings} onChangeText={setFindings} />
        <TextInput label="Limitations of this inspection" multiline value={limitations} onChangeText={setLimitations} />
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

const findingsOf = (text: string) =>
  text
    .split('\n')
    .filter((line) => line.trim() !== '')
    .map((note) => ({ note }));
