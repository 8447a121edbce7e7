/*
 * Shows the invite and earn card for partners in different states, from an active agent to
 * somebody whose application was rejected. The card gets its data through the apiFetch prop, and
 * each sample passes a function that answers from constants in memory. Most of these come from
 * server, which picks an answer by the end of the path and remembers an application. Two others
 * reject at once or never settle, for the error and the loading state.
 */
import { BdpInviteEarnCard } from '@marevo/ui';
import { type ComponentProps, useState } from 'react';
import { Sample } from '../../frame/Sample';

/**
 * The type of the card's own prop, so a made-up server must have the shape that the card calls.
 */
type Request = ComponentProps<typeof BdpInviteEarnCard>['apiFetch'];

/**
 * Common fields of the referrals below, which spread it first and then override what differs.
 */
const referral = { referred_type: 'CUSTOMER', status: 'ACTIVE', earned: 18500, pendingQualification: 0 };
/**
 * Covers awkward values on purpose of display: a fraction of 8000.5, an amount above a million, a
 * reversal, a referral under review and an expired one.
 */
const EARNINGS = {
  earned: 96500,
  paid: 30000,
  pending: 66000,
  pendingQualification: 8000.5,
  reversed: 4000,
  referrals: [
    { ...referral, referral_id: 'r1', pendingQualification: 1500, window_ends_at: '2027-03-08T09:00:00Z' },
    { ...referral, referral_id: 'r2', referred_type: 'PUDO_PARTNER', review_status: 'UNDER_REVIEW', earned: 0 },
    { ...referral, referral_id: 'r3', referred_type: 'RIDER', status: 'EXPIRED', earned: 1248500 },
  ],
};
/**
 * Has no totals, just an empty list, as for a partner who has earned nothing so far.
 */
const NOTHING = { referrals: [] };

/**
 * The full answer, from which the other dashboards are derived. One referral has the channel
 * 'SCHOOLS', which occurs neither in the channel list nor in the counts.
 */
const DASHBOARD = {
  programme: { active: true },
  bdp: {
    universalInvite: { code: 'NAKATO24', link: 'https://marevo.example/join/NAKATO24' },
    channels: [{ channel: 'MERCHANT', label: 'Merchants' }],
  },
  countsByChannel: { CUSTOMER: 1204, MERCHANT: 3, DELIVERY_PARTNER: 12 },
  payouts: { availableBalance: '66000' },
  earnings: EARNINGS,
  referrals: [
    {
      referral_id: 'r1',
      invite_channel: 'DELIVERY_PARTNER',
      status: 'SIGNED_UP',
      registered_at: '2026-03-02T07:10:00Z',
    },
    { referral_id: 'r2', invite_channel: 'SCHOOLS', status: 'INVITED' },
  ],
  notices: [{ notice_id: 'n1', title: 'More for merchants', body: 'You now earn for twelve months from each.' }],
};
/**
 * The spread is shallow, so bdp is replaced as a whole and needs its own invite and channel list.
 * What is not named here, such as the payouts, stays as in DASHBOARD.
 */
const LONG_CODE = {
  ...DASHBOARD,
  programme: { active: false },
  bdp: {
    universalInvite: {
      code: 'SSEMAKULA2026KLA',
      link: 'https://marevo.example/join/SSEMAKULA2026KLA?from=agent&campaign=kampala-central-markets',
    },
    channels: [],
  },
  countsByChannel: null,
  earnings: NOTHING,
  notices: [],
};
/**
 * Has no universal invite. One channel brings a code and a link of its own, while the other has
 * just a label.
 */
const CHANNELS = {
  ...DASHBOARD,
  programme: { active: false },
  bdp: {
    channels: [
      { channel: 'CUSTOMER', label: 'Customers', code: 'NAKATO-C', link: 'https://marevo.example/join/NAKATO-C' },
      { channel: 'MERCHANT', label: 'Merchants' },
    ],
  },
};
/**
 * The balance of 66000 is above the minimum of 5000, yet no payout can be requested: there is no
 * account, and the blocked message says so.
 */
const PAYOUTS = {
  availableBalance: '66000',
  minimumPayout: '5000',
  mobileMoneyDailyLimit: '5000000',
  payoutAccount: null,
  today: { payout: null },
  blocked: { message: 'Add the number where you receive money first.' },
  canRequest: false,
  history: [],
};

/**
 * Never settles, which keeps the card waiting for its first answer.
 */
