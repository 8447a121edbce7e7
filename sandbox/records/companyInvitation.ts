import { stateOf } from '../server/World';
import { newId } from './newId';

export interface CompanyInvitation {
  memberId: string;
  company: string;
  role: string;
  /** The shops or pickup points that the member would work for. */
  merchants: 'ALL' | string[];
}

/** The kinds of company that invite members, each with its own path. */
type Inviter = 'company' | 'pudo-company' | 'delivery-company';

/** The open invitations of one account from one kind of company. */
export const companyInvitationsIn = stateOf<{ accountId: string; from: Inviter; invitation: CompanyInvitation }[]>(
  () => [],
);

export function companyInvitation(fields: Partial<CompanyInvitation> = {}): CompanyInvitation {
  return { memberId: newId('member'), company: 'Owino Fresh Foods Ltd', role: 'ADMIN', merchants: 'ALL', ...fields };
}
