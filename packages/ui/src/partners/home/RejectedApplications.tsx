import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { Badge } from '../../controls/cards/Badge';
import { Card } from '../../controls/cards/Card';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { APPLICATION_STATUS_INFO, firstRejected } from '../applicationTables';
import { RejectedNextStep } from '../card/RejectedNextStep';
import type { ApplicantHome } from './useApplicantHome';

const { label, tone, text } = APPLICATION_STATUS_INFO.REJECTED;

interface RejectedApplicationsProps {
  home: ApplicantHome;
  applications: readonly PartnerApplication[];
}

/** Why applications were refused, and what may be done about it. */
export const RejectedApplications = ({ home, applications }: RejectedApplicationsProps) =>
  firstRejected(applications).map((application) => {
    const { applicationId, decision, reviewNote } = application;
    return (
      <Card key={applicationId} testID={`application-${applicationId}`}>
        <Stack gap={3}>
          <Badge tone={tone}>{label}</Badge>
          {decision?.reason && <ThemedText variant="label">Reason: {decision.reason.label}</ThemedText>}
          <ThemedText>{reviewNote || text}</ThemedText>
          <RejectedNextStep application={application} onChange={home.checkNext} />
        </Stack>
      </Card>
    );
  });
