import { useId, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '../../theme/ThemeProvider';
import { tintForeground } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/iconNames';
import { Pressable } from '../Pressable';
import { ONLY_SEEN } from '../text/onlySeen';
import { ThemedText } from '../text/ThemedText';
import { useHighlight } from '../useHighlight';
import { SelectList } from './SelectList';
import type { SelectOption } from './selectOption';

interface SelectProps {
  label?: string;
  /** What it belongs to, if other fields have the same label: see `Button`. */
  about?: string;
  id?: string;
  options: readonly SelectOption[];
  value?: string | null;
  onValueChange?: (value: string) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  icon?: IconName;
  placeholder?: string;
  /** Adds a search box to the list. */
  searchable?: boolean;
  disabled?: boolean;
  /** Stands in a list without options. */
  emptyText?: string;
}

/** A field that shows the chosen option and opens the list of all. */
export function Select({
  label,
  about,
  id,
  options,
  value,
  onValueChange,
  style,
  testID,
  icon,
  placeholder = 'Select…',
  searchable = false,
  disabled = false,
  emptyText = 'Nothing matches that search.',
}: SelectProps) {
  const theme = useTheme();
  const madeId = useId();
  const { focusRing, handlers } = useHighlight();
  const [open, setOpen] = useState(false);
  const fieldId = testID ?? id ?? madeId;
  const chosen = options.find((option) => option.value === value);
  const shown = chosen?.label ?? placeholder;

  const pick = (picked: string) => {
    if (!disabled) onValueChange?.(picked);
    setOpen(false);
  };

  const field = (
    <>
      <Pressable
        testID={fieldId}
        accessibilityRole="button"
        accessibilityLabel={[label || shown, about].filter(Boolean).join(': ')}
        aria-valuetext={shown}
        aria-disabled={disabled}
        aria-expanded={open}
        disabled={disabled}
        onPress={() => setOpen(true)}
        {...handlers}
        style={[
          styles.field,
          {
            borderColor: open ? tintForeground(theme.primaryAction, theme) : theme.border,
            backgroundColor: disabled ? theme.neutralBg : theme.elevated,
          },
          disabled && styles.disabled,
          focusRing,
          style,
        ]}
      >
        {icon && <Icon name={icon} size={18} color={theme.textMuted} />}
        <ThemedText tone={chosen ? 'default' : 'muted'} style={styles.value}>
          {shown}
        </ThemedText>
        <Icon name="chevron-down" size={18} color={theme.textMuted} />
      </Pressable>
      {open && (
        <SelectList
          label={label}
          options={options}
          value={chosen?.value}
          searchable={searchable}
          emptyText={emptyText}
          testID={fieldId}
          onPick={pick}
          onClose={() => setOpen(false)}
        />
      )}
    </>
  );
  if (!label) return field;
  return (
    <View style={styles.column}>
      <ThemedText {...ONLY_SEEN} variant="label">
        {label}
      </ThemedText>
      {field}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', gap: 6 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: TOKENS.space[2],
    width: '100%',
    minHeight: TOKENS.touchTarget,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderWidth: 1,
    borderRadius: TOKENS.radius.md,
  },
  value: { flex: 1 },
  disabled: { opacity: 0.6 },
});
