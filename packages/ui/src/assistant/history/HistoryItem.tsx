import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Badge } from '../../controls/cards/Badge';
import { Pressable } from '../../controls/Pressable';
import { ThemedText } from '../../controls/text/ThemedText';
import { INNER_RING, useHighlight } from '../../controls/useHighlight';
import { formatDateTime } from '../../format/formatDate';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import { type AssistantHistoryRow, historyTitle } from './historyRow';

interface HistoryItemProps {
  row: AssistantHistoryRow;
  first: boolean;
  onSelect: (row: AssistantHistoryRow) => void;
}

export const HistoryItem = memo(function HistoryItem({ row, first, onSelect }: HistoryItemProps) {
  const { border, neutralBg } = useTheme();
  const { hovered, focusRing, handlers } = useHighlight(INNER_RING);
  const { contextKind, preview, lastMessageAt, unreadCount } = row;
  const title = historyTitle(row);
  const unread = unreadCount > 0;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={unread ? `${title}, ${unreadCount} unread` : title}
      onPress={() => onSelect(row)}
      {...handlers}
      style={({ pressed }) => [
        styles.row,
        !first && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: border },
        (pressed || hovered) && { backgroundColor: neutralBg },
        focusRing,
      ]}
    >
      <View style={styles.line}>
        <ThemedText numberOfLines={1} style={[styles.title, unread && styles.strong]}>
          {title}
        </ThemedText>
        {contextKind && <Badge>{sentenceCase(contextKind)}</Badge>}
        <ThemedText variant="caption" tone="muted" style={styles.time}>
          {formatDateTime(lastMessageAt)}
        </ThemedText>
      </View>
      <View style={styles.line}>
        <ThemedText variant="bodySmall" tone={unread ? 'default' : 'muted'} numberOfLines={1} style={styles.preview}>
          {preview}
        </ThemedText>
        {unread && <Badge tone="healthy">{unreadCount}</Badge>}
      </View>
    </Pressable>
  );
});

const sentenceCase = (word: string) => word.charAt(0) + word.slice(1).toLowerCase();

const styles = StyleSheet.create({
  row: { minHeight: 64, justifyContent: 'center', gap: TOKENS.space[1], padding: TOKENS.space[2] },
  line: { flexDirection: 'row', alignItems: 'center', gap: TOKENS.space[2] },
  title: { flexShrink: 1, marginRight: 'auto', fontWeight: '500' },
  time: { flexShrink: 0 },
  strong: { fontWeight: '700' },
  preview: { flex: 1, minWidth: 0 },
});
