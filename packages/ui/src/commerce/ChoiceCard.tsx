import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '../controls/icons/Icon';
import type { IconName } from '../controls/icons/iconNames';
import { Pressable } from '../controls/Pressable';
import { ThemedText } from '../controls/text/ThemedText';
import { useHighlight } from '../controls/useHighlight';
import { AmountBeside } from '../layout/AmountBeside';
import { Spinner } from '../states/Spinner';
import { LargeLettersContext, useTheme } from '../theme/ThemeProvider';
import { tintBackground, tintForeground } from '../theme/tints';
import { TOKENS } from '../theme/tokens';

interface ChoiceCardProps {
  label: string;
  /** For screen readers: what the choice is for, if other cards have the same label. */
  about?: string;
  hint?: ReactNode;
  /** At the end of the label's line, such as a price. With large letters it stands below the words. */
  trailing?: ReactNode;
  icon?: IconName;
  selected?: boolean;
  /** It is being saved: a spinner takes the place of the round mark, so that the card keeps its size. */
  loading?: boolean;
  onPress?: () => void;
  disabled?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** One choice among several. */
export function ChoiceCard({
  label,
  about,
  hint,
  trailing,
  icon,
  selected = false,
  loading = false,
  onPress,
  disabled = false,
  testID,
  style,
}: ChoiceCardProps) {
  const theme = useTheme();
  const isLarge = useContext(LargeLettersContext);
  const { hovered, focusRing, handlers } = useHighlight();
  const accent = tintForeground(theme.primaryAction, theme);
  const chosen = { borderColor: accent, backgroundColor: tintBackground(theme.primaryAction, theme, 8) };
  const end =
    typeof trailing === 'string' && trailing ? <ThemedText variant="numeric">{trailing}</ThemedText> : trailing;
  const title = <ThemedText style={styles.label}>{label}</ThemedText>;
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={about ? `${label}: ${about}` : label}
      accessibilityHint={[hint, trailing].filter((part) => typeof part === 'string').join(', ') || undefined}
      aria-selected={selected}
      aria-disabled={disabled}
      aria-busy={loading}
      disabled={disabled}
      onPress={onPress}
      {...handlers}
      style={({ pressed }) => [
        styles.card,
        { borderColor: theme.border, backgroundColor: pressed || hovered ? theme.neutralBg : theme.surface },
        selected && [styles.selected, chosen],
        disabled && styles.disabled,
        focusRing,
        style,
      ]}
    >
      {loading ? (
        <View style={styles.mark}>
          <Spinner label="Saving" size="small" />
        </View>
      ) : (
        <View
          style={[
            styles.mark,
            styles.dot,
            selected ? { borderColor: accent, backgroundColor: accent } : { borderColor: theme.textMuted },
          ]}
        >
          {selected && <Icon name="check" size={12} color={theme.surface} strokeWidth={3} />}
        </View>
      )}
      {icon && <Icon name={icon} size={20} color={theme.textMuted} />}
      <View style={styles.texts}>
        {end && !isLarge ? <AmountBeside amount={end}>{title}</AmountBeside> : title}
        {typeof hint === 'string' && hint ? (
          <ThemedText variant="caption" tone="muted" on={selected ? chosen.backgroundColor : undefined}>
            {hint}
          </ThemedText>
        ) : (
          hint
        )}
        {isLarge && end}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: TOKENS.radius.lg,
  },
  // The wider border takes its pixel from the padding, so the content stays in place.
  selected: { borderWidth: 2, padding: 11 },
  disabled: { opacity: 0.55 },
  mark: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center' },
  dot: { borderWidth: 2, borderRadius: 10 },
  texts: { flex: 1, gap: 2 },
  label: { fontWeight: '600' },
});
