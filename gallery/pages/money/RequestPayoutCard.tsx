/*
 * Shows the payout card for a company, a person and a newcomer, and with calls that fail or stay
 * unanswered. The summaries build on each other: PERSON spreads NEW and COMPANY spreads PERSON, so
 * a field changed in NEW reaches both unless they override it. `sampleWallet` keeps the current
 * summary in a closure; a withdrawal or a policy change replaces it, and the next `get` returns
 * the result.
 */
import { type PayoutApi, type PayoutSummary, RequestPayoutCard } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

/**
 * Also the template for the payout of today in COMPANY and for each new withdrawal, so a change to
 * its rail or account shows there too.
 */
const paid = {
  id: 'p1',
  amount: '250000',
  rail: 'MTN',
  account: '•••• 4567',
  requestedAt: '2026-03-02T07:10:00Z',
  completedAt: '2026-03-02T07:11:00Z',
  providerReference: 'REF-20260302-778120',
  status: 'SUCCESSFUL',
};
const failed = {
  id: 'p2',
  amount: '80000',
  rail: 'AIRTEL',
  account: '•••• 7654',
  requestedAt: '2026-02-20T15:42:00Z',
  failureReason: 'The number was not reachable.',
  status: 'FAILED',
};

const NEW: PayoutSummary = {
  availableBalance: '0',
  minimumPayout: '5000',
  mobileMoneyDailyLimit: '5000000',
  payoutAccount: null,
  today: { payout: null },
  blocked: { message: 'Add the number where you receive money first.' },
  canRequest: false,
  history: [],
};

/**
 * The account, `blocked` and `canRequest` change together: NEW is blocked for want of an account,
 * and overriding only one of them would make the summary contradict itself.
 */
const PERSON: PayoutSummary = {
  ...NEW,
  availableBalance: '96500',
  withdrawalPolicy: { minimumWithdrawalAmount: '5000', processingFee: '500', feeFreeFrom: '50000' },
  payoutAccount: { label: '•••• 4567', rail: 'MTN' },
  blocked: null,
  canRequest: true,
  history: [paid, failed],
};

const invoice = {
  invoiceId: 'i1',
  invoiceNumber: 'INV-2026-0041',
  reason: 'Refund for damaged goods',
  orderRef: 'MRV-104231',
  amount: '42000',
  outstanding: '42000',
  status: 'OPEN',
  overdue: true,
  dueAt: '2026-02-28T00:00:00Z',
};
/**
 * The amounts must add up: 92500 at delivery and 92500 held make the earning of 185000, and the
 * allocations of 60000 and 32500 make the held 92500. The second allocation has no release date.
 */
const order = {
  orderRef: 'MRV-104198',
  deliveredAt: '2026-03-01T09:00:00Z',
  earning: '185000',
  payableAtDelivery: '92500',
  held: '92500',
  allocations: [{ remaining: '60000', releaseAt: '2026-03-08T09:00:00Z' }, { remaining: '32500' }],
  status: 'HELD',
};

/**
 * Several totals repeat amounts found deeper in the object and have to change with them:
 * `reservedForPayout` is the 600000 of today's payout, `heldBalance` the 92500 held for the first
 * order, and `owed` the 42000 outstanding on the open invoice. The history and the withdrawal
 * policy come from PERSON.
 */
