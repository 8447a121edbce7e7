import { postForRecord } from '../accountCall';
import { accountKitConfig, type DeviceDescription } from '../accountKitConfig';
import type { AppKey } from '../appKey';
import { clearReferralLink, rememberReferralCode, settledReferral } from '../referral/referral';
import { clearWorkerInvite, pendingWorkerInvite } from '../referral/workerInvite';
import type { SessionRecord } from '../sessionRecord';
import type { RegistrationDetails } from './registrationDetails';

interface SignupRequest {
  googleSignupToken: string;
  details: RegistrationDetails;
  device: DeviceDescription;
}

/** These apps let a new partner's code count for the partner application too. */
const KEEPS_CODE: AppKey[] = ['MERCHANT', 'RIDER', 'PARTNER_ORG_USER'];

/** Creates the account. Without a typed invitation code it sends the one that brought the person here. */
export function googleSignup({ googleSignupToken, details, device }: SignupRequest): Promise<SessionRecord> {
  const { app } = accountKitConfig();
  return settledReferral().then(async (referral) => {
    const workerInvite = pendingWorkerInvite();
    const invitationCode = details.invitationCode?.trim() || workerInvite || referral.code;
    const session = await postForRecord<SessionRecord>('/google/signup', {
      googleSignupToken,
      ...details,
      invitationCode,
      referralVisitorToken: referral.visitorToken,
      device,
    });
    clearWorkerInvite();
    if (invitationCode && invitationCode !== workerInvite && KEEPS_CODE.includes(app)) {
      rememberReferralCode(invitationCode);
    } else {
      clearReferralLink();
    }
    return session;
  });
}
