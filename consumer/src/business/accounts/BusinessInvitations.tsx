import { AnswerAlert, Button, Card, errorMessage, InlineAlert, Row, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { getInvitations, respondInvitation } from '../../api/calls/businesses';
import { sessionRevision } from '../../api/clientSession';
import { serverMessage } from '../../api/serverMessage';
import { useWhileShown } from '../../navigation/useWhileShown';
import type { BusinessInvitation } from '../../records/business/BusinessAccount';
import { useWriteThenRead } from '../../shared/useWriteThenRead';

/** Businesses that want the customer to join them. */
export function BusinessInvitations({ onAccepted }: { onAccepted: (businessId: string) => void }) {
  const { data, error, isFetching, refetch } = useQuery({
    queryKey: ['business-invitations', sessionRevision()],
    queryFn: getInvitations,
    staleTime: 0,
    retry: false,
    enabled: useWhileShown(),
  });
  const { busy, running, problem, write } = useWriteThenRead(refetch, (failure) =>
    serverMessage(failure, 'Could not respond to this invitation.'),
  );
  const respond = (invitation: BusinessInvitation, action: 'ACCEPT' | 'DECLINE') =>
    write({
      name: `${action} ${invitation.id}`,
      send: () => respondInvitation(invitation, { action, version: invitation.version }),
      isDone: (now) => !now.some(({ id }) => id === invitation.id),
      // Without an answer, the list of businesses tells whether the customer belongs to it.
      onDone: (answer) => {
        if (answer?.accepted && answer.businessId === invitation.businessId) onAccepted(answer.businessId);
      },
    });
  const failure = problem ?? (error && !isFetching ? errorMessage(error, 'Could not check invitations.') : undefined);
  const Alert = problem ? AnswerAlert : InlineAlert;
  return (
    <>
      {failure && (
        <Alert tone="alert" action={{ label: 'Check invitations again', onPress: () => void refetch() }}>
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
            <Row gap={2} wrap>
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
    </>
  );
}

const dutiesText = ({ tasks }: BusinessInvitation): string =>
  tasks.length > 0
    ? `You can: ${tasks.map(({ label }) => label).join(', ')}.`
    : 'No buying, payment or selling duties have been assigned.';
