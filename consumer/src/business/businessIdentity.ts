/**
 * Checks business ids, matches a loaded business to the workspace's id and words its verification
 * state. An id must be text of 1 to 120 letters, digits, underscores or hyphens, and the match
 * also refuses a malformed id.
 */
export const validBusinessId = (value: unknown): value is string =>
  typeof value === 'string' && /^[A-Za-z0-9_-]{1,120}$/.test(value);

/** The business, if it is the one that the workspace was opened for. */
export const businessForWorkspace = <Business extends { id: string }>(
  businessId: unknown,
  business: Business | null | undefined,
): Business | undefined =>
  business && validBusinessId(businessId) && business.id === businessId ? business : undefined;

const VERIFICATION_LABEL: Record<string, string> = {
  VERIFIED: 'Business identity verified',
  REJECTED: 'Business identity not approved',
};

/**
 * A missing or unlisted status reads as not yet verified.
 */
export const businessVerificationLabel = (status: string | null | undefined): string =>
  VERIFICATION_LABEL[status ?? ''] ?? 'Business details not yet verified';
