import { Pressable, Text, TOKENS, TYPE, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet } from 'react-native';

interface ChipProps {
  label: string;
  /** Read out in place of the label. */
  name?: string;
  selected?: boolean;
  /** "tab" in a list of tabs. */
  role?: 'button' | 'tab';
  onPress: () => void;
  testID?: string;
}

/** One of several short choices beside each other; the chosen one is filled. */
export function Chip({ label, name = label, selected = false, role = 'button', onPress, testID }: ChipProps) {
  const { text, surface, border } = useTheme();
  const { focusRing, handlers } = useHighlight();
  const colors = selected ? { backgroundColor: text, borderColor: text } : { borderColor: border };
  return (
    <Pressable
      testID={testID}
      accessibilityRole={role}
      accessibilityLabel={name}
      aria-selected={selected}
      onPress={onPress}
      {...handlers}
      style={[styles.chip, colors, focusRing]}
    >
      <Text style={[TYPE.label, { color: selected ? surface : text }]}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    minHeight: 48,
    maxWidth: '100%',
    justifyContent: 'center',
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: TOKENS.radius.pill,
  },
});
