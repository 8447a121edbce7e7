import type { ApplicationFormOptions } from '../../account/onboarding/applicationFormOptions';
import type { Profiles } from './Profiles';
import type { MerchantProfileRecord } from './partnerProfiles';
import { MERCHANT_PROFILE } from './profileCalls';

export interface MerchantFormProps {
  profiles: Profiles<MerchantProfileRecord>;
  profile: MerchantProfileRecord;
  options: ApplicationFormOptions;
}

/** What every form over a merchant's profile starts from. */
export const merchantForm = ({ profiles, profile }: MerchantFormProps) => ({
  profiles,
  profile,
  path: MERCHANT_PROFILE,
  open: (one: MerchantProfileRecord) => ({ ...one, locationConfirmed: !one.locationMissing }),
});
