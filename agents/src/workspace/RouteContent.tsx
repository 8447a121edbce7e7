/*
 * Turns the current route into a screen. RouteContent handles the assistant and the chats first,
 * then puts the other routes into a ScrolledPage, where ScrolledRoute picks the content. Screens
 * don't change the route themselves: they get callbacks that send a move to the reducer in
 * route.ts, and the new state comes back through the props. The workspace choice decides which
 * home appears and which business the team screens read.
 */
import { ASSISTANT_FAB_CLEARANCE, lazyPart } from '@marevo/ui';
import type { Dispatch, ReactElement } from 'react';
import type { AssistedOverlay } from '../assisted/AssistedOverlay';
import { OrdersOnHome } from '../customers/OrdersOnHome';
import { AgentOrderAlerts } from '../orders/AgentOrderAlerts';
import { ScrolledPage } from '../shared/ScrolledPage';
import { COMMERCE, membershipOf, workspaceKey, workspacePath } from '../standing/workspaceChoice';
import { AccountActions } from './AccountActions';
import type { ActiveWorkspaceProps } from './ActiveWorkspace';
import { AgentHome, MasterHome } from './Homes';
import type { RouteMove, RouteState } from './route';
import { type AgentRouteKey, showAgentAssistant } from './routes';

// Each screen but the home is loaded when the agent first opens it.
const Admission = lazyPart('Admission', () => import('../applications/Admission'));
const QuickAdmission = lazyPart('QuickAdmission', () => import('../applications/QuickAdmission'));
const WorkspaceAi = lazyPart('WorkspaceAi', () => import('../chats/WorkspaceAi'));
const WorkspaceChat = lazyPart('WorkspaceChat', () => import('../chats/WorkspaceChat'));
const Directory = lazyPart('Directory', () => import('../customers/Directory'));
/**
 * The module holds more than one screen, so the loader picks out the one that is named.
 * InviteAndEarn imports the same module, which is evaluated once and then reused.
 */
const AgentMoney = lazyPart('AgentMoney', async () => {
  const { AgentMoney } = await import('../money/moneyScreens');
  return { AgentMoney };
});
const InviteAndEarn = lazyPart('InviteAndEarn', async () => {
  const { InviteAndEarn } = await import('../money/moneyScreens');
  return { InviteAndEarn };
});
const AgentNetwork = lazyPart('AgentNetwork', () => import('../team/AgentNetwork'));
const Territories = lazyPart('Territories', () => import('../team/Territories'));
const Security = lazyPart('Security', () => import('./Security'));

/**
 * Extends the props of ActiveWorkspace, so account, choice and actions such as `onSwitch` pass
 * through here under the same names.
 */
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
  // Serves as the key of the assistant and the chat, so that a change of workspace path mounts
  // them afresh and no local state is carried from one workspace to the next.
  const base = workspacePath(choice);
  if (state.route === 'ai') return <WorkspaceAi key={base} base={base} />;
  if (state.route === 'chat') {
    const { chatToOpen, askedAgain } = state;
    const commerce = choice.workspace === 'COMMERCE';
    return <WorkspaceChat key={base} base={base} commerce={commerce} chatToOpen={chatToOpen} askedAgain={askedAgain} />;
  }
  // Keyed by route, so opening another screen mounts a new page, while asking again for the open
  // one keeps it. The extra space at the bottom is added only on routes where the assistant's
  // button floats: 'home', 'agents' and 'coverage'.
  return (
    <ScrolledPage key={state.route} bottomInset={showAgentAssistant(state.route) ? ASSISTANT_FAB_CLEARANCE : 0}>
      <ScrolledRoute {...props} />
    </ScrolledPage>
  );
}

/**
 * Takes out the props that the routes need by name; what remains in `actions` is handed whole to
 * AccountActions, so a prop added to ActiveWorkspaceProps reaches that screen too.
 */
function ScrolledRoute({
  me,
  choice,
  state,
  move,
  reading,
  onShop,
  ...actions
}: RouteContentProps): ReactElement | null {
  const go = (to: AgentRouteKey) => move({ type: 'go', to });
  // Gives undefined when there was no application for that workspace, and the admission forms are
  // given that as it is.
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
          <OrdersOnHome visible={reading} onShop={onShop} onCustomers={() => go('commerce')} />
        </>
      );
    case 'commerce':
      // `askedAgain` rises when the agent asks for this screen while it is open, which lets
      // Directory notice a request that does not change the route.
      return <Directory visible={reading} askedAgain={state.askedAgain} onShop={onShop} />;
    case 'bdp':
      return <InviteAndEarn memberKey={workspaceKey(me, choice)} onOpenMoney={() => go('money')} />;
    case 'money':
      return <AgentMoney memberKey={workspaceKey(me, choice)} businessId={choice.businessId} />;
    case 'agents':
      // A choice without a business has no team to read, so the route draws nothing. The same
      // holds for 'coverage'.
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
      // The same form as on ApplicationsScreen, but beginning here asks for a switch to the Agent
      // workspace, where that screen refreshes the account.
      return (
        <QuickAdmission
          application={application('COMMERCE')}
          membershipStatus={me.commerceStatus}
          onBegin={() => actions.onSwitch(COMMERCE)}
        />
      );
    case 'apply-master':
      return <Admission application={application('MASTER')} />;
    // RouteContent has returned before these two get here. Listing them keeps the switch complete
    // for its return type, so a new route key without a case is a type error in strict mode.
    case 'ai':
    case 'chat':
      return null;
  }
}
