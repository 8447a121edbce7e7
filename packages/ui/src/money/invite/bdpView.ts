import type { BdpDashboard, InviteChannel, UniversalInvite } from './BdpDashboard';
import type { BdpState } from './BdpState';

export interface BdpViewOptions {
  /** An agent is a partner already, so there is nothing to apply for. */
  agentMode: boolean;
  moneyOnly: boolean;
  hidePudoInvites: boolean;
}

export type BdpView =
  | { show: 'notReady'; tone: 'alert' | 'info'; text: string }
  | { show: 'application'; refusal?: string }
  | { show: 'waiting' }
  | { show: 'suspended'; text: string }
  /** The dashboard was not read yet, or reading it failed. */
  | { show: 'noDashboard' }
  | { show: 'money' }
  | { show: 'code'; invite: UniversalInvite }
  | { show: 'channels'; channels: InviteChannel[] };

/** What the invite-and-earn card holds. */
export function bdpView({ bdp }: BdpState, dashboard: BdpDashboard | undefined, options: BdpViewOptions): BdpView {
  if (options.agentMode && bdp?.status !== 'ACTIVE') {
    const text =
      bdp?.status === 'SUSPENDED'
        ? 'Invite & Earn is suspended. Contact Marevo Support.'
        : 'Your invitations are not ready. Try again.';
    return { show: 'notReady', tone: 'alert', text };
  }
  if (!bdp) return { show: 'application' };
  const reason = bdp.reviewNote ? `: ${bdp.reviewNote}` : '.';
  switch (bdp.status) {
    case 'REJECTED':
      return {
        show: 'application',
        refusal: `Your last application was not approved${reason} You can apply again.`,
      };
    case 'PENDING_REVIEW':
      return { show: 'waiting' };
    case 'SUSPENDED':
      return { show: 'suspended', text: `Your Business Development Partner account is suspended${reason}` };
    default:
      return dashboard ? invitations(dashboard, options) : { show: 'noDashboard' };
  }
}

function invitations({ bdp }: BdpDashboard, { agentMode, moneyOnly, hidePudoInvites }: BdpViewOptions): BdpView {
  const { universalInvite, channels } = bdp;
  if (agentMode && moneyOnly) return { show: 'money' };
  if (universalInvite && (agentMode || channels.every(({ code }) => !code))) {
    return { show: 'code', invite: universalInvite };
  }
  if (agentMode) return { show: 'notReady', tone: 'info', text: 'Your invitation is not ready.' };
  const shown = channels.filter(({ channel }) => !hidePudoInvites || channel !== 'PUDO_PARTNER');
  return { show: 'channels', channels: shown };
}
