/*
 * Shows the account list of the UI library in its payment and payout modes, next to the payment
 * badges and the notice about cash. Each list gets an api object from `sampleAccounts`, which
 * keeps its accounts in a closure, so a change made through one api leaves the others alone.
 * `withCode` adds the step that asks for a code, and two samples replace `list` to hold the
 * component in its waiting or failed state. Everything lives in memory: a remount of the page
 * starts again from the constants.
 */
import {
  type FinancialAccount,
  FinancialAccounts,
  type FinancialAccountsApi,
  NoPayOnDeliveryNotice,
  PaymentStatusBadge,
} from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

const MTN: FinancialAccount = {
  id: 'mtn',
  accountType: 'MOBILE_MONEY',
  provider: 'MTN',
  msisdn: '0772 123456',
  accountHolderName: 'Grace Nakato',
  isDefault: true,
  verification: { status: 'VERIFIED', basis: 'The name matches the registered owner of the number.' },
};
/**
 * The spread comes first, so the holder name and account type of MTN stay and the fields below it
 * win.
 */
const AIRTEL: FinancialAccount = {
  ...MTN,
  id: 'airtel',
  provider: 'AIRTEL',
  msisdn: '0701 987654',
  isDefault: false,
  verification: { status: 'UNVERIFIED', basis: 'Checked with the first payment.' },
};
const BANK: FinancialAccount = {
  id: 'bank',
  accountType: 'BANK',
  bankName: 'Lakeview Savings and Credit Cooperative Bank of Central Uganda',
  accountNumberMasked: '•••• 9021',
  accountHolderName: 'Nakato Wholesale Traders Limited',
  isDefault: false,
  verification: { status: 'NOT_AVAILABLE', basis: 'Bank accounts are checked by Marevo.' },
};

/**
 * Counts across all calls and remounts, so that no two api objects share an `owner`.
 */
let samples = 0;

/** Keeps its accounts in memory, as the server would. */
function sampleAccounts(...saved: FinancialAccount[]): FinancialAccountsApi {
  // Each change puts a new array here and never edits the old one, so a list handed out earlier
  // stays as it was.
  let accounts = saved;
  const change = async (next: FinancialAccount[]) => {
    accounts = next;
  };
  return {
    owner: `sample ${samples++}`,
    list: async () => accounts,
    // MTN fills the fields that `body` leaves out. The id and `isDefault` come last, so a new
    // account can't arrive as the default.
    add: (body) => change([...accounts, { ...MTN, ...body, id: `new-${accounts.length}`, isDefault: false }]),
    // Sets the mark on one account and clears it on the others in the same pass, so there are
    // never two defaults.
    setDefault: (id) => change(accounts.map((one) => ({ ...one, isDefault: one.id === id }))),
    remove: (id) => change(accounts.filter((one) => one.id !== id)),
    // Takes only the number from the body; the holder name, default mark and verification stay.
    replace: (id, { msisdn }) => change(accounts.map((one) => (one.id === id ? { ...one, msisdn } : one))),
  };
}

const withCode = (api: FinancialAccountsApi): FinancialAccountsApi => ({
  ...api,
  // Resolves with a masked address at once; no code is sent.
  requestChangeCode: async () => ({ sentTo: 'g•••@example.com' }),
});

export function Page() {
  // The function form keeps one set of apis for the life of the page. Built in the render itself,
  // each new render would bring back the first lists. In `waiting` and `failing`, `list` must
  // follow the spread to replace the working one.
  const [apis] = useState(() => ({
    payment: sampleAccounts(MTN, AIRTEL),
    payout: sampleAccounts(MTN, BANK),
    code: withCode(sampleAccounts(MTN)),
    folded: withCode(sampleAccounts(MTN)),
    simplified: withCode(sampleAccounts(MTN)),
    empty: sampleAccounts(),
    waiting: { ...sampleAccounts(), list: () => new Promise<never>(() => undefined) },
    failing: { ...sampleAccounts(), list: () => Promise.reject(new Error('No connection')) },
  }));
  return (
    <>
      <Sample name="Numbers to pay with">
        <FinancialAccounts api={apis.payment} mode="payment" />
      </Sample>
      <Sample name="Accounts that receive money">
        <FinancialAccounts api={apis.payout} mode="payout" />
      </Sample>
      <Sample name="One payout account, changed with a code">
        <FinancialAccounts api={apis.code} mode="payout" />
      </Sample>
      <Sample name="The same, with its form folded">
        <FinancialAccounts api={apis.folded} mode="payout" folds />
      </Sample>
      <Sample name="The same, with its form closed">
        <FinancialAccounts api={apis.simplified} mode="payout" simplifiedPayout />
      </Sample>
      <Sample name="Nothing saved, and the networks are not known">
        <FinancialAccounts api={apis.empty} mode="payment" providers={[]} />
      </Sample>
      <Sample name="No answer yet">
        <FinancialAccounts api={apis.waiting} mode="payout" simplifiedPayout />
      </Sample>
      <Sample name="The list can't be read">
        <FinancialAccounts api={apis.failing} mode="payout" simplifiedPayout />
      </Sample>
      <Sample name="How far a payment has come" row>
        {[undefined, 'INTENT_CREATED', 'PROVIDER_CONFIRMING', 'PAID', 'FAILED'].map((state) => (
          <PaymentStatusBadge key={String(state)} state={state} />
        ))}
      </Sample>
      <Sample name="Where cash is not taken">
        <NoPayOnDeliveryNotice />
      </Sample>
    </>
  );
}
