/*
 * Draws a round button that shows only an icon, with feedback for hover, press and focus. Disabled
 * and busy both block presses, but they look different: disabled fades the button, busy swaps the
 * icon for a progress mark at full opacity.
 */
import { StyleSheet } from 'react-native';
import { BusyMark } from '../../controls/buttons/BusyMark';
import { Icon } from '../../controls/icons/Icon';
import type { IconName } from '../../controls/icons/iconNames';
import { Pressable } from '../../controls/Pressable';
import { INNER_RING, useHighlight } from '../../controls/useHighlight';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';

interface ChatIconButtonProps {
  icon: IconName;
  /** Spoken only. */
  label: string;
  onPress?: () => void;
  disabled?: boolean;
  busy?: boolean;
  testID?: string;
}

/** A round button beside the composer or in a conversation's head. */
export function ChatIconButton({ icon, label, onPress, disabled = false, busy = false, testID }: ChatIconButtonProps) {
  const { neutralBg, textMuted } = useTheme();
  // These handlers are spread after `onPress` and `disabled`, so a prop of the same name among
  // them would take precedence.
  const { hovered, focusRing, handlers } = useHighlight(INNER_RING);
  // One flag feeds `disabled`, `aria-disabled` and the highlight check, so a busy button can't be
  // pressed twice and shows no hover background.
  const inactive = disabled || busy;
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-disabled={inactive}
      aria-busy={busy}
      disabled={inactive}
      onPress={onPress}
      {...handlers}
      style={({ pressed }) => [
        styles.button,
        (pressed || hovered) && !inactive && { backgroundColor: neutralBg },
        focusRing,
        disabled && styles.disabled,
      ]}
    >
      {busy ? <BusyMark color={textMuted} /> : <Icon name={icon} size={20} color={textMuted} />}
    </Pressable>
  );
}

/**
 * The radius is half the side, which makes the square a circle; change both together.
 */
const styles = StyleSheet.create({
  button: {
    width: TOKENS.touchTarget,
    height: TOKENS.touchTarget,
    borderRadius: TOKENS.touchTarget / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { opacity: 0.45 },
});