const COMPANY: PayoutSummary = {
  ...PERSON,
  entity: 'COMPANY',
  availableBalance: '1248500.5',
  payoutAccount: { label: 'Lakeview Savings and Credit Cooperative •••• 9021', rail: 'BANK' },
  today: { payout: { ...paid, id: 'p3', amount: '600000', status: 'PROCESSING' } },
  heldBalance: '92500',
  reservedForPayout: '600000',
  paidTotal: '12750000',
  companyNote: 'Money of a company is paid only to an account in the company’s own name.',
  recovery: {
    owed: '42000',
    note: 'A refund was paid after the money had left your balance. It is taken from your next earnings.',
    invoices: [
      invoice,
      { ...invoice, invoiceId: 'i2', invoiceNumber: 'INV-2026-0038', status: 'SETTLED', outstanding: '0' },
    ],
  },
  payoutPolicy: {
    current: 'HALF',
    editable: true,
    note: 'A change applies to orders that are delivered after it.',
    nextReleaseAt: '2026-03-08T09:00:00Z',
    options: [
      {
        code: 'HALF',
        title: 'Half at delivery',
        description: 'Half of each earning can be withdrawn at once. The rest follows after 7 days.',
      },
      {
        code: 'LATER',
        title: 'All after 7 days',
        description: 'The whole earning is held for 7 days. Then all of it can be withdrawn. No fee applies.',
      },
    ],
    statement: [
      order,
      {
        ...order,
        orderRef: 'MRV-104102',
        allocations: null,
        held: '0',
        releasedAt: '2026-02-24T09:00:00Z',
        usedForRefund: '12000',
        status: 'HELD_FOR_RETURN_OR_DISPUTE',
      },
    ],
  },
};

/** Answers each withdrawal with the same summary, in which the new payout is today's. */
function sampleWallet(wallet: string, summary: PayoutSummary): PayoutApi {
  // Changes replace this object and don't write into it, so the shared constants keep their values
  // for the other wallets.
  let now = summary;
  return {
    wallet,
    get: async () => now,
    request: async (amount, id) => {
      const payout = { ...paid, id, amount, status: 'SUBMITTED' };
      // The same payout becomes today's and goes to the front of the history, which keeps the
      // newest first.
      now = { ...now, today: { payout }, history: [payout, ...now.history] };
      // The answer carries `payout` at its top level as well; the stored summary doesn't.
      return { ...now, payout };
    },
    setPolicy: async (current) => {
      // Changes only the chosen code and keeps the options and the statement. A summary without a
      // policy comes back unchanged.
      if (now.payoutPolicy) now = { ...now, payoutPolicy: { ...now.payoutPolicy, current } };
      return now;
    },
  };
}

/**
 * Stays pending for good, which holds the card in its waiting state.
 */
const never = () => new Promise<never>(() => undefined);

export function Page() {
  // `person` is made first because three samples spread it. `lost` keeps its `get` and so reads
  // the same closure: a withdrawal by the person appears there at the next read. Each copy takes a
  // wallet name of its own.
  const [apis] = useState(() => {
    const person = sampleWallet('person', PERSON);
    return {
      company: sampleWallet('company', COMPANY),
      person,
      lost: { ...person, wallet: 'lost', request: () => Promise.reject(new Error('No connection')) },
      fixed: sampleWallet('fixed', {
        ...PERSON,
        payoutPolicy: { editable: false, note: 'Each earning is held for 7 days.', statement: [] },
      }),
      blocked: sampleWallet('new', NEW),
      waiting: { ...person, wallet: 'waiting', get: never },
      failing: { ...person, wallet: 'failing', get: () => Promise.reject(new Error('No connection')) },
    };
  });
  return (
    <>
      <Sample name="A company with held money, debts and a choice">
        <RequestPayoutCard api={apis.company} testID="company" onOpenAccounts={() => undefined} />
      </Sample>
      <Sample name="A person">
        <RequestPayoutCard api={apis.person} />
      </Sample>
      <Sample name="Withdrawals that get no answer">
        <RequestPayoutCard api={apis.lost} testID="lost" />
      </Sample>
      <Sample name="A fixed hold">
        <RequestPayoutCard api={apis.fixed} />
      </Sample>
      <Sample name="Nothing yet, and no account">
        <RequestPayoutCard api={apis.blocked} onOpenAccounts={() => undefined} />
      </Sample>
      <Sample name="No answer yet">
        <RequestPayoutCard api={apis.waiting} />
      </Sample>
      <Sample name="The money can't be read">
        <RequestPayoutCard api={apis.failing} />
      </Sample>
    </>
  );
}
