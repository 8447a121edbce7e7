import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '../../controls/Pressable';
import { Text } from '../../controls/text/Text';
import { ThemedText } from '../../controls/text/ThemedText';
import { INNER_RING, useHighlight } from '../../controls/useHighlight';
import { accentOf } from '../../theme/accentOf';
import { useTheme } from '../../theme/ThemeProvider';
import { readableOn, tintBackground, tintForeground } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';
import { textStyle } from '../../theme/typeScale';

interface ConversationRowProps {
  title: string;
  preview?: string | null;
  /** A ready label, as `formatChatTime` gives it. */
  time?: string;
  unreadCount?: number;
  avatar?: ReactNode;
  /** Stand below the preview. */
  tags?: ReactNode;
  selected?: boolean;
  onPress?: () => void;
  accessibilityLabel?: string;
  testID?: string;
  unreadTestID?: string;
}

/** A conversation in an inbox. */
export function ConversationRow({
  title,
  preview,
  time,
  unreadCount = 0,
  avatar,
  tags,
  selected = false,
  onPress,
  accessibilityLabel,
  testID,
  unreadTestID,
}: ConversationRowProps) {
  const theme = useTheme();
  const { hovered, focusRing, handlers } = useHighlight(INNER_RING);
  const accent = accentOf(theme);
  const unread = unreadCount > 0;
  const fill = selected ? tintBackground(accent, theme, 12) : theme.surface;
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      aria-selected={selected}
      onPress={onPress}
      {...handlers}
      style={({ pressed }) => [
        styles.row,
        selected && { backgroundColor: fill },
        (pressed || hovered) && { backgroundColor: theme.neutralBg },
        focusRing,
      ]}
    >
      {avatar}
      <View style={styles.body}>
        <View style={styles.line}>
          <ThemedText variant="subheading" numberOfLines={1} style={[styles.title, unread && styles.strong]}>
            {title}
          </ThemedText>
          {time ? (
            <ThemedText
              variant="caption"
              tone="muted"
              on={fill}
              style={unread && [styles.strong, { color: readableOn(fill, tintForeground(accent, theme), theme) }]}
            >
              {time}
            </ThemedText>
          ) : null}
        </View>
        <View style={styles.line}>
          <ThemedText
            variant="bodySmall"
            tone={unread ? 'default' : 'muted'}
            on={fill}
            numberOfLines={2}
            style={styles.preview}
          >
            {preview || ' '}
          </ThemedText>
          {unread && (
            <View testID={unreadTestID} style={[styles.badge, { backgroundColor: tintBackground(accent, theme, 26) }]}>
              <Text style={[styles.count, { color: theme.text }]}>
                {`${unreadCount > 99 ? '99+' : unreadCount} new`}
              </Text>
            </View>
          )}
        </View>
        {tags && <View style={styles.tags}>{tags}</View>}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: TOKENS.space[3],
    minHeight: 72,
    paddingVertical: 10,
    paddingHorizontal: TOKENS.space[4],
  },
  body: { flex: 1, minWidth: 0, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: TOKENS.space[2] },
  title: { flex: 1 },
  strong: { fontWeight: '700' },
  preview: { flex: 1 },
  badge: { borderRadius: TOKENS.radius.pill, paddingHorizontal: 8, paddingVertical: 2 },
  count: { ...textStyle('caption'), fontWeight: '700', fontVariant: ['tabular-nums'] },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 4 },
});
