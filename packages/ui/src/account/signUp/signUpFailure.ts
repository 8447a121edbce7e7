import { OfflineAuthoritativeActionError } from '../../network/networkErrors';
import { isInDoubt } from '../../writes/answers/doubt';
import type { AppKey } from '../appKey';
import { isApiError } from '../isApiError';
import { messageOf } from '../messageOf';
import { registrationNeedsGoogle } from '../signIn/registrationNeedsGoogle';
import type { RegistrationDetails } from './registrationDetails';
import type { SignUpChange } from './signUpState';

const FIELDS = ['fullName', 'dateOfBirth', 'phoneNumber', 'region', 'administrativeUnitId', 'invitationCode'] as const;

const OFFLINE = 'No internet connection. Your details are still here. Try again when you are connected.';
const UNKNOWN = 'We could not confirm whether your account was created. Continue with Google to check and finish.';
const EXPIRED = 'This registration has expired. Continue with Google to finish it.';

/** What a failed sign-up means for the form. `sent` are the details that the server may have got. */
export function signUpFailure(error: unknown, app: AppKey, sent: RegistrationDetails): SignUpChange {
  const answer = isApiError(error) ? error : undefined;
  const field = FIELDS.find((name) => name === answer?.body?.field);
  if (field) return { type: 'refused', errors: { [field]: messageOf(error) } };

  if (app === 'CUSTOMER') {
    if (error instanceof OfflineAuthoritativeActionError) return { type: 'failed', problem: { text: OFFLINE } };
    if (registrationNeedsGoogle(answer?.status)) {
      return { type: 'failed', problem: { text: UNKNOWN, recovery: sent } };
    }
  } else if (answer?.status === 410 || isInDoubt(error)) {
    // Only another pass through Google can tell: it leads into the account, or back to this form.
    return { type: 'failed', problem: { text: answer?.status === 410 ? EXPIRED : UNKNOWN, recovery: sent } };
  }
  return { type: 'failed', problem: { text: messageOf(error) } };
}
