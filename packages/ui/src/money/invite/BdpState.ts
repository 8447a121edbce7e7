/** How the user stands as a business development partner, who invites people and earns from it. */
export interface BdpState {
  /** Absent for somebody who never applied. */
  bdp?: {
    status: 'PENDING_REVIEW' | 'ACTIVE' | 'SUSPENDED' | 'REJECTED';
    reviewNote?: string | null;
  } | null;
}

export interface Applicant {
  fullName: string;
  phoneNumber: string;
}

export const mayApply = ({ bdp }: BdpState) => !bdp || bdp.status === 'REJECTED';
