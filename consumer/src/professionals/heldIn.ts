import type { ProfessionalApplication } from '../records/assets/ProfessionalApplication';

/** The profile that somebody has in a field. A refused one does not count: they may register again. */
export const heldIn = (profiles: readonly ProfessionalApplication[], field: string) =>
  profiles.find(({ role, state, vertical }) => role === 'OWNER' && state !== 'REJECTED' && vertical === field);
