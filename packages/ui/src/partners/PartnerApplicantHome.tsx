import { accountKitConfig } from '../account/accountKitConfig';
import type { ApplicantHomeProps } from './home/ApplicantHomeProps';
import { DeliveryApplicantHome } from './home/DeliveryApplicantHome';
import { OtherPartnerApplicantHome } from './home/OtherPartnerApplicantHome';
import { PudoApplicantHome } from './home/PudoApplicantHome';

/** What a signed-in person sees who may not use the app yet. */
export function PartnerApplicantHome(props: ApplicantHomeProps) {
  switch (accountKitConfig().app) {
    case 'PARTNER_ORG_USER':
      return <PudoApplicantHome {...props} />;
    case 'RIDER':
      return <DeliveryApplicantHome {...props} />;
    default:
      return <OtherPartnerApplicantHome {...props} />;
  }
}
