/*
 * Lists the buttons of the account page: workspaces to change to, applications, then security,
 * refresh and sign-out. The agent's standing and the open workspace decide which of the first two
 * kinds appear. The component changes nothing itself but reports each tap to its caller, for
 * example as a workspace to switch to or a route to open.
 */
import { Button, type IconName, Stack } from '@marevo/ui';
import type { AgentMe } from '../standing/AgentMe';
import { COMMERCE, isActiveAgent, masterChoice, type WorkspaceChoice } from '../standing/workspaceChoice';
import type { AgentRouteKey } from './routes';

interface AccountActionsProps {
  me: AgentMe;
  choice: WorkspaceChoice;
  refreshing: boolean;
  onSwitch: (choice: WorkspaceChoice) => void;
  onOpen: (route: AgentRouteKey) => void;
  onRefresh: () => void;
  onSignOut: () => void;
}

/** Other workspaces, security and sign-out. */
export function AccountActions({
  me,
  choice,
  refreshing,
  onSwitch,
  onOpen,
  onRefresh,
  onSignOut,
}: AccountActionsProps) {
  const inMaster = choice.workspace === 'MASTER';
  // In the commerce workspace businessId is null, which equals no business's id, so the whole list
  // stays. With b1 and b2, and b1 open, only b2 remains.
  const others = me.master.filter(({ business }) => business.id !== choice.businessId);
  // The first button's label and action test different things: a suspended agent still has
  // `commerce`, so it reads "Agent", yet it opens the application page.
  return (
    <Stack gap={3}>
      {inMaster && (
        <Action
          icon="store"
          label={me.commerce ? 'Agent' : 'Agent application'}
          onPress={() => (isActiveAgent(me) ? onSwitch(COMMERCE) : onOpen('apply-agent'))}
        />
      )}
      {others.map((membership) => (
        <Action
          key={membership.id}
          icon="building"
          label={me.master.length === 1 ? 'Master Agent' : membership.business.legal_name}
          onPress={() => onSwitch(masterChoice(membership))}
        />
      ))}
      {!inMaster && me.master.length === 0 && (
        <Action icon="building" label="Master Agent application" onPress={() => onOpen('apply-master')} />
      )}
      <Action icon="shield" label="Sign-in & security" onPress={() => onOpen('security')} />
      <Action icon="refresh" label="Refresh account" loading={refreshing} onPress={onRefresh} />
      <Action icon="sign-out" label="Sign out" onPress={onSignOut} />
    </Stack>
  );
}

interface ActionProps {
  icon: IconName;
  label: string;
  loading?: boolean;
  onPress: () => void;
}

function Action({ label, ...button }: ActionProps) {
  return (
    <Button variant="secondary" block {...button}>
      {label}
    </Button>
  );
}
