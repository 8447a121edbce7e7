import {
  ASSISTANT_FAB_CLEARANCE,
  AssistantFab,
  BusyView,
  ErrorBoundary,
  FrameNotice,
  StatusBarOn,
  TapShield,
  usePhoneBack,
  useTheme,
} from '@marevo/ui';
import { useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { AssistedRoot } from '../assisted/AssistedRoot';
import { useAssistedOverlay } from '../assisted/useAssistedOverlay';
import { useOrderNumbers } from '../customers/useOrderNumbers';
import type { AgentMe } from '../standing/AgentMe';
import type { WorkspaceChoice } from '../standing/workspaceChoice';
import { AgentShell } from './AgentShell';
import { RouteContent } from './RouteContent';
import { moveRoute, START } from './route';
import { showAgentAssistant } from './routes';

export interface ActiveWorkspaceProps {
  me: AgentMe;
  choice: WorkspaceChoice;
  /** The latest reading of the account failed: what shows may be old. */
  refreshFailed: boolean;
  /** The agent has asked to read the account again. */
  refreshing: boolean;
  onSwitch: (choice: WorkspaceChoice) => void;
  onRefresh: () => void;
  onSignOut: () => void;
}

/** One open workspace: its current screen, and an assisted session above it. */
export function ActiveWorkspace(props: ActiveWorkspaceProps) {
  const [state, move] = useReducer(moveRoute, START);
  const { overlay, exiting, start, exit } = useAssistedOverlay();
  const numbers = useOrderNumbers(overlay?.context.id);
  const { route } = state;
  const { surface } = useTheme();
  const hidden = Boolean(overlay) || exiting;
  const hasAssistant = showAgentAssistant(route);

  usePhoneBack(() => {
    if (route === 'home' || route === 'chat') return false;
    move({ type: 'back' });
    return true;
  });

  return (
    <View style={styles.fill}>
      <View style={hidden ? styles.hidden : styles.fill}>
        <AgentShell
          master={props.choice.workspace === 'MASTER'}
          route={route}
          onNavigate={(to) => move({ type: 'go', to })}
          onBack={() => move({ type: 'back' })}
        >
          <ErrorBoundary resetKey={route}>
            <RouteContent {...props} state={state} move={move} reading={!hidden} onShop={start} />
          </ErrorBoundary>
          {props.refreshFailed && (
            <FrameNotice
              tone="alert"
              below={hasAssistant ? ASSISTANT_FAB_CLEARANCE : 0}
              action={{ label: 'Try again', loading: props.refreshing, onPress: props.onRefresh }}
            >
              Could not check your account. Check your connection.
            </FrameNotice>
          )}
          {hasAssistant && <AssistantFab routeKey={route} onPress={() => move({ type: 'go', to: 'ai' })} />}
        </AgentShell>
      </View>
      {/* A second tap on "Back to Agent" would open "Account", which stands in its place. */}
      {!hidden && <TapShield />}
      {hidden && <StatusBarOn color={surface} />}
      {hidden && <BackToAgent onBack={exit} />}
      {overlay && <AssistedRoot overlay={overlay} onExit={exit} {...numbers} />}
      {exiting && <BusyView />}
    </View>
  );
}

/**
 * Takes the phone's back button while something covers the workspace. It stands before the feature set, which is
 * therefore asked first, and after the hidden screens, which must not hear of it.
 */
function BackToAgent({ onBack }: { onBack: () => void }) {
  usePhoneBack(() => {
    onBack();
    return true;
  });
  return null;
}

const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 0 },
  hidden: { display: 'none' },
});
