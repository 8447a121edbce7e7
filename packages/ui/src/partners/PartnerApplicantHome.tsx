import { OtherPartnerApplicantHome } from './home/OtherPartnerApplicantHome';
import type { ApplicantHomeProps } from './home/useApplicantHome';

/** What a signed-in person sees who may not use the app yet. */
export const PartnerApplicantHome = (props: ApplicantHomeProps) => <OtherPartnerApplicantHome {...props} />;
