/** The app of the family that a sign-in serves. */
export type AppKey = 'CUSTOMER' | 'MERCHANT' | 'RIDER' | 'OPERATOR' | 'PARTNER_ORG_USER' | 'MAREVO_AGENT';
