import { BdpInviteEarnCard } from '@marevo/ui';
import { request } from '../session/request';

interface InviteAndEarnProps {
  /** Names the open workspace. */
  memberKey: string;
  /** Opens the agent's money. If it is left out, only the money shows, not the invitations. */
  onOpenMoney?: () => void;
}

/** The agent's invitations, or the money that they have brought. */
export function InviteAndEarn({ memberKey, onOpenMoney }: InviteAndEarnProps) {
  return (
    <BdpInviteEarnCard
      apiFetch={request}
      base="/invite-earn/bdp"
      owner={memberKey}
      agentMode
      moneyOnly={!onOpenMoney}
      onOpenMoney={onOpenMoney}
    />
  );
}
