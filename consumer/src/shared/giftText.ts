import { isAssistedCommerce } from '../api/clientSession';

/** Who gets a gift, and who pays for it. */
export const giftText = (recipient: string): string =>
  `Delivering to: ${recipient}. Paid by: ${isAssistedCommerce() ? 'the customer' : 'you'}.`;
