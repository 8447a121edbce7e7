import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type Action, ActionButton } from '../controls/buttons/ActionButton';
import { Icon } from '../controls/icons/Icon';
import type { IconName } from '../controls/icons/iconNames';
import { ThemedText } from '../controls/text/ThemedText';
import { useTheme } from '../theme/ThemeProvider';
import { tintBackground, tintForeground } from '../theme/tints';
import { TOKENS } from '../theme/tokens';

export interface EmptyStateProps {
  icon?: IconName;
  title: string;
  description?: string;
  action?: Action;
  compact?: boolean;
  tone?: 'neutral' | 'alert';
  /** Shown after the rest. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Stands where content would be: nothing there yet, or it could not be shown. */
export function EmptyState({
  icon = 'inbox',
  title,
  description,
  action,
  compact = false,
  tone = 'neutral',
  children,
  style,
  testID,
}: EmptyStateProps) {
  const theme = useTheme();
  const accent = tone === 'alert' ? theme.alert : theme.primaryAction;
  const size = compact ? 40 : 56;
  return (
    <View testID={testID} style={[styles.block, compact && styles.compact, style]}>
      <View style={[styles.disc, { width: size, height: size, backgroundColor: tintBackground(accent, theme, 14) }]}>
        <Icon name={icon} size={compact ? 20 : 26} color={tintForeground(accent, theme)} />
      </View>
      <ThemedText
        variant={compact ? 'subheading' : 'heading'}
        accessibilityRole={compact ? 'text' : 'header'}
        style={styles.text}
      >
        {title}
      </ThemedText>
      {description ? (
        <ThemedText variant="bodySmall" tone="muted" style={styles.text}>
          {description}
        </ThemedText>
      ) : null}
      {action && <ActionButton action={action} style={styles.action} />}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    gap: TOKENS.space[2],
    paddingHorizontal: TOKENS.space[4],
    paddingVertical: TOKENS.space[7],
  },
  compact: { paddingVertical: TOKENS.space[4] },
  disc: { alignItems: 'center', justifyContent: 'center', borderRadius: TOKENS.radius.pill, marginBottom: 4 },
  text: { maxWidth: 360, textAlign: 'center' },
  action: { alignSelf: 'center', marginTop: 8 },
});
