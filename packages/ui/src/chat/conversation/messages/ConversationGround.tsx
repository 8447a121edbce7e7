import { type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeContext, useTheme } from '../../../theme/ThemeProvider';
import { readableOn } from '../../../theme/tints';

/**
 * The background of a conversation. Makes muted texts readable on it, also those that a caller puts between the
 * messages.
 */
export function ConversationGround({ children }: { children: ReactNode }) {
  const theme = useTheme();
  const { conversationSurface: ground = theme.surface, textMuted } = theme;
  const onGround = useMemo(
    () => ({ ...theme, textMuted: readableOn(ground, textMuted, theme) }),
    [theme, ground, textMuted],
  );
  return (
    <ThemeContext value={onGround}>
      <View style={[styles.fill, { backgroundColor: ground }]}>{children}</View>
    </ThemeContext>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, minHeight: 0 } });
