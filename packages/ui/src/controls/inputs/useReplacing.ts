import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, Platform, type TextInputProps } from 'react-native';

interface ReplacingProps extends Pick<TextInputProps, 'onFocus' | 'onBlur' | 'onChangeText' | 'onSelectionChange'> {
  value: string;
  /** False if the user has only just typed the value: a tap then puts the cursor into it. */
  isStanding?: boolean;
  /** For a short number: a second tap selects it again, or whoever corrects 5 to 12 would get 512. */
  selectsAgain?: boolean;
}

/** For a text field: what is typed takes the place of what stands there. A second tap puts the cursor into the text. */
export function useReplacing({
  value,
  isStanding = true,
  selectsAgain = false,
  onFocus,
  onBlur,
  onChangeText,
  onSelectionChange,
}: ReplacingProps) {
  // Not `selectTextOnFocus`: Android selects everything again whenever the field is laid out, also between two keys.
  const [selectsAll, setSelectsAll] = useState(false);
  /**
   * What was typed and is not drawn yet. Any other new value comes from elsewhere, such as a button beside the field,
   * which on phones keeps the focus.
   */
  const typed = useRef<Set<string>>(undefined);
  const meet = useEffectEvent((text: string) => {
    if (typed.current && !typed.current.delete(text)) setSelectsAll(isStanding);
  });
  useEffect(() => meet(value), [value]);
  /**
   * Whether the phone has closed the keyboard while the field kept the focus: the next tap then brings no `onFocus`.
   */
  const isLeft = useRef(false);
  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidHide', () => {
      isLeft.current = typed.current !== undefined;
    });
    return () => subscription.remove();
  }, []);
  const begin = () => {
    isLeft.current = false;
    typed.current = new Set();
    setSelectsAll((isStanding || selectsAgain) && value !== '');
  };
  const beginAgain = () => {
    if (isLeft.current) begin();
  };
  const onPress = selectsAgain ? begin : beginAgain;
  return {
    value,
    selection: selectsAll ? { start: 0, end: value.length } : undefined,
    onFocus: (event) => {
      begin();
      onFocus?.(event);
    },
    onBlur: (event) => {
      typed.current = undefined;
      isLeft.current = false;
      setSelectsAll(false);
      onBlur?.(event);
    },
    // If the cursor stands there already, a tap brings no `onSelectionChange`.
    onPress,
    // Browsers know no `onPress` of a text field.
    ...(Platform.OS === 'web' && selectsAgain && { onClick: onPress }),
    onSelectionChange: (event) => {
      // After a tap, the phone first reports where it has put the cursor, and only then the selection.
      const { start, end } = event.nativeEvent.selection;
      if (start === 0 && end === value.length) setSelectsAll(false);
      else beginAgain();
      onSelectionChange?.(event);
    },
    onChangeText: (text) => {
      // Letters may come without a tap: after a look at another app, the phone brings the keyboard back by itself.
      isLeft.current = false;
      typed.current?.add(text);
      setSelectsAll(false);
      onChangeText?.(text);
    },
  } satisfies TextInputProps;
}
