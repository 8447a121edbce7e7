import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { isRegistration } from '../applicationTables';
import { ApplicationCard } from '../card/ApplicationCard';
import { MerchantRegistration } from '../merchants/registration/MerchantRegistration';
import { OpenCards } from './OpenCards';
import type { ApplicantHome } from './useApplicantHome';

interface OpenApplicationsProps {
  home: ApplicantHome;
  applications: readonly PartnerApplication[];
}

/** The cards of open applications. The registration of a new business has a card of its own. */
export const OpenApplications = ({ home, applications }: OpenApplicationsProps) => (
  <OpenCards applications={applications}>
    {(application) =>
      isRegistration(application) ? (
        <MerchantRegistration application={application} onChange={home.replace} />
      ) : (
        <ApplicationCard application={application} onChange={home.replace} onCheck={home.check} />
      )
    }
  </OpenCards>
);
