import { stateOf } from '../server/World';

/** A code that a person shares: "W" and ten characters for a worker's invitation, 6 to 16 for a friend's. */
export interface InviteCode {
  code: string;
  channels: string[];
}

export const inviteCodesIn = stateOf<InviteCode[]>(() => []);

export function inviteCode(fields: Partial<InviteCode> = {}): InviteCode {
  return { code: 'NAKATO24', channels: ['MERCHANT', 'DELIVERY_PARTNER', 'PUDO_PARTNER'], ...fields };
}