const never = () => new Promise<never>(() => undefined);
const fail = () => Promise.reject(new Error('Network request failed'));

/** Answers for one partner; an application is refused at first. */
function server(bdp: object | null, dashboard?: object): Request {
  // Both variables live in the closure, so each server has its own partner and its own memory of
  // the refusal across requests.
  let partner = bdp;
  let refused = false;
  return async (path) => {
    // A short wait of 400 ms makes the loading state visible before each answer.
    await new Promise((resolve) => setTimeout(resolve, 400));
    if (path.endsWith('/payout-accounts')) return [];
    if (path.endsWith('/payouts')) return PAYOUTS;
    // A server made without a dashboard rejects here, while its other paths still answer.
    if (path.endsWith('/dashboard')) return dashboard ?? fail();
    if (path.endsWith('/apply')) {
      if (!refused) {
        // Set before the throw, so the next application gets past this check.
        refused = true;
        // The status is attached to the error, as a plain Error has none, so that the card can
        // read it along with the message.
        throw Object.assign(new Error('Type your name as it stands on your ID.'), { status: 400 });
      }
      // From now on the partner is waiting for approval. Control falls through to the last return,
      // so the application is answered with the new state, and later requests see it too.
      partner = { status: 'PENDING_REVIEW' };
    }
    // Also answers any path not matched above. A partner of null means that nobody is registered
    // yet.
    return { bdp: partner };
  };
}

const ACTIVE = { status: 'ACTIVE' };

export function Page() {
  // The initialiser runs once per mount, so the functions keep their identity and their memory
  // when the page renders again. Servers made in the render body would forget an application. The
  // one called nobody serves two samples, so an application sent in one also changes what the
  // other reads next.
  const [servers] = useState(() => ({
    agent: server(ACTIVE, DASHBOARD),
    paused: server(ACTIVE, LONG_CODE),
    noCode: server(ACTIVE, { ...LONG_CODE, programme: null, bdp: { channels: [] } }),
    money: server(ACTIVE, DASHBOARD),
    channels: server(ACTIVE, CHANNELS),
    nobody: server(null),
    rejected: server({ status: 'REJECTED', reviewNote: 'The phone number is not yours.' }),
    pending: server({ status: 'PENDING_REVIEW' }),
    suspended: server({ status: 'SUSPENDED', reviewNote: 'Codes were sold.' }),
    noDashboard: server(ACTIVE),
  }));
  const nothing = () => undefined;
  return (
    <>
      <Sample name="An agent">
        <BdpInviteEarnCard apiFetch={servers.agent} owner="agent" agentMode onOpenMoney={nothing} />
      </Sample>
      <Sample name="A long code, nobody invited yet, and the programme is paused">
        <BdpInviteEarnCard apiFetch={servers.paused} owner="agent" agentMode onOpenMoney={nothing} />
      </Sample>
      <Sample name="An agent without a code">
        <BdpInviteEarnCard apiFetch={servers.noCode} owner="agent" agentMode onOpenMoney={nothing} />
      </Sample>
      <Sample name="An agent who is no partner">
        <BdpInviteEarnCard apiFetch={servers.nobody} owner="agent" agentMode />
      </Sample>
      <Sample name="An agent's money">
        <BdpInviteEarnCard apiFetch={servers.money} owner="money" agentMode moneyOnly />
      </Sample>
      <Sample name="A partner with a code for each channel">
        <BdpInviteEarnCard apiFetch={servers.channels} owner="channels" />
      </Sample>
      <Sample name="Somebody who may apply">
        <BdpInviteEarnCard apiFetch={servers.nobody} owner="nobody" />
      </Sample>
      <Sample name="Not approved">
        <BdpInviteEarnCard apiFetch={servers.rejected} owner="nobody" hidePudoInvites />
      </Sample>
      <Sample name="Waiting for approval">
        <BdpInviteEarnCard apiFetch={servers.pending} owner="nobody" />
      </Sample>
      <Sample name="Suspended">
        <BdpInviteEarnCard apiFetch={servers.suspended} owner="nobody" />
      </Sample>
      <Sample name="The dashboard can't be read">
        <BdpInviteEarnCard apiFetch={servers.noDashboard} owner="nobody" />
      </Sample>
      <Sample name="Nothing can be read">
        <BdpInviteEarnCard apiFetch={fail} owner="nobody" />
      </Sample>
      <Sample name="No answer yet">
        <BdpInviteEarnCard apiFetch={never} owner="nobody" />
      </Sample>
    </>
  );
}
