import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { isRegistration, isRejected } from '../applicationTables';
import { ApplicationCard } from '../card/ApplicationCard';
import { MerchantRegistration } from '../merchants/registration/MerchantRegistration';
import { StartedCard } from './StartedCard';
import type { ApplicantHome } from './useApplicantHome';

interface ApplicationsProps {
  home: ApplicantHome;
  applications: readonly PartnerApplication[];
}

/** The cards of what is filled in, waits or is approved. */
export const OpenApplications = ({ home, applications }: ApplicationsProps) =>
  applications
    .filter((one) => !isRejected(one))
    .map((application) => {
      const card = { application, onChange: home.replace };
      return (
        <StartedCard key={application.applicationId} home={home} application={application}>
          {isRegistration(application) ? (
            <MerchantRegistration {...card} />
          ) : (
            <ApplicationCard {...card} onCheck={home.check} />
          )}
        </StartedCard>
      );
    });
