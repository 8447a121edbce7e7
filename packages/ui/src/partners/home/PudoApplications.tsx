import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { ThemedText } from '../../controls/text/ThemedText';
import { APPLICANT_COMPANY_KIND, firstRejected, isEditable, isRejected } from '../applicationTables';
import { ApplicationCard } from '../card/ApplicationCard';
import { RejectedNextStep } from '../card/RejectedNextStep';
import { OpenCards } from './OpenCards';
import { OwnershipChoice } from './OwnershipChoice';
import { PudoStatusCard } from './PudoStatusCard';
import type { ApplicantHome } from './useApplicantHome';

interface PudoApplicationsProps {
  home: ApplicantHome;
  applications: readonly PartnerApplication[];
}

/** The cards of the applications with pickup points, and the way to start one if none is open. */
export function PudoApplications({ home, applications }: PudoApplicationsProps) {
  const rejected = firstRejected(applications);
  const disabled = home.isBusy || applications.some(isEditable);
  const status = { checking: home.running === 'check', disabled, onCheck: () => void home.check() };
  return (
    <>
      <OpenCards applications={applications}>
        {(application) =>
          isEditable(application) ? (
            <ApplicationCard
              application={application}
              onChange={home.replace}
              onCheck={home.check}
              onPudoWriting={home.holdForWriting}
            />
          ) : (
            <PudoStatusCard application={application} {...status} />
          )
        }
      </OpenCards>
      {rejected.map((application) => (
        <PudoStatusCard key={application.applicationId} application={application} {...status}>
          <RejectedNextStep
            application={application}
            onChange={home.check}
            disabled={disabled}
            exclusiveRun={home.act}
            afterDecision={home.readApproval}
          />
        </PudoStatusCard>
      ))}
      {applications.every(isRejected) && (
        <>
          {rejected.length > 0 && <ThemedText tone="muted">Start a new application</ThemedText>}
          <OwnershipChoice
            home={home}
            kind={APPLICANT_COMPANY_KIND.PARTNER_ORG_USER}
            data={{ operationType: 'PUDO' }}
          />
        </>
      )}
    </>
  );
}
