import { AnswerAlert, Button, lookUp, Select, Stack, TextInput, ThemedText, useNewRows } from '@marevo/ui';
import { addedSince } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { listTrackingIssues, reportTrackingIssue } from '../../../api/calls/packages';
import { TRACKING_ISSUE_LABELS, type TrackingIssue } from '../../../records/orders/packageTracking';
import { contentKey } from '../../../shared/contentKey';
import { type CustomerForm, useCustomerForm } from '../../../shared/useCustomerForm';
import { useCustomerWrites } from '../../../shared/useCustomerWrites';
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
const NOT_SENT = 'That did not work. Try again.';

/** The customer's reports about the tracking of a parcel, and a form for a new one. */
export function ReportTrackingProblem({ orderId, packageId }: ReportTrackingProblemProps) {
  const query = useQuery({
    queryKey: ['tracking-issues', orderId],
    queryFn: () => listTrackingIssues(orderId),
    retry: false,
  });
  const writes = useCustomerWrites({ record: `tracking ${packageId}`, query, failureText: NOT_SENT });
  /** The kind of the last report, which the next one begins with. */
  const [lastKind, setLastKind] = useState('');
  const form = useCustomerForm(
    `tracking ${packageId}`,
    { kind: lastKind, description: '', place: '' },
    { outlivesApp: true },
  );
  const issues = query.data?.issues;
  const rows = useNewRows(issues?.map(({ issue_id }) => issue_id));
  const noteSent = (kind: string) => {
    setLastKind(kind);
    rows.noteAdded();
  };
  return (
    <Stack gap={3}>
      {issues
        ?.filter(({ package_id }) => package_id === packageId)
        .map(({ issue_id, issue_type, status_text, resolution }) => {
          const Place = rows.placeOf(issue_id);
          return (
            <Place key={issue_id}>
              <ThemedText variant="bodySmall">
                {`Your report (${lookUp(TRACKING_ISSUE_LABELS, issue_type) ?? issue_type}): ${status_text}${resolution ? ` ${resolution}` : ''}`}
              </ThemedText>
            </Place>
          );
        })}
      {form.isOpen ? (
        <ReportForm packageId={packageId} issues={issues} writes={writes} form={form} onSent={noteSent} />
      ) : (
        <Button variant="secondary" size="sm" onPress={form.open}>
          Report a tracking problem
        </Button>
      )}
    </Stack>
  );
}

function missingInReport({ kind, description }: { kind: string; description: string }) {
  if (kind === '') return 'Choose what looks wrong.';
  return description.trim().length < SHORTEST && `Say in at least ${SHORTEST} letters what is wrong.`;
}

type IssueList = Awaited<ReturnType<typeof listTrackingIssues>>;

interface ReportFormProps {
  packageId: string;
  /** The reports so far; undefined while they are unknown. */
  issues: readonly TrackingIssue[] | null | undefined;
  writes: ReturnType<typeof useCustomerWrites<IssueList>>;
  form: CustomerForm<{ kind: string; description: string; place: string }>;
  onSent: (kind: string) => void;
}

function ReportForm({ packageId, issues, writes, form, onSent }: ReportFormProps) {
  const { change } = form;
  const { kind, description, place } = form.values;
  const asksForPlace = kind === 'WRONG_LOCATION';
  const problem = writes.failureOf();

  const send = () => {
    const reportedLocation = asksForPlace ? place : '';
    const clientRequestId = `${packageId}:${kind}:${contentKey(description, reportedLocation)}`;
    const report = { issueType: kind, description, ...(reportedLocation && { reportedLocation }), clientRequestId };
    const isAdded = addedSince(issues, ({ issue_id }) => issue_id);
    void writes.write({
      name: 'report',
      sends: report,
      form,
      send: () => reportTrackingIssue(packageId, report),
      // The server knows the id of the request, so a second try isn't counted as another report.
      isDone: (now) => isAdded(now?.issues, (one) => one.package_id === packageId && one.issue_type === kind) === true,
      isFinal: true,
      onDone: () => onSent(kind),
    });
  };

  return (
    <>
      <Select
        label="What looks wrong?"
        options={KINDS}
        value={kind}
        onValueChange={(chosen) => change({ kind: chosen })}
      />
      <TextInput
        label="Describe it"
        multiline
        value={description}
        onChangeText={(typed) => change({ description: typed })}
      />
      {asksForPlace && (
        <TextInput
          label="Where do you think the parcel is? (optional)"
          value={place}
          onChangeText={(typed) => change({ place: typed })}
        />
      )}
      <Muted text="Your report does not change the tracking. Marevo checks the records and corrects them if needed; the history keeps every record." />
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      <Button loading={writes.busy} waitsFor={missingInReport(form.values)} onPress={send}>
        Send report
      </Button>
      <Button variant="secondary" disabled={writes.busy} onPress={form.clear}>
        Close
      </Button>
    </>
  );
}
