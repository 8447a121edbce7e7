import { useState } from 'react';
import { messageOf } from '../../account/messageOf';
import type { CompanyInvitation } from '../../account/onboarding/companyInvitation';
import { Card } from '../../controls/cards/Card';
import { ThemedText } from '../../controls/text/ThemedText';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { Stack } from '../../layout/Stack';
import { Invitation } from './Invitation';
import type { ApplicantHome } from './useApplicantHome';
import type { Invitations } from './useInvitations';

interface CompanyInvitationsProps {
  home: ApplicantHome;
  invitations: Invitations;
  /** The role in which the company wants the person to work. */
  roleOf: (invitation: CompanyInvitation) => string;
}

/** The companies that ask the person to work for them, each with an answer. */
export function CompanyInvitations({ home, invitations: { list, answer }, roleOf }: CompanyInvitationsProps) {
  const [problem, setProblem] = useState<string>();
  if (list.length === 0) return null;
  const respond = (memberId: string, accept: boolean) =>
    void home.act(memberId, async () => {
      setProblem(undefined);
      try {
        await answer(memberId, accept);
      } catch (error) {
        return setProblem(messageOf(error));
      }
      if (accept) await home.readApproval();
    });
  return (
    <Card testID="company-invitations">
      <Stack>
        <ThemedText variant="heading">Invitations</ThemedText>
        {list.map((invitation) => (
          <Invitation key={invitation.memberId} home={home} invitation={invitation} onAnswer={respond}>
            <ThemedText>
              {invitation.company} invited you as {roleOf(invitation)}.
            </ThemedText>
          </Invitation>
        ))}
        {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      </Stack>
    </Card>
  );
}
