/*
 * Keeps the numbers that a customer pays with in a wallet of their own, of which only the accounts
 * are used here. The handlers change that list in place, and a number that is not in it is refused
 * with 404.
 */
import type { Shopper } from '../../records/shopper';
import { financialAccount } from '../../records/wallet';
import type { Call } from '../../server/Family';
import { Refusal } from '../../server/Refusal';
import { newPayoutAccount } from '../newPayoutAccount';
import { walletOf } from './wallet';

type Work = (call: Call, customer: Shopper) => unknown;

/** The numbers that a customer pays with. */
export function savedNumbers(base: string): Record<string, Work> {
  // The prefix keeps this list apart from a wallet stored under the customer's bare id.
  const walletIn = ({ world }: Call, { customerId }: Shopper) => walletOf(world, `numbers of ${customerId}`);
  const find = (call: Call, customer: Shopper) => {
    const { accounts } = walletIn(call, customer);
    const account = accounts.find(({ id }) => id === call.params.account);
    if (!account) throw new Refusal(404, 'This number is no longer saved.');
    return { accounts, account };
  };
  const typed = (body: Record<string, unknown>, { name }: Shopper) => {
    const { msisdnMasked, accountHolderName, ...rest } = newPayoutAccount(body);
    return { ...rest, msisdn: msisdnMasked, accountHolderName: accountHolderName || name };
  };
  return {
    [`GET ${base}`]: (call, customer) => walletIn(call, customer).accounts,
    [`POST ${base}`]: (call, customer) => {
      const { accounts } = walletIn(call, customer);
      // The first number becomes the default; later ones wait until they are chosen.
      const added = financialAccount({ ...typed(call.body, customer), isDefault: accounts.length === 0 });
      accounts.push(added);
      return added;
    },
    // The number is looked up and the typed fields are checked before anything is assigned, so a
    // refusal leaves the saved number unchanged.
    [`PUT ${base}/:account`]: (call, customer) =>
      Object.assign(find(call, customer).account, typed(call.body, customer)),
    [`POST ${base}/:account/default`]: (call, customer) => {
      const { accounts, account } = find(call, customer);
      // Clears the mark on all others, so one default remains.
      for (const one of accounts) one.isDefault = one === account;
    },
    [`DELETE ${base}/:account`]: (call, customer) => {
      const { accounts, account } = find(call, customer);
      accounts.splice(accounts.indexOf(account), 1);
    },
  };
}
