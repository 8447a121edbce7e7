import { StyleSheet, View } from 'react-native';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import type { SelectOption } from '../../controls/inputs/selectOption';
import { Pressable } from '../../controls/Pressable';
import { ThemedText } from '../../controls/text/ThemedText';
import { useHighlight } from '../../controls/useHighlight';
import { Stack } from '../../layout/Stack';
import { useTheme } from '../../theme/ThemeProvider';
import { tintBackground, tintForeground } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';

interface ChoiceChipsProps {
  label: string;
  options: readonly SelectOption[];
  value?: string | null;
  onChange: (value: string) => void;
  error?: string;
  testID?: string;
}

/** One choice out of a few, all in sight. */
export function ChoiceChips({ label, options, value, onChange, error, testID = 'choice' }: ChoiceChipsProps) {
  return (
    <Stack gap={2}>
      <ThemedText variant="label">{label}</ThemedText>
      <View role="radiogroup" accessibilityLabel={label} style={styles.row}>
        {options.map((option) => (
          <Chip
            key={option.value}
            label={option.label}
            checked={option.value === value}
            onPress={() => onChange(option.value)}
            testID={`${testID}-${option.value}`}
          />
        ))}
      </View>
      {error && <InlineAlert tone="alert">{error}</InlineAlert>}
    </Stack>
  );
}

interface ChipProps {
  label: string;
  checked: boolean;
  onPress: () => void;
  testID: string;
}

function Chip({ label, checked, onPress, testID }: ChipProps) {
  const theme = useTheme();
  const { focusRing, handlers } = useHighlight();
  const look = checked
    ? {
        borderWidth: 2,
        borderColor: tintForeground(theme.chrome, theme),
        backgroundColor: tintBackground(theme.chrome, theme),
      }
    : { borderWidth: 1, borderColor: theme.border, backgroundColor: theme.elevated };
  return (
    <Pressable
      testID={testID}
      accessibilityRole="radio"
      aria-checked={checked}
      onPress={onPress}
      {...handlers}
      style={[styles.chip, look, focusRing]}
    >
      <ThemedText style={[styles.text, { fontWeight: checked ? '700' : '500' }]}>{label}</ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: TOKENS.space[3] },
  chip: {
    flex: 1,
    minWidth: 0,
    minHeight: TOKENS.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    padding: TOKENS.space[2],
    borderRadius: TOKENS.radius.md,
  },
  text: { textAlign: 'center' },
});
