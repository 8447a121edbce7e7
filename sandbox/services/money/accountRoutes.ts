/*
 * Serves the payout accounts of the wallet that `ownerOf` names. Adding an account or choosing the
 * default needs a code, which the change-code route must have sent before; reading and deleting
 * need none. The handlers change the wallet's own list, so payouts see the new state at once.
 */
import { type FinancialAccount, financialAccount } from '../../records/wallet';
import type { Call, SignedIn, SignedInRoutes } from '../../server/Family';
import { Refusal } from '../../server/Refusal';
import { newPayoutAccount } from '../newPayoutAccount';
import { checkCode, sendCode } from '../oneTimeCode';
import { walletOf } from './wallet';

const CODE_SECONDS = 5 * 60;

/** "grace@example.com" as "g•••@example.com". */
const masked = (email: string) => email.replace(/^(.).*(?=@)/, '$1•••');

/**
 * Moves the masked number into `msisdn`, so the full one is not kept. An empty holder name, too,
 * falls back to `holder`.
 */
export function fromTyped(body: Record<string, unknown>, holder: string): FinancialAccount {
  const { msisdnMasked, accountHolderName, ...typed } = newPayoutAccount(body);
  return financialAccount({ ...typed, msisdn: msisdnMasked, accountHolderName: accountHolderName || holder });
}

/** The account that money is paid into, below any base path; only a code from the e-mail changes it. */
export function accountRoutes(ownerOf: (call: Call, who: SignedIn) => string): SignedInRoutes {
  // Sending and checking a code must use this same text. The owner in it keeps the codes of two
  // wallets apart.
  const purpose = (call: Call, who: SignedIn) => `payout account of ${ownerOf(call, who)}`;
  const find = (call: Call, who: SignedIn) => {
    const { accounts } = walletOf(call.world, ownerOf(call, who));
    const account = accounts.find(({ id }) => id === call.params.account);
    if (!account) throw new Refusal(404, 'This account is no longer saved.');
    return { accounts, account };
  };

  return {
    'GET /payout-accounts': (call, who) => walletOf(call.world, ownerOf(call, who)).accounts,
    'POST /payout-accounts/change-code': (call, who) => {
      const { email } = who.account;
      sendCode(call.world, purpose(call, who), { channel: 'EMAIL', to: email, lifeSeconds: CODE_SECONDS });
      return { sentTo: masked(email) };
    },
    'POST /payout-accounts': (call, who) => {
      const wallet = walletOf(call.world, ownerOf(call, who));
      // Comes before the code check, so a typing mistake is refused before the code is looked at.
      const added = fromTyped(call.body, who.account.fullName);
      checkCode(call.world, purpose(call, who), call.body.code);
      // Replaces the whole list: accounts saved earlier are gone.
      wallet.accounts = [added];
      return added;
    },
    'POST /payout-accounts/:account/default': (call, who) => {
      const { accounts, account } = find(call, who);
      checkCode(call.world, purpose(call, who), call.body.code);
      for (const one of accounts) one.isDefault = one === account;
    },
    'DELETE /payout-accounts/:account': (call, who) => {
      const { accounts, account } = find(call, who);
      // Deleting can therefore not take away the account that payouts go to.
      if (account.isDefault) throw new Refusal(409, 'Your money goes to this account. Change it first.');
      accounts.splice(accounts.indexOf(account), 1);
    },
  };
}
