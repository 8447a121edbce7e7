import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import { Pressable } from '../Pressable';
import { useHighlight } from '../useHighlight';

interface SwitchProps {
  label: string;
  on: boolean;
  /** Asks for the other position; the switch moves when `on` does. */
  onChange: (on: boolean) => void;
  disabled?: boolean;
  testID?: string;
}

/** Turns something on or off at once. */
export function Switch({ label, on, onChange, disabled = false, testID }: SwitchProps) {
  const { primaryAction, onPrimaryAction, neutralBg, textMuted } = useTheme();
  const { focusRing, handlers } = useHighlight();
  const [track, knob] = on ? [primaryAction, onPrimaryAction] : [neutralBg, textMuted];
  return (
    <Pressable
      testID={testID}
      accessibilityRole="switch"
      accessibilityLabel={label}
      aria-checked={on}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={() => onChange(!on)}
      {...handlers}
      style={[styles.target, focusRing, disabled && styles.disabled]}
    >
      <View style={[styles.track, on && styles.on, { backgroundColor: track, borderColor: on ? track : textMuted }]}>
        <View style={[styles.knob, { backgroundColor: knob }]} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  target: {
    minWidth: TOKENS.touchTarget,
    minHeight: TOKENS.touchTarget,
    justifyContent: 'center',
    borderRadius: TOKENS.radius.md,
  },
  disabled: { opacity: 0.45 },
  track: { width: 46, height: 26, padding: 3, borderWidth: 1, borderRadius: TOKENS.radius.pill },
  on: { alignItems: 'flex-end' },
  knob: { width: 18, height: 18, borderRadius: TOKENS.radius.pill },
});
