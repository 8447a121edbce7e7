import { AnswerAlert, Button, Select, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { listTrackingIssues, reportTrackingIssue } from '../../../api/calls/packages';
import { TRACKING_ISSUE_LABELS, type TrackingIssue } from '../../../records/orders/packageTracking';
import { contentKey } from '../../../shared/contentKey';
import { useWriteThenRead } from '../../../shared/useWriteThenRead';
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
          sent={data && sent}
          readAgain={refetch}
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
  /** The reports about this parcel so far; undefined while they are unknown. */
  sent: readonly TrackingIssue[] | null | undefined;
  readAgain: () => Promise<{ data: { issues?: TrackingIssue[] | null } | null | undefined }>;
  onSent: () => void;
}

function ReportForm({ packageId, kind, onKind, sent, readAgain, onSent }: ReportFormProps) {
  const { busy, problem, write } = useWriteThenRead(readAgain);
  const [description, setDescription] = useState('');
  const [place, setPlace] = useState('');
  const asksForPlace = kind === 'WRONG_LOCATION';

  const send = () => {
    const reportedLocation = asksForPlace ? place : '';
    const clientRequestId = `${packageId}:${kind}:${contentKey(description, reportedLocation)}`;
    const report = { issueType: kind, description, ...(reportedLocation && { reportedLocation }), clientRequestId };
    const isNew = ({ issue_id }: TrackingIssue) => sent?.every((one) => one.issue_id !== issue_id) === true;
    write({
      once: kind,
      send: () => reportTrackingIssue(packageId, report),
      isDone: (news) =>
        news?.issues?.some((one) => one.package_id === packageId && one.issue_type === kind && isNew(one)) === true,
      onDone: onSent,
    });
  };

  return (
    <>
      <Select label="What looks wrong?" options={KINDS} value={kind} onValueChange={onKind} />
      <TextInput label="Describe it" multiline value={description} onChangeText={setDescription} />
      {asksForPlace && (
        <TextInput label="Where do you think the parcel is? (optional)" value={place} onChangeText={setPlace} />
      )}
      <Muted text="Your report does not change the tracking. Marevo checks the records and corrects them if needed; the history keeps every record." />
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      <Button loading={busy} disabled={!kind || description.trim().length < SHORTEST} onPress={send}>
        Send report
      </Button>
    </>
  );
}
