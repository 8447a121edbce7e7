/*
 * Lays out the top row of a conversation: back button, avatar, title with an optional subtitle,
 * then actions. It keeps no state and leaves navigation to `onBack`. The avatar and the actions
 * are ready-made nodes from the caller, so this row only places them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemedText } from '../../controls/text/ThemedText';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import { ChatIconButton } from './ChatIconButton';

interface ConversationHeaderProps {
  title: string;
  /**
   * An empty text counts as none, so no blank second line appears.
   */
  subtitle?: string;
  avatar?: ReactNode;
  /**
   * Its presence decides whether the back button exists. Without it a narrow spacer takes the
   * button's place, so the avatar or title does not sit tight against the edge.
   */
  onBack?: () => void;
  backLabel?: string;
  actions?: ReactNode;
  testID?: string;
}

/** The head of an open conversation. */
export function ConversationHeader({
  title,
  subtitle,
  avatar,
  onBack,
  backLabel = 'Back to chats',
  actions,
  testID,
}: ConversationHeaderProps) {
  const { surface, border } = useTheme();
  return (
    <View testID={testID} style={[styles.header, { backgroundColor: surface, borderBottomColor: border }]}>
      {onBack ? (
        <ChatIconButton icon="arrow-left" label={backLabel} onPress={onBack} testID="chat-back" />
      ) : (
        <View style={styles.spacer} />
      )}
      {avatar}
      <View style={styles.names}>
        <ThemedText variant="subheading" accessibilityRole="header" numberOfLines={1}>
          {title}
        </ThemedText>
        {subtitle ? (
          <ThemedText variant="caption" tone="muted" numberOfLines={1}>
            {subtitle}
          </ThemedText>
        ) : null}
      </View>
      {actions && <View style={styles.actions}>{actions}</View>}
    </View>
  );
}

/**
 * `names` takes the width left over, and its zero minimum lets it shrink below the length of a
 * long title. The title is then cut to one line instead of pushing the actions out of the row. The
 * height is a minimum, so taller content can still stretch the header.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: TOKENS.space[2],
    minHeight: 60,
    paddingVertical: TOKENS.space[2],
    paddingHorizontal: TOKENS.space[2],
    borderBottomWidth: 1,
  },
  spacer: { width: 8 },
  names: { flex: 1, minWidth: 0 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: TOKENS.space[1] },
});
