import type { ReactNode } from 'react';
import type { CompanyInvitation } from '../../account/onboarding/companyInvitation';
import { Button } from '../../controls/buttons/Button';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import type { ApplicantHome } from './useApplicantHome';

interface InvitationProps {
  home: ApplicantHome;
  invitation: CompanyInvitation;
  acceptLabel?: string;
  onAnswer: (memberId: string, accept: boolean) => void;
  /** What the company offers. */
  children: ReactNode;
}

/** One invitation with its two answers. */
export const Invitation = ({
  home,
  invitation: { memberId, company },
  acceptLabel = 'Accept',
  onAnswer,
  children,
}: InvitationProps) => (
  <Stack gap={2} testID={`invitation-${memberId}`}>
    {children}
    <Row wrap>
      <Button
        size="sm"
        about={company}
        loading={home.running === memberId}
        disabled={home.isBusy}
        onPress={() => onAnswer(memberId, true)}
        testID={`invitation-accept-${memberId}`}
      >
        {acceptLabel}
      </Button>
      <Button
        size="sm"
        variant="secondary"
        about={company}
        disabled={home.isBusy}
        onPress={() => onAnswer(memberId, false)}
        testID={`invitation-decline-${memberId}`}
      >
        Decline
      </Button>
    </Row>
  </Stack>
);
