import type { ReactNode } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Theme } from '../../theme/buildTheme';
import { useTheme } from '../../theme/ThemeProvider';
import { statusColors, tintBackground, tintForeground } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';
import { textStyle } from '../../theme/typeScale';
import { type Action, ActionButton } from '../buttons/ActionButton';
import { isTextOnly } from '../buttons/isTextOnly';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/iconNames';
import { Text } from '../text/Text';

export type AlertTone = 'info' | 'success' | 'warning' | 'alert';

export interface InlineAlertProps {
  tone?: AlertTone;
  title?: string;
  children?: ReactNode;
  action?: Action;
  /** The message can be copied. */
  selectable?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const ICONS: Record<AlertTone, IconName> = {
  info: 'info',
  success: 'check-circle',
  warning: 'clock',
  alert: 'warning',
};

/** A boxed message inside a screen: an error, a warning, a confirmation or a hint. */
export function InlineAlert({ tone = 'info', title, children, action, selectable, style, testID }: InlineAlertProps) {
  const { color, ...box } = alertColors(useTheme(), tone);
  const urgent = tone === 'alert';
  // Read out in one go, unless that would hide a button or a link from screen readers.
  const isOneMessage = !action && isTextOnly(children);
  const role = urgent ? 'alert' : 'text';
  // Android gives a box with a role the texts in it, which TalkBack then reads again one by one.
  const hasRole = isOneMessage || Platform.OS === 'web';
  return (
    <View
      testID={testID}
      accessible={isOneMessage}
      accessibilityRole={hasRole ? role : undefined}
      accessibilityLiveRegion={urgent ? 'assertive' : 'polite'}
      style={[styles.box, box, style]}
    >
      <Icon name={ICONS[tone]} size={18} color={color} />
      <View style={styles.body}>
        {title ? <Text style={[textStyle('label'), { color }]}>{title}</Text> : null}
        {children != null && children !== false && (
          <Text
            selectable={selectable}
            accessibilityRole={hasRole ? undefined : role}
            style={[textStyle('bodySmall'), styles.message, { color }]}
          >
            {children}
          </Text>
        )}
        {action && <ActionButton action={action} style={styles.action} />}
      </View>
    </View>
  );
}

function alertColors(theme: Theme, tone: AlertTone) {
  if (tone === 'success' || tone === 'warning') {
    const { fg, bg, border } = statusColors(theme, tone);
    return { color: fg, backgroundColor: bg, borderColor: border };
  }
  const [accent, percent, borderColor] =
    tone === 'alert' ? [theme.alert, 12, theme.alert] : [theme.primaryAction, 10, theme.border];
  return { color: tintForeground(accent, theme), backgroundColor: tintBackground(accent, theme, percent), borderColor };
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 10,
    paddingVertical: 12,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: TOKENS.radius.md,
  },
  body: { flex: 1 },
  message: { fontWeight: '500' },
  action: { marginTop: 8 },
});
