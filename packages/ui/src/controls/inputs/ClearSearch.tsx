import type { RefObject } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import { Icon } from '../icons/Icon';
import { Pressable } from '../Pressable';
import { useHighlight } from '../useHighlight';

interface ClearSearchProps {
  /** The box that it stands in. */
  field: RefObject<TextInput | null>;
  value: string;
  onChangeText: (text: string) => void;
}

/** Empties a search box that holds words. */
export function ClearSearch({ field, value, onChangeText }: ClearSearchProps) {
  const { textMuted } = useTheme();
  const { focusRing, handlers } = useHighlight();
  if (value === '') return null;
  // Focuses the field: the button goes with the text, and would take the focus with it.
  const clear = () => {
    onChangeText('');
    field.current?.focus();
  };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Clear search"
      hitSlop={4}
      onPress={clear}
      {...handlers}
      style={[styles.button, focusRing]}
    >
      <Icon name="close" size={16} color={textMuted} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width: 36, height: 36, borderRadius: TOKENS.radius.md, alignItems: 'center', justifyContent: 'center' },
});
