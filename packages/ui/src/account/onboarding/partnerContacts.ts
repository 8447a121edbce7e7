export interface ContactState {
  value: string;
  verified: boolean;
}

/** The stored e-mail address and phone number of a business, a place or a partner. */
export interface PartnerContacts {
  email?: ContactState | null;
  whatsapp?: ContactState | null;
}
