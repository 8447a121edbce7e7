/** The checked fields of the sign-up form, as they are sent. */
export interface RegistrationDetails {
  fullName: string;
  /** Such as 2001-04-09. */
  dateOfBirth: string;
  /** "+" and digits. */
  phoneNumber: string;
  region: string;
  administrativeUnitId: string;
  invitationCode?: string;
}
