import type { RegistrationDetails } from './registrationDetails';

/** Sign-up details that wait for another pass through Google. They belong to one Google account. */
export interface SignupDraft {
  identity: string;
  email: string;
  /** Ms since 1970. */
  savedAt: number;
  details: RegistrationDetails;
}
