import { type ComponentPropsWithRef, type ReactNode, useId, useState } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '../../theme/ThemeProvider';
import { tintForeground } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';
import { TYPE } from '../../theme/typeScale';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/iconNames';
import { LabelledField } from './LabelledField';
import { PlainTextInput } from './PlainTextInput';
import { plainDigits } from './plainDigits';

interface TextInputProps extends ComponentPropsWithRef<typeof PlainTextInput> {
  label?: string;
  helperText?: string;
  /** Takes the place of the helper text. */
  error?: string;
  /**
   * Why the text can't be taken. Shown as an error once the user has left the field, since half a text is no mistake
   * yet.
   */
  problem?: string;
  icon?: IconName;
  /** Stands at the end of the field, such as a button that shows the password. */
  trailing?: ReactNode;
}

/** A text field with its label above and a hint or an error below. `style` is for the field alone. */
export function TextInput({
  label,
  helperText,
  error: given,
  problem,
  icon,
  trailing,
  id,
  editable = true,
  multiline,
  style,
  onChangeText,
  onFocus,
  onBlur,
  ...rest
}: TextInputProps) {
  const theme = useTheme();
  const madeId = useId();
  const labelId = `${madeId}label`;
  // In place of the `accessibilityLabel` of a field, Android reads the text in it. A label that stands beside the field
  // is read after that text.
  const isLabelled = Platform.OS !== 'web' && label && !rest.accessibilityLabel;
  const [focused, setFocused] = useState(false);
  const error = given || (focused ? undefined : problem);
  const accent = tintForeground(theme.primaryAction, theme);
  // A phone closes the keyboard of a field that is disabled, as during a save. The field in use therefore stays
  // enabled, and takes no text meanwhile.
  const enabled = editable || focused;
  const framed = Boolean(icon || trailing);
  const isNumber = /^(num|dec|tel|phone)/.test(rest.inputMode ?? rest.keyboardType ?? '');

  const frame = [
    styles.frame,
    { backgroundColor: theme.elevated, borderColor: error ? theme.alert : focused ? accent : theme.border },
    !editable && styles.readOnly,
  ];
  const field = (
    <PlainTextInput
      testID={id ?? madeId}
      editable={enabled}
      aria-disabled={!enabled}
      multiline={multiline}
      {...(isLabelled ? { accessibilityLabelledBy: labelId } : { accessibilityLabel: label })}
      accessibilityHint={error || helperText}
      placeholderTextColor={theme.textMuted}
      {...rest}
      onChangeText={(text) => editable && onChangeText?.(isNumber ? plainDigits(text) : text)}
      onFocus={(event) => {
        setFocused(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocused(false);
        onBlur?.(event);
      }}
      style={[
        styles.text,
        { color: theme.text },
        framed ? styles.bare : [frame, styles.padded, multiline && styles.multiline, style],
      ]}
    />
  );

  return (
    <LabelledField label={label} labelId={labelId} helperText={helperText} error={error}>
      {framed ? (
        <View style={[frame, styles.row, style as StyleProp<ViewStyle>]}>
          {icon && <Icon name={icon} size={18} color={focused ? accent : theme.textMuted} />}
          {field}
          {trailing}
        </View>
      ) : (
        field
      )}
    </LabelledField>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', minHeight: TOKENS.touchTarget, borderWidth: 1, borderRadius: TOKENS.radius.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  // The coloured border shows the focus, in place of the browser's own ring.
  text: {
    fontFamily: TOKENS.fontFamily,
    fontSize: TYPE.body.fontSize,
    // Browsers cut off the tails of letters such as "g" otherwise. Android doesn't, and with a line height the text
    // would jump there at the first letter.
    lineHeight: Platform.OS === 'web' ? TYPE.body.lineHeight : undefined,
    paddingVertical: 10,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  padded: { paddingHorizontal: 12 },
  bare: { flex: 1, minWidth: 0, paddingHorizontal: 0 },
  multiline: { minHeight: 96, textAlignVertical: 'top' },
  readOnly: { opacity: 0.6 },
});
