/** Stands before a sign-up that asks for payment details too. */
export const DATA_CONSENT =
  'and consent to Marevo using your payment details and storing your data outside Uganda, as the Privacy Policy explains.';
