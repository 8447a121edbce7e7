import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PlainTextInput } from '../../../controls/inputs/PlainTextInput';
import { accentOf } from '../../../theme/accentOf';
import { useTheme } from '../../../theme/ThemeProvider';
import { tintForeground } from '../../../theme/tints';
import { TOKENS } from '../../../theme/tokens';
import { textStyle } from '../../../theme/typeScale';
import { FooterNote } from '../../thread/footer/FooterNote';
import { SendButton } from './SendButton';
import { useGrowingInput } from './useGrowingInput';
import { composing } from './useIsComposing';

interface ChatComposerProps {
  value: string;
  onChangeText: (text: string) => void;
  /** Called only when sending is allowed. */
  onSend: () => void;
  placeholder?: string;
  /** Spoken name of the box. Left out, it is the placeholder. */
  label?: string;
  sendLabel?: string;
  inputTestID?: string;
  sendTestID?: string;
  /** A message is on its way. */
  busy?: boolean;
  disabled?: boolean;
  /** Ignores what is typed. Unlike `disabled`, it neither dims the box nor closes the keyboard. */
  lockInput?: boolean;
  /** The user can type, but not send. */
  sendBlocked?: boolean;
  /** For a message of photos alone. */
  canSendEmpty?: boolean;
  maxLength?: number;
  /** Controls before the box. */
  leading?: ReactNode;
  /** Larger type and touch targets. */
  comfortable?: boolean;
}

/** The box in which a message is written. It sends nothing itself. */
export function ChatComposer(props: ChatComposerProps) {
  const { value, placeholder, busy = false, disabled = false, lockInput = false, comfortable = false } = props;
  const theme = useTheme();
  const { width, fontScale } = useWindowDimensions();
  const [focused, setFocused] = useState(false);
  const noteFocus = (isFocused: boolean) => {
    setFocused(isFocused);
    composing.note(isFocused);
  };
  useEffect(() => () => composing.note(false), []);
  const stacked = comfortable && (width < 340 || fontScale > 1.25);
  const allowed = canSend(props);
  const send = () => {
    if (allowed) props.onSend();
  };
  const lineHeight = (comfortable ? 24 : 22) * fontScale;
  const minHeight = comfortable ? Math.max(44, Math.ceil(lineHeight) + 20) : Math.max(40, Math.ceil(lineHeight) + 10);
  const { style: boxHeight, ...growing } = useGrowingInput({
    value,
    minHeight,
    maxHeight: Math.max(132, minHeight),
    onSubmit: send,
  });

  const input = (
    <PlainTextInput
      testID={props.inputTestID}
      multiline
      value={value}
      // A phone closes the keyboard over a field that can't be edited: a short lock only ignores what is typed.
      onChangeText={(text) => !lockInput && props.onChangeText(text)}
      editable={!disabled}
      maxLength={props.maxLength}
      placeholder={placeholder}
      placeholderTextColor={theme.textMuted}
      accessibilityLabel={props.label ?? placeholder}
      onFocus={() => noteFocus(true)}
      onBlur={() => noteFocus(false)}
      {...growing}
      style={[
        styles.input,
        comfortable && styles.largeInput,
        stacked ? styles.stackedInput : styles.rowInput,
        { color: theme.text, paddingVertical: (minHeight - lineHeight) / 2 },
        boxHeight,
      ]}
    />
  );
  const sendButton = (
    <SendButton
      label={props.sendLabel ?? 'Send'}
      enabled={allowed}
      busy={busy}
      comfortable={comfortable}
      onPress={send}
      testID={props.sendTestID}
    />
  );

  const borderColor = focused ? tintForeground(accentOf(theme), theme) : theme.border;
  // Above a keyboard there may be room for one line only: the rest scrolls inside.
  const lowest = minHeight + EDGES + (stacked ? TOKENS.touchTarget : 0);
  const box = [
    styles.box,
    { minHeight: lowest, backgroundColor: theme.elevated, borderColor },
    disabled && styles.disabled,
  ];
  // A phone cuts off a pasted text that is too long, and does not say so.
  const isFull = props.maxLength !== undefined && value.length >= props.maxLength;
  return (
    <>
      {isFull && <FooterNote urgent text="No more fits into this message. Write the rest in the next one." />}
      {stacked ? (
        <View style={box}>
          {input}
          <View style={[styles.row, styles.spread]}>
            <View style={styles.row}>{props.leading}</View>
            {sendButton}
          </View>
        </View>
      ) : (
        <View style={[box, styles.row]}>
          {props.leading}
          {input}
          {sendButton}
        </View>
      )}
    </>
  );
}

interface SendState {
  value: string;
  busy?: boolean;
  disabled?: boolean;
  lockInput?: boolean;
  sendBlocked?: boolean;
  canSendEmpty?: boolean;
}

function canSend({ value, busy, disabled, lockInput, sendBlocked, canSendEmpty }: SendState): boolean {
  if (busy || disabled || lockInput || sendBlocked) return false;
  return Boolean(canSendEmpty) || value.trim() !== '';
}

/** What the box adds to the height of its text: padding, border, and the margin of the text. */
const EDGES = 12;

const styles = StyleSheet.create({
  box: { flexShrink: 1, padding: 3, borderWidth: 1, borderRadius: 24 },
  disabled: { opacity: 0.6 },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 4 },
  spread: { justifyContent: 'space-between' },
  // The border of the composer shows the focus, in place of the browser's own ring.
  input: {
    ...textStyle('body'),
    paddingHorizontal: TOKENS.space[3],
    textAlignVertical: 'top',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  largeInput: { fontSize: 17, lineHeight: 24 },
  rowInput: { flex: 1, minWidth: 0, marginVertical: 2 },
  stackedInput: { flexShrink: 1, width: '100%' },
});
