import { Card } from '../../controls/cards/Card';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { Icon } from '../../controls/icons/Icon';
import { ThemedText } from '../../controls/text/ThemedText';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { Invitation } from './Invitation';
import { invitedPlaces } from './invitedPlaces';
import type { ApplicantHome } from './useApplicantHome';
import type { Invitations } from './useInvitations';

interface PudoInvitationsProps {
  home: ApplicantHome;
  invitations: Invitations;
}

/** The companies with pickup points that ask the person to work for them. */
export function PudoInvitations({ home, invitations: { list, failure, answer } }: PudoInvitationsProps) {
  const respond = (memberId: string, accept: boolean) =>
    void home.act(memberId, async () => {
      await answer(memberId, accept);
      await home.readApproval();
    });
  return (
    <>
      {failure && <InlineAlert tone="alert">Could not check work invitations. {failure}</InlineAlert>}
      {list.length > 0 && (
        <Card testID="company-invitations">
          <Stack>
            <ThemedText variant="heading">Work invitations</ThemedText>
            {list.map((invitation) => (
              <Invitation
                key={invitation.memberId}
                home={home}
                invitation={invitation}
                acceptLabel="Accept invitation"
                onAnswer={respond}
              >
                <Row>
                  <Icon name="users" />
                  <ThemedText variant="label">{invitation.company}</ThemedText>
                </Row>
                <ThemedText>
                  {invitation.role === 'ADMIN'
                    ? 'Manage pickup points'
                    : `Work at ${invitedPlaces(invitation, 'pickup points')}`}
                </ThemedText>
              </Invitation>
            ))}
          </Stack>
        </Card>
      )}
    </>
  );
}
