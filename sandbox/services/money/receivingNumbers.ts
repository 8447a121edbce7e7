import type { SignedInRoutes } from '../../server/Family';
import { text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import { phoneNumber } from '../phoneNumber';
import { walletOwner } from '../selling/earnings';
import { accountRoutes, fromTyped } from './accountRoutes';
import { walletOf } from './wallet';

const NEEDS_CODE = 'Money goes here only after you add it under "Referral history", with a code from your e-mail.';

/**
 * The accounts of a customer's wallet, as they are changed without a code from the e-mail: then money goes only to the
 * phone that the customer signs in with, and only if it went nowhere before.
 */
export const RECEIVING_NUMBERS: SignedInRoutes = {
  ...accountRoutes(walletOwner),
  'POST /payout-accounts': (call, who) => {
    const { fullName, phoneNumber: ownPhone } = who.account;
    const { accounts } = walletOf(call.world, walletOwner(call, who));
    const added = fromTyped(call.body, fullName);
    const isOwn = added.accountType === 'MOBILE_MONEY' && phoneNumber(text(call.body.msisdn), 'msisdn') === ownPhone;
    if (!isOwn || accounts.some(({ isDefault }) => isDefault)) {
      Object.assign(added, { isDefault: false, verification: { status: 'UNVERIFIED', basis: NEEDS_CODE } });
    }
    accounts.push(added);
    return added;
  },
  'POST /payout-accounts/:account/default': () => {
    throw new Refusal(409, NEEDS_CODE);
  },
};
