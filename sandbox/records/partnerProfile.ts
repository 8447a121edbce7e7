import { stateOf } from '../server/World';
import { newId } from './newId';

/** What an approved partner says of itself, of its vehicle, or of one of its pickup points. */
export interface PartnerProfile {
  id: string;
  accountId: string;
  version: number;
  data: Record<string, unknown>;
  contacts: Record<'email' | 'whatsapp', { value: string; verified: boolean } | null>;
}

type Role = 'merchant' | 'rider' | 'facility';

export const partnerProfilesIn = stateOf<Record<Role, PartnerProfile[]>>(() => ({
  merchant: [],
  rider: [],
  facility: [],
}));

export function partnerProfile(fields: Partial<PartnerProfile> = {}): PartnerProfile {
  return {
    id: newId('profile'),
    accountId: 'account',
    version: 1,
    data: {},
    contacts: { email: null, whatsapp: null },
    ...fields,
  };
}
