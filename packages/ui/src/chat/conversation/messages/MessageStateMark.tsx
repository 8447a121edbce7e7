import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../controls/icons/Icon';
import type { IconName } from '../../../controls/icons/iconNames';
import { ThemedText } from '../../../controls/text/ThemedText';
import { useHasChanged } from '../../../controls/useHasChanged';
import { accentOf } from '../../../theme/accentOf';
import type { Theme } from '../../../theme/buildTheme';
import { useTheme } from '../../../theme/ThemeProvider';
import { readableOn, statusColors, tintForeground } from '../../../theme/tints';
import { MESSAGE_STATE_LABEL, type MessageState } from './chatListMessage';

const ICONS: Record<MessageState, IconName> = {
  queued: 'clock',
  sending: 'clock',
  sent: 'check',
  read: 'check',
  failed: 'alert-circle',
};

/**
 * Shows how far a message of the user has come, and has a screen reader say so if it was not sent. `on` is the colour
 * of its bubble.
 */
export function MessageStateMark({ state, on }: { state: MessageState; on: string }) {
  const theme = useTheme();
  const color = readableOn(on, stateColor(theme, state), theme);
  const hasChanged = useHasChanged(state);
  return (
    <View style={styles.mark}>
      <Icon name={ICONS[state]} size={13} color={color} strokeWidth={state === 'read' ? 2.6 : 2} />
      <ThemedText
        // A text that becomes a live region while it changes would be read out twice.
        key={state}
        variant="caption"
        accessibilityLiveRegion={hasChanged && state === 'failed' ? 'polite' : 'none'}
        style={[{ color }, state === 'failed' && styles.strong]}
      >
        {MESSAGE_STATE_LABEL[state]}
      </ThemedText>
    </View>
  );
}

function stateColor(theme: Theme, state: MessageState): string {
  if (state === 'failed') return statusColors(theme, 'error').fg;
  if (state === 'read') return tintForeground(accentOf(theme), theme);
  return theme.textMuted;
}

const styles = StyleSheet.create({
  mark: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  strong: { fontWeight: '600' },
});
