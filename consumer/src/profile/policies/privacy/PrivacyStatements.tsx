/*
 * Reads what the platform states about the customer's data and lays it out in four sections, with
 * Points drawing the lists. The section on conversations also names each time that staff opened
 * one, with role, purpose and time. The whole part waits for a single read: until there is data,
 * it shows a skeleton or the load error instead.
 */
import { failureOf, formatDateTime, LoadError, LoadingSkeleton, Section, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { getPrivacySecurity } from '../../../api/calls/privacy';
import { Points } from './Points';

/** What the platform says about the customer's data. */
export function PrivacyStatements() {
  const query = useQuery({
    queryKey: ['privacy-security'],
    queryFn: getPrivacySecurity,
    retry: false,
  });
  const { data, isError } = query;
  // The error matters just while there is no data, so a failed refresh leaves statements that were
  // read before in place.
  if (!data) {
    return isError ? <LoadError {...failureOf(query)} /> : <LoadingSkeleton shape="cards" rows={3} />;
  }
  // The first three are single statements and become one list of points; the last is a list of its
  // own, and may be empty.
  const { shared_with, staff_access, retention, opened_by_staff } = data.assistant_conversations;
  return (
    <>
      <Section title="How your data is protected">
        <Points items={data.controls} />
      </Section>
      <Section title="Who can see your address">
        <Points items={data.address_access} />
      </Section>
      <Section title="Your Marevo AI conversations">
        <Points items={[shared_with, staff_access, retention]} />
        {opened_by_staff.map(({ role, purpose, at }) => (
          <ThemedText key={`${role} ${at}`} variant="bodySmall" tone="muted">
            {`Opened by ${role.toLowerCase()} (${purpose.toLowerCase()}) on ${formatDateTime(at)}`}
          </ThemedText>
        ))}
      </Section>
      <Section title="Marevo never asks for">
        <Points items={data.never_asks_for} />
      </Section>
    </>
  );
}
