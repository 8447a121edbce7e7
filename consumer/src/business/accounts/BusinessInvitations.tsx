/*
 * Shows the invitations and sends the customer's answers to them. An answer can get lost on the
 * way, so the outcome is judged from two reads together: the invitations, read here, and the
 * businesses, read by the parent. `useCustomerWrites` gets both as one record, with tests that
 * tell whether the response took effect or the invitation has changed. An accepted invitation then
 * opens its business through `onAccepted`.
 */
import { AnswerAlert, Button, Card, errorMessage, InlineAlert, Row, Stack, TapShield, ThemedText } from '@marevo/ui';
import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { getInvitations, respondInvitation } from '../../api/calls/businesses';
import { sessionRevision } from '../../api/clientSession';
import { useIsInFront } from '../../navigation/useIsInFront';
import { useWhileShown } from '../../navigation/useWhileShown';
import type { BusinessInvitation, BusinessRow } from '../../records/business/BusinessAccount';
import { useCustomerWrites } from '../../shared/useCustomerWrites';

interface BusinessInvitationsProps {
  /** The businesses of the customer: they tell whether the customer has joined one. */
  read: UseQueryResult<{ businesses: BusinessRow[] }>;
  onAccepted: (businessId: string) => void;
}

/** Businesses that want the customer to join them. */
export function BusinessInvitations({ read, onAccepted }: BusinessInvitationsProps) {
  const isInFront = useIsInFront();
  const { data, dataUpdatedAt, error, isFetching, refetch } = useQuery({
    queryKey: ['business-invitations', sessionRevision()],
    queryFn: getInvitations,
    staleTime: 0,
    retry: false,
    enabled: useWhileShown(),
  });
  const businesses = read.data?.businesses;
  // Stays undefined until both reads have data, since neither alone can tell a joined business
  // from a withdrawn invitation.
  const shown = useMemo(() => data && businesses && { invitations: data, businesses }, [data, businesses]);
  // The pair counts as only as fresh as its older half, hence the minimum of the two times.
  const { busy, running, failureOf, forgetOutcome, write } = useCustomerWrites({
    record: 'business invitations',
    query: {
      data: shown,
      dataUpdatedAt: Math.min(dataUpdatedAt, read.dataUpdatedAt),
      // Reads both lists again and reports an error if either fails, so an outcome is never judged
      // from one new list and one old one.
      refetch: async () => {
        const [invited, joined] = await Promise.all([refetch(), read.refetch()]);
        const error = invited.error ?? joined.error;
        if (error || !invited.data || !joined.data) return { error };
        return { data: { invitations: invited.data, businesses: joined.data.businesses } };
      },
    },
    failureText: 'Could not respond to this invitation.',
  });
  // The action is part of the name, so that only the pressed button of an invitation shows as
  // loading, while `busy` disables the buttons of all invitations.
  const respond = (invitation: BusinessInvitation, action: 'ACCEPT' | 'DECLINE') =>
    void write({
      name: `${action} ${invitation.id}`,
      sends: action,
      send: () => respondInvitation(invitation, { action, version: invitation.version }),
      // The invitation must be gone and membership must match the action. For ACCEPT, the business
      // in the list gives true === true: done. If the business withdrew the invitation, it is
      // missing from the list, and false === true is not done. For DECLINE, a missing business
      // gives false === false: done.
      isDone: (now) =>
        !now.invitations.some(({ id }) => id === invitation.id) &&
        now.businesses.some(({ id }) => id === invitation.businessId) === (action === 'ACCEPT'),
      // The same id with another version is no longer the invitation the customer saw.
      isAsSeen: (now) =>
        now.invitations.some(({ id, version }) => id === invitation.id && version === invitation.version),
      changedText: 'This invitation has changed or ended.',
      // The default stands in when there is no answer of the server to pass, and assumes that the
      // action took effect. The business opens only if this screen is still in front, so a late
      // answer doesn't pull the customer away from another page.
      close: (answer = { accepted: action === 'ACCEPT', businessId: invitation.businessId }) => {
        if (answer.accepted && answer.businessId === invitation.businessId && isInFront()) {
          onAccepted(answer.businessId);
        }
      },
    });
  const problem = failureOf();
  const checkAgain = () => {
    forgetOutcome();
    void refetch();
  };
  // A failed response takes precedence over a failed read, and a read error is hidden while a new
  // read runs.
  const failure = problem ?? (error && !isFetching ? errorMessage(error, 'Could not check invitations.') : undefined);
  const Alert = problem ? AnswerAlert : InlineAlert;
  return (
    <>
      {failure && (
        <Alert tone="alert" action={{ label: 'Check invitations again', onPress: checkAgain }}>
          {failure}
        </Alert>
      )}
      {data?.map((invitation) => (
        <Card key={invitation.id}>
          <Stack gap={2}>
            <ThemedText variant="subheading">{`${invitation.name} invited you to join their business.`}</ThemedText>
            {invitation.role === 'ADMIN' && (
              <ThemedText>You can also help manage departments, projects and places.</ThemedText>
            )}
            <ThemedText>{dutiesText(invitation)}</ThemedText>
            <Row gap={2} evenButtons>
              <Button
                about={invitation.name}
                loading={running === `ACCEPT ${invitation.id}`}
                disabled={busy}
                onPress={() => respond(invitation, 'ACCEPT')}
              >
                Join business
              </Button>
              <Button
                variant="secondary"
                about={invitation.name}
                loading={running === `DECLINE ${invitation.id}`}
                disabled={busy}
                onPress={() => respond(invitation, 'DECLINE')}
              >
                Decline
              </Button>
            </Row>
          </Stack>
        </Card>
      ))}
      <TapShield key={data?.length} />
    </>
  );
}

const dutiesText = ({ tasks }: BusinessInvitation): string =>
  tasks.length > 0
    ? `You can: ${tasks.map(({ label }) => label).join(', ')}.`
    : 'No buying, payment or selling duties have been assigned.';
