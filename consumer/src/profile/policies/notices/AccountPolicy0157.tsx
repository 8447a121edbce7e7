import { AnswerAlert, Card, formatDateTime, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { listPolicyNotices, requestNoticeReview } from '../../../api/calls/policies';
import { failureText } from '../../../api/serverMessage';
import type { AccountFeature } from '../../../records/account/policyNotices';
import { useAuth } from '../../../session/ConsumerAuthContext';
import { useWriteThenRead } from '../../../shared/useWriteThenRead';
import { accountStatusQuery } from '../../status/accountStatusQuery';
import { PolicyNoticeCard } from './PolicyNoticeCard';

/** What the customer may use, and the notices against the account. */
export function AccountPolicy0157() {
  const { data: status } = useQuery(accountStatusQuery);
  const { data, refetch } = useQuery({ queryKey: ['policy-notices'], queryFn: listPolicyNotices, retry: false });
  const work = `policy notices ${useAuth().session?.customerId}`;
  const { running, busy, problem, write } = useWriteThenRead(refetch, failureText, work);
  const [reasons, setReasons] = useState<Record<string, string | undefined>>({});
  const features = status?.features ?? [];

  const askForReview = (id: string, reason: string) =>
    write({
      name: id,
      send: () => requestNoticeReview(id, reason),
      isDone: (now) => Boolean(now?.notices?.some((one) => one.violation_id === id && !one.appeal_allowed)),
    });

  return (
    <Stack gap={4}>
      {features.length > 0 && (
        <Card testID="feature-status">
          <Stack gap={2}>
            <ThemedText variant="subheading" accessibilityRole="header">
              What you can use
            </ThemedText>
            {features.map((feature) => (
              <ThemedText key={feature.feature}>{featureText(feature)}</ThemedText>
            ))}
          </Stack>
        </Card>
      )}
      {(data?.notices ?? []).map((notice) => {
        const id = notice.violation_id;
        const reason = reasons[id] ?? '';
        return (
          <PolicyNoticeCard
            key={id}
            notice={notice}
            reason={reason}
            onReason={(text) => setReasons({ ...reasons, [id]: text })}
            busy={busy}
            isSending={running === id}
            onRequest={() => askForReview(id, reason)}
          />
        );
      })}
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    </Stack>
  );
}

/** Such as "Reviews: Restricted until 5 Sept 2026, 09:05 — Two reviews were not honest." */
function featureText({ label, status, until, message }: AccountFeature): string {
  const restricted = `Restricted${until ? ` until ${formatDateTime(until)}` : ''}`;
  return `${label}: ${status === 'AVAILABLE' ? 'Available' : restricted}${message ? ` — ${message}` : ''}`;
}
