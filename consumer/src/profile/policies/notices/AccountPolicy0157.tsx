/*
 * Shows which features the account may use and the policy notices against it, and sends a
 * customer's request to have a notice reviewed. Two separate reads feed it: the account status
 * fills the feature card, and the notices get one card each. A card hands its reason and its form
 * up to askForReview, which passes them on to the shared write hook. What that hook reports comes
 * back down as the busy state of the cards and as the alert below them.
 */
import { AnswerAlert, Card, formatDateTime, Stack, ThemedText } from '@marevo/ui';
import type { SentForm } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { listPolicyNotices, requestNoticeReview } from '../../../api/calls/policies';
import type { AccountFeature } from '../../../records/account/policyNotices';
import { useCustomerWrites } from '../../../shared/useCustomerWrites';
import { accountStatusQuery } from '../../status/accountStatusQuery';
import { PolicyNoticeCard } from './PolicyNoticeCard';

/** What the customer may use, and the notices against the account. */
export function AccountPolicy0157() {
  const { data: status } = useQuery(accountStatusQuery);
  const query = useQuery({ queryKey: ['policy-notices'], queryFn: listPolicyNotices, retry: false });
  const { running, busy, failureOf, write } = useCustomerWrites({ record: 'policy notices', query });
  const problem = failureOf();
  // Empty while the status loads and also when its read fails, so the feature card stays away
  // without holding back the notices.
  const features = status?.features ?? [];

  // The notice's id doubles as the name of the write, and running is compared with it below to
  // mark the one card that is sending.
  const askForReview = (id: string, reason: string, form: SentForm) =>
    void write({
      name: id,
      sends: reason,
      form,
      send: () => requestNoticeReview(id, reason),
      // Each notice takes one request, whose words can't be read back: any request counts as this one.
      isDone: (now) => (now?.notices ?? []).some((one) => one.violation_id === id && !one.appeal_allowed),
      isFinal: true,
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
      {(query.data?.notices ?? []).map((notice) => {
        const id = notice.violation_id;
        return (
          <PolicyNoticeCard
            key={id}
            notice={notice}
            busy={busy}
            isSending={running === id}
            onRequest={(reason, form) => askForReview(id, reason, form)}
          />
        );
      })}
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    </Stack>
  );
}

/** Such as "Reviews: Restricted until 5 Sept 2026, 09:05 — Two reviews were not honest." */
function featureText({ label, status, until, message }: AccountFeature): string {
  // Each status other than AVAILABLE reads as restricted: "PAUSED" without an end date but with
  // the message "Ask us." gives "Reviews: Restricted — Ask us."
  const restricted = `Restricted${until ? ` until ${formatDateTime(until)}` : ''}`;
  return `${label}: ${status === 'AVAILABLE' ? 'Available' : restricted}${message ? ` — ${message}` : ''}`;
}
