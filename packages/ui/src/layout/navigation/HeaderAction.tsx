import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '../../controls/icons/Icon';
import type { IconName } from '../../controls/icons/iconNames';
import { Pressable } from '../../controls/Pressable';
import { Text } from '../../controls/text/Text';
import { useHighlight } from '../../controls/useHighlight';
import { useTheme } from '../../theme/ThemeProvider';
import { tintChrome } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';
import { textStyle } from '../../theme/typeScale';

interface HeaderActionProps {
  icon: IconName;
  label: string;
  onPress: () => void;
  accessibilityLabel?: string;
  testID?: string;
  /** Whether the header is in the chrome colour; otherwise it is on the page surface. */
  onChrome?: boolean;
  /** After the label, such as a count. */
  children?: ReactNode;
}

/** A compact button for a screen's header. */
export function HeaderAction({
  icon,
  label,
  onPress,
  accessibilityLabel = label,
  testID,
  onChrome = true,
  children,
}: HeaderActionProps) {
  const theme = useTheme();
  const color = onChrome ? theme.chromeText : theme.text;
  const { hovered, focusRing, handlers } = useHighlight({ offset: 0, color });
  const touched = onChrome ? tintChrome(theme.chromeText, theme, 12) : theme.neutralBg;
  return (
    <Pressable
      {...handlers}
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      style={({ pressed }) => [styles.action, (pressed || hovered) && { backgroundColor: touched }, focusRing]}
    >
      <Icon name={icon} size={18} color={color} />
      <Text style={[textStyle('label'), styles.label, { color }]}>{label}</Text>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: TOKENS.touchTarget,
    paddingHorizontal: 10,
    borderRadius: TOKENS.radius.md,
  },
  label: { flexShrink: 1 },
});
