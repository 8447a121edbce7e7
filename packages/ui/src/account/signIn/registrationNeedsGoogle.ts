/**
 * Whether a failed sign-up may have created the account all the same, so that only another pass through Google can
 * tell. Without a status no answer arrived.
 */
export function registrationNeedsGoogle(status?: number): boolean {
  if (status === undefined || status === 0) return true;
  return [408, 409, 410].includes(status) || status >= 500 || (status >= 200 && status < 300);
}
