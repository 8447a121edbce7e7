import { Button, InlineAlert, Select, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { listTrackingIssues, reportTrackingIssue } from '../../../api/calls/packages';
import { serverMessage } from '../../../api/serverMessage';
import { TRACKING_ISSUE_LABELS } from '../../../records/orders/packageTracking';
import { contentKey } from '../../../shared/contentKey';
import { lookUp } from '../../../texts/lookUp';
import { Muted } from '../../Muted';

interface ReportTrackingProblemProps {
  orderId: string;
  packageId: string;
}

const KINDS = [
  { value: '', label: 'Choose' },
  ...Object.entries(TRACKING_ISSUE_LABELS).map(([value, label]) => ({ value, label })),
];

const SHORTEST = 5;

/** The customer's reports about the tracking of a parcel, and a form for a new one. */
export function ReportTrackingProblem({ orderId, packageId }: ReportTrackingProblemProps) {
  const { data, refetch } = useQuery({
    queryKey: ['tracking-issues', orderId],
    queryFn: () => listTrackingIssues(orderId),
    retry: false,
  });
  const [isOpen, setOpen] = useState(false);
  const [kind, setKind] = useState('');
  const sent = (data?.issues ?? []).filter(({ package_id }) => package_id === packageId);
  return (
    <Stack gap={3}>
      {sent.map(({ issue_id, issue_type, status_text, resolution }) => (
        <ThemedText key={issue_id} variant="bodySmall">
          {`Your report (${lookUp(TRACKING_ISSUE_LABELS, issue_type) ?? issue_type}): ${status_text}${resolution ? ` ${resolution}` : ''}`}
        </ThemedText>
      ))}
      {isOpen ? (
        <ReportForm
          packageId={packageId}
          kind={kind}
          onKind={setKind}
          onSettled={refetch}
          onSent={() => setOpen(false)}
        />
      ) : (
        <Button variant="secondary" size="sm" onPress={() => setOpen(true)}>
          Report a tracking problem
        </Button>
      )}
    </Stack>
  );
}

interface ReportFormProps {
  packageId: string;
  kind: string;
  onKind: (kind: string) => void;
  onSettled: () => void;
  onSent: () => void;
}

function ReportForm({ packageId, kind, onKind, onSettled, onSent }: ReportFormProps) {
  const { busy, run } = useOneAction();
  const [description, setDescription] = useState('');
  const [place, setPlace] = useState('');
  const [problem, setProblem] = useState<string>();
  const asksForPlace = kind === 'WRONG_LOCATION';

  const send = async () => {
    setProblem(undefined);
    const reportedLocation = asksForPlace ? place : '';
    const clientRequestId = `${packageId}:${kind}:${contentKey(description, reportedLocation)}`;
    const report = { issueType: kind, description, ...(reportedLocation && { reportedLocation }), clientRequestId };
    try {
      await reportTrackingIssue(packageId, report);
      onSent();
    } catch (error) {
      setProblem(serverMessage(error, 'That did not work. Try again.'));
    }
    onSettled();
  };

  return (
    <>
      <Select label="What looks wrong?" options={KINDS} value={kind} onValueChange={onKind} />
      <TextInput label="Describe it" multiline value={description} onChangeText={setDescription} />
      {asksForPlace && (
        <TextInput label="Where do you think the parcel is? (optional)" value={place} onChangeText={setPlace} />
      )}
      <Muted text="Your report does not change the tracking. Marevo checks the records and corrects them if needed; the history keeps every record." />
      {problem && <InlineAlert tone="alert">{problem}</InlineAlert>}
      <Button
        loading={busy}
        disabled={!kind || description.trim().length < SHORTEST}
        onPress={() => void run('send', send)}
      >
        Send report
      </Button>
    </>
  );
}
