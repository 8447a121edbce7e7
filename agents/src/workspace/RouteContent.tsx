import { AccountNavProvider, ASSISTANT_FAB_CLEARANCE, MarevoPasswordSecurity, TOKENS } from '@marevo/ui';
import { type Dispatch, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { Admission } from '../applications/Admission';
import { QuickAdmission } from '../applications/QuickAdmission';
import type { AssistedOverlay } from '../assisted/AssistedOverlay';
import { WorkspaceAi } from '../chats/WorkspaceAi';
import { WorkspaceChat } from '../chats/WorkspaceChat';
import { Directory } from '../customers/Directory';
import { AgentMoney } from '../money/AgentMoney';
import { InviteAndEarn } from '../money/InviteAndEarn';
import { AgentOrderAlerts } from '../orders/AgentOrderAlerts';
import { OrderUpdates } from '../orders/OrderUpdates';
import { AgentNetwork } from '../team/AgentNetwork';
import { Territories } from '../team/Territories';
import { AccountActions } from './AccountActions';
import type { ActiveWorkspaceProps } from './ActiveWorkspace';
import { AgentHome } from './AgentHome';
import { MasterHome } from './MasterHome';
import type { RouteMove, RouteState } from './route';
import { type AgentRouteKey, showAgentAssistant } from './routes';
import { ScrolledPage } from './ScrolledPage';
import { membershipOf, workspaceKey, workspacePath } from './workspaceChoice';

interface RouteContentProps extends ActiveWorkspaceProps {
  state: RouteState;
  move: Dispatch<RouteMove>;
  /** False while an assisted session hides the workspace. */
  reading: boolean;
  onShop: (session: AssistedOverlay) => void;
}

/** The screen of the current route. Chats and the assistant scroll by themselves; all others stand in one frame. */
export function RouteContent(props: RouteContentProps) {
  const { state, choice } = props;
  const base = workspacePath(choice);
  if (state.route === 'ai') return <WorkspaceAi key={base} base={base} />;
  if (state.route === 'chat') {
    const { chatToOpen } = state;
    const commerce = choice.workspace === 'COMMERCE';
    return <WorkspaceChat key={`${base} ${chatToOpen}`} base={base} commerce={commerce} chatToOpen={chatToOpen} />;
  }
  return (
    <ScrolledPage key={state.route} style={showAgentAssistant(state.route) ? styles.underButton : undefined}>
      <ScrolledRoute {...props} />
    </ScrolledPage>
  );
}

function ScrolledRoute({ me, choice, state, move, reading, onShop, ...actions }: RouteContentProps) {
  const go = (to: AgentRouteKey) => move({ type: 'go', to });
  const application = (workspace: 'COMMERCE' | 'MASTER') => me.applications.find((one) => one.workspace === workspace);
  switch (state.route) {
    case 'home':
      if (choice.workspace === 'MASTER') {
        const businessName = membershipOf(me, choice)?.business.legal_name ?? '';
        return (
          <MasterHome businessName={businessName} onAgents={() => go('agents')} onCoverage={() => go('coverage')} />
        );
      }
      return (
        <>
          <AgentHome onInvite={() => go('bdp')} onCustomers={() => go('commerce')} />
          <AgentOrderAlerts />
          <OrderUpdates enabled={reading} />
        </>
      );
    case 'commerce':
      return <Directory visible={reading} onShop={onShop} />;
    case 'bdp':
      return <InviteAndEarn memberKey={workspaceKey(me, choice)} onOpenMoney={() => go('money')} />;
    case 'money':
      return <AgentMoney memberKey={workspaceKey(me, choice)} businessId={choice.businessId} />;
    case 'agents':
      return choice.businessId ? (
        <AgentNetwork businessId={choice.businessId} onChat={(thread) => move({ type: 'openChat', thread })} />
      ) : null;
    case 'coverage':
      return choice.businessId ? <Territories businessId={choice.businessId} /> : null;
    case 'account':
      return <AccountActions me={me} choice={choice} onOpen={go} {...actions} />;
    case 'security':
      return <Security onBack={() => go('account')} />;
    case 'apply-agent':
      return <QuickAdmission application={application('COMMERCE')} membershipStatus={me.commerceStatus} />;
    case 'apply-master':
      return <Admission application={application('MASTER')} />;
    default:
      return null;
  }
}

/** The account kit's screen, whose way back leads to the account. */
function Security({ onBack }: { onBack: () => void }) {
  const value = useMemo(() => {
    const nothing = () => undefined;
    return { nav: { navigate: nothing, replace: nothing, goBack: onBack }, login: nothing };
  }, [onBack]);
  return (
    <AccountNavProvider value={value}>
      <MarevoPasswordSecurity />
    </AccountNavProvider>
  );
}

const styles = StyleSheet.create({ underButton: { paddingBottom: ASSISTANT_FAB_CLEARANCE + TOKENS.space[4] } });
