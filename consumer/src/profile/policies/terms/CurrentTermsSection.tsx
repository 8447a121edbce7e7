/*
 * Shows the terms now in force and, where required, takes the customer's acceptance. The parent
 * reads the terms and passes in the query as well, which the write hook uses to judge whether an
 * acceptance went through. Two facts steer the texts: acceptance_required decides whether the
 * warning and the button appear, and accepted tells a first acceptance from a renewed one.
 */
import { AnswerAlert, Badge, Button, Card, formatDateTime, InlineAlert, Section, Stack, ThemedText } from '@marevo/ui';
import type { RecordQuery } from '@marevo/ui/writes';
import { acceptTerms } from '../../../api/calls/policies';
import type { CurrentTerms, Terms } from '../../../records/account/terms';
import { useCustomerWrites } from '../../../shared/useCustomerWrites';

interface CurrentTermsSectionProps {
  query: RecordQuery<Terms>;
  terms: Terms;
  current: CurrentTerms;
}

export function CurrentTermsSection({ query, terms, current }: CurrentTermsSectionProps) {
  // Both can hold at once: with v2 accepted and v3 in force, accepted is set and a new acceptance
  // is still required.
  const { accepted, acceptance_required: isRequired } = terms;
  const { busy, failureOf, write } = useCustomerWrites({ record: 'terms', query });
  const problem = failureOf();
  const accept = () => {
    const { terms_version_id: termsVersionId } = current;
    void write({
      name: 'accept',
      sends: termsVersionId,
      // A customer with an earlier acceptance, such as v2, sends REACCEPTANCE; one without any
      // sends IN_APP.
      send: () => acceptTerms({ termsVersionId, method: accepted ? 'REACCEPTANCE' : 'IN_APP' }),
      // The version has to match too. If v4 had replaced v3 in the meantime, terms that require
      // nothing would not prove that v3 was accepted.
      isDone: (now) => !now.acceptance_required && now.current?.terms_version_id === termsVersionId,
    });
  };

  return (
    <Section
      title={current.title}
      meta={<Badge>{`Version ${current.version}`}</Badge>}
      description={`In effect from ${formatDateTime(current.effective_at)}`}
    >
      {isRequired ? (
        <InlineAlert
          tone="warning"
          title={accepted ? 'The terms have changed' : 'Please accept the terms'}
          testID="terms-accept-needed"
        >
          Read them below, then accept to keep using Marevo.
        </InlineAlert>
      ) : (
        <ThemedText variant="bodySmall" tone="muted">
          {accepted
            ? `You accepted version ${accepted.version} on ${formatDateTime(accepted.accepted_at)}.`
            : 'No acceptance is needed right now.'}
        </ThemedText>
      )}
      <Card testID="terms-current">
        <Stack gap={3}>
          {current.summary ? <ThemedText variant="subheading">{current.summary}</ThemedText> : null}
          <ThemedText selectable>{current.content}</ThemedText>
        </Stack>
      </Card>
      {isRequired && (
        <Button loading={busy} onPress={accept}>
          {accepted ? 'Accept the updated terms' : 'Accept the terms'}
        </Button>
      )}
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    </Section>
  );
}
