import { StyleSheet } from 'react-native';
import { useTheme } from '../../theme/ThemeProvider';
import { tintForeground } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/iconNames';
import { Pressable } from '../Pressable';
import { ThemedText } from '../text/ThemedText';
import { INNER_RING, useHighlight } from '../useHighlight';

interface DialogOptionProps {
  role: 'menuitem' | 'button';
  label: string;
  icon?: IconName;
  /** Stands at the end of the row, such as a count. */
  detail?: string;
  selected: boolean;
  /** The fill of a selected row. */
  selectedFill?: string;
  onPress: () => void;
}

/** One row of a pop-up list; the selected one has a check mark. */
export function DialogOption({ role, label, icon, detail, selected, selectedFill, onPress }: DialogOptionProps) {
  const theme = useTheme();
  const { hovered, focusRing, handlers } = useHighlight(INNER_RING);
  const color = selected ? tintForeground(theme.primaryAction, theme) : theme.text;
  return (
    <Pressable
      role={role}
      aria-selected={selected}
      onPress={onPress}
      {...handlers}
      style={({ pressed }) => [
        styles.row,
        selected && { backgroundColor: selectedFill },
        (pressed || hovered) && { backgroundColor: theme.neutralBg },
        focusRing,
      ]}
    >
      {icon && <Icon name={icon} size={18} color={color} />}
      <ThemedText style={[styles.label, { color }, selected && styles.selected]}>{label}</ThemedText>
      {detail ? (
        <ThemedText variant="caption" tone="muted">
          {detail}
        </ThemedText>
      ) : null}
      {selected && <Icon name="check" size={18} color={color} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: TOKENS.space[3],
    minHeight: TOKENS.touchTarget,
    paddingHorizontal: TOKENS.space[4],
    paddingVertical: 10,
  },
  label: { flex: 1 },
  selected: { fontWeight: '600' },
});
