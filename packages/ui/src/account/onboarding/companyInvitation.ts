/** A company asks the signed-in person to work for it. */
export interface CompanyInvitation {
  memberId: string;
  company: string;
  /** "ADMIN" or another role. */
  role: string;
  /** The shops or pickup points that the person would work for. */
  merchants?: 'ALL' | string[];
}
