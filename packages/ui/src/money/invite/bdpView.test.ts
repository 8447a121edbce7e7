import type { BdpDashboard } from './BdpDashboard';
import type { BdpState } from './BdpState';
import { bdpView } from './bdpView';

const plain = { agentMode: false, moneyOnly: false, hidePudoInvites: false };
const agent = { ...plain, agentMode: true };
const partner = (status: string, reviewNote?: string) => ({ bdp: { status, reviewNote } }) as BdpState;

it.each([
  ['somebody who never applied', {}, plain, { show: 'application' }],
  ['an agent without a record', { bdp: null }, agent, { text: 'Your invitations are not ready. Try again.' }],
  ['an agent under review', partner('PENDING_REVIEW'), agent, { text: 'Your invitations are not ready. Try again.' }],
  ['a suspended agent', partner('SUSPENDED'), agent, { text: 'Invite & Earn is suspended. Contact Marevo Support.' }],
  ['a partner under review', partner('PENDING_REVIEW'), plain, { show: 'waiting' }],
  [
    'a suspended partner',
    partner('SUSPENDED'),
    plain,
    { text: 'Your Business Development Partner account is suspended.' },
  ],
  [
    'a refusal with its reason',
    partner('REJECTED', 'No photo.'),
    plain,
    { show: 'application', refusal: 'Your last application was not approved: No photo. You can apply again.' },
  ],
  ['an active partner whose dashboard is not there', partner('ACTIVE'), agent, { show: 'noDashboard' }],
])('%s', (_, state, options, view) => expect(bdpView(state, undefined, options)).toMatchObject(view));

const invite = { code: 'NAKATO24', link: 'https://marevo.example/join/NAKATO24' };
const merchants = { channel: 'MERCHANT', label: 'Merchants', code: 'M-1' };
const pickup = { channel: 'PUDO_PARTNER', label: 'DUVO rodidaru' };

it.each([
  ['one code for all', { universalInvite: invite, channels: [pickup] }, plain, { show: 'code', invite }],
  [
    'a code for each channel',
    { universalInvite: invite, channels: [merchants, pickup] },
    plain,
    { show: 'channels', channels: [merchants, pickup] },
  ],
  [
    'no pickup points',
    { channels: [merchants, pickup] },
    { ...plain, hidePudoInvites: true },
    { channels: [merchants] },
  ],
  ['an agent always has one code', { universalInvite: invite, channels: [merchants] }, agent, { show: 'code', invite }],
  ['an agent without it', { channels: [merchants] }, agent, { tone: 'info', text: 'Your invitation is not ready.' }],
  ["an agent's money", { channels: [] }, { ...agent, moneyOnly: true }, { show: 'money' }],
])('the invitations of an active partner: %s', (_, bdp, options, view) => {
  const dashboard: BdpDashboard = { bdp, earnings: { referrals: [] }, notices: [] };
  expect(bdpView(partner('ACTIVE'), dashboard, options)).toMatchObject(view);
});
