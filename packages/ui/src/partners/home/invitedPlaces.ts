import type { CompanyInvitation } from '../../account/onboarding/companyInvitation';

/** Where the company invites the person to work. `what` are its places, such as "pickup points". */
export function invitedPlaces({ merchants: places }: CompanyInvitation, what: string): string {
  if (places === 'ALL') return `all ${what}`;
  return places?.join(', ') || `assigned ${what}`;
}
