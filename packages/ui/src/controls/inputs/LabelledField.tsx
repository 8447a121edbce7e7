import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useTheme } from '../../theme/ThemeProvider';
import { tintForeground } from '../../theme/tints';
import { textStyle } from '../../theme/typeScale';
import { Icon } from '../icons/Icon';
import { Text } from '../text/Text';

interface LabelledFieldProps {
  label?: string;
  /** The id by which the field finds its label on phones. */
  labelId: string;
  helperText?: string;
  /** Takes the place of the helper text. */
  error?: string;
  children: ReactNode;
}

/** A field between its label and its hint line; without either, the field alone. */
export function LabelledField({ label, labelId, helperText, error, children }: LabelledFieldProps) {
  const theme = useTheme();
  const alert = tintForeground(theme.alert, theme);
  if (!label && !helperText && !error) return children;
  return (
    <View style={styles.column}>
      {label ? (
        <Text
          nativeID={labelId}
          aria-hidden={Platform.OS === 'web'}
          style={[textStyle('label'), { color: theme.text }]}
        >
          {label}
        </Text>
      ) : null}
      {children}
      {error ? (
        <View style={styles.error}>
          <Icon name="alert-circle" size={14} color={alert} />
          <Text accessibilityLiveRegion="polite" style={[styles.hint, { color: alert }]}>
            {error}
          </Text>
        </View>
      ) : (
        helperText && <Text style={[styles.hint, { color: theme.textMuted }]}>{helperText}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 6 },
  error: { flexDirection: 'row', alignItems: 'flex-start', gap: 4 },
  hint: { ...textStyle('caption'), flexShrink: 1 },
});
