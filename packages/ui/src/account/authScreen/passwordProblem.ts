const MIN_LENGTH = 8;

export const PASSWORD_GUIDANCE = 'Use at least 8 characters, with a mix of letters, numbers and symbols.';

/** What to change about a new password, if anything. */
export function passwordProblem(password: string): string | undefined {
  if (password.length < MIN_LENGTH) return 'Use at least 8 characters.';
  const isMixed = /\p{L}/u.test(password) && /[0-9]/.test(password) && /[^\p{L}0-9\s]/u.test(password);
  return isMixed ? undefined : PASSWORD_GUIDANCE;
}
