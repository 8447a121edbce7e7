import { useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextInput, View, type ViewStyle } from 'react-native';
import { useTheme } from '../../theme/ThemeProvider';
import { tintForeground } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';
import { textStyle } from '../../theme/typeScale';
import { Icon } from '../icons/Icon';
import { ClearSearch } from './ClearSearch';
import { PlainTextInput } from './PlainTextInput';
import { plainDigits } from './plainDigits';
import { useReplacing } from './useReplacing';

interface SearchFieldProps {
  value: string;
  onChangeText: (text: string) => void;
  /** Called by the keyboard's search key. */
  onSubmit?: () => void;
  /**
   * The field narrows a list with each letter, so the user goes on typing behind what stands there. By default, any
   * field without `onSubmit` does.
   */
  narrows?: boolean;
  /**
   * Changes with each search: words that were typed since stay when the user comes back to the field. Not for a field
   * that searches by itself while people type.
   */
  search?: string | number;
  label: string;
  /** The label when not given. */
  placeholder?: string;
  autoFocus?: boolean;
  testID?: string;
  id?: string;
  style?: StyleProp<ViewStyle>;
}

/** A search box on one line. The words of the next search take the place of the last ones. */
export function SearchField({
  value,
  onChangeText,
  onSubmit,
  narrows = onSubmit === undefined,
  search,
  label,
  placeholder = label,
  autoFocus,
  testID,
  id,
  style,
}: SearchFieldProps) {
  const theme = useTheme();
  const field = useRef<TextInput>(null);
  const [focused, setFocused] = useState(false);
  /** The search after which the user has typed something. */
  const [typedAfter, setTypedAfter] = useState<string | number>();
  const accent = tintForeground(theme.primaryAction, theme);
  const replacing = useReplacing({
    value,
    isStanding: !narrows && (search === undefined || search !== typedAfter),
    onChangeText: (text) => {
      setTypedAfter(search);
      onChangeText(text);
    },
    onFocus: () => setFocused(true),
    onBlur: () => setFocused(false),
  });

  return (
    <View
      style={[styles.row, { backgroundColor: theme.elevated, borderColor: focused ? accent : theme.border }, style]}
    >
      <Icon name="search" size={18} color={focused ? accent : theme.textMuted} />
      <PlainTextInput
        ref={field}
        id={id}
        testID={testID}
        {...replacing}
        // People look for orders by a number that they have copied, which may bring invisible marks.
        onChangeText={(text) => replacing.onChangeText(plainDigits(text))}
        onSubmitEditing={() => onSubmit?.()}
        accessibilityLabel={label}
        placeholder={placeholder}
        placeholderTextColor={theme.textMuted}
        returnKeyType="search"
        autoCapitalize="none"
        autoCorrect={false}
        autoFocus={autoFocus}
        style={[textStyle('body'), styles.text, { color: theme.text }]}
      />
      <ClearSearch field={field} value={value} onChangeText={onChangeText} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    flexGrow: 1,
    flexShrink: 1,
    gap: 8,
    // In a column, growing and shrinking would change the height.
    minHeight: TOKENS.touchTarget,
    maxHeight: TOKENS.touchTarget,
    minWidth: 160,
    paddingLeft: 12,
    paddingRight: 4,
    borderWidth: 1,
    borderRadius: TOKENS.radius.md,
  },
  // The coloured border shows the focus, in place of the browser's own ring.
  text: { flex: 1, minWidth: 0, alignSelf: 'stretch', paddingVertical: 0, outlineStyle: 'solid', outlineWidth: 0 },
});
