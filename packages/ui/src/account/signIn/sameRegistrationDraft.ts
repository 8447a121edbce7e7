import type { SignupDraft } from '../signUp/signupDraft';

const LIFE_MS = 15 * 60_000;

/** The draft, if it is young and belongs to the Google account that has just come back. */
export function sameRegistrationDraft(
  draft: SignupDraft | undefined,
  identity: string | undefined,
  email: string,
  now = Date.now(),
): SignupDraft | undefined {
  if (!draft || !identity || !/^[0-9a-f]{64}$/.test(identity)) return undefined;
  const age = now - draft.savedAt;
  const sameAccount = draft.identity === identity && draft.email === email;
  return sameAccount && age >= 0 && age < LIFE_MS ? draft : undefined;
}
