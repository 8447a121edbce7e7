/*
 * Draws one message bubble with an optional caption beneath its content. The `mine` flag chooses
 * the side, the colours and which bottom corner is tightened. Plain text is wrapped in selectable
 * themed text, while other children are rendered as given and must bring their own text styling.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isTextOnly } from '../../controls/buttons/isTextOnly';
import { ThemedText } from '../../controls/text/ThemedText';
import { accentOf } from '../../theme/accentOf';
import { useTheme } from '../../theme/ThemeProvider';
import { tintBackground } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';

interface ChatBubbleProps {
  mine?: boolean;
  children?: ReactNode;
  /** A line under the content, such as a time. */
  meta?: string;
  testID?: string;
}

/** A message for screens that lay out their own conversation. */
export function ChatBubble({ mine = false, children, meta, testID }: ChatBubbleProps) {
  const theme = useTheme();
  // Used for the bubble only when `mine` is set. The caption's `on` repeats the same choice of
  // background, so a change to either bubble colour has to be made in both places.
  const fill = tintBackground(accentOf(theme), theme, 22);
  return (
    <View
      testID={testID}
      style={[
        styles.bubble,
        mine
          ? [styles.mine, { backgroundColor: fill, borderColor: fill }]
          : [styles.theirs, { backgroundColor: theme.elevated, borderColor: theme.border }],
      ]}
    >
      {isTextOnly(children) ? <ThemedText selectable>{children}</ThemedText> : children}
      {meta ? (
        <ThemedText variant="caption" tone="muted" on={mine ? fill : theme.elevated} style={mine && styles.metaOfMine}>
          {meta}
        </ThemedText>
      ) : null}
    </View>
  );
}

/**
 * The width limit keeps a gap on the opposite side: in a list 400 wide, a bubble takes at most
 * 344.
 */
const styles = StyleSheet.create({
  bubble: {
    maxWidth: '86%',
    gap: TOKENS.space[1],
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 18,
  },
  mine: { alignSelf: 'flex-end', borderBottomRightRadius: 6 },
  theirs: { alignSelf: 'flex-start', borderBottomLeftRadius: 6 },
  metaOfMine: { alignSelf: 'flex-end' },
});
