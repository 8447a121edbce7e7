import { type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeContext, useTheme } from '../../../theme/ThemeProvider';
import { readableOn } from '../../../theme/tints';

/** Many texts stand between the messages, and some come from outside: all of them can be read on this ground. */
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
