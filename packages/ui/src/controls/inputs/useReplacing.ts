import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, type TextInputProps } from 'react-native';

interface ReplacingProps extends Pick<TextInputProps, 'onFocus' | 'onBlur' | 'onChangeText' | 'onSelectionChange'> {
  value: string;
  /** False: it was typed just now, and a tap puts the cursor into it. */
  isStanding?: boolean;
}

/** For a text field: what is typed takes the place of what stands there. A second tap puts the cursor into the text. */
export function useReplacing({
  value,
  isStanding = true,
  onFocus,
  onBlur,
  onChangeText,
  onSelectionChange,
}: ReplacingProps) {
  // Not `selectTextOnFocus`: Android selects everything again whenever the field is laid out, also between two keys.
  const [selectsAll, setSelectsAll] = useState(false);
  /** What was typed and is not drawn yet. On phones, the field keeps the focus while a button beside it is tapped. */
  const typed = useRef<Set<string>>(undefined);
  const meet = useEffectEvent((text: string) => {
    if (typed.current && !typed.current.delete(text)) setSelectsAll(isStanding);
  });
  useEffect(() => meet(value), [value]);
  /** The phone has closed the keyboard, and the field kept the focus: the next tap brings no other. */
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
    setSelectsAll(isStanding && value !== '');
  };
  const beginAgain = () => {
    if (isLeft.current) begin();
  };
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
    // Where the cursor stands there already, a tap moves nothing.
    onPress: beginAgain,
    onSelectionChange: (event) => {
      // A tap reports first where it has put the cursor.
      const { start, end } = event.nativeEvent.selection;
      if (start === 0 && end === value.length) setSelectsAll(false);
      else beginAgain();
      onSelectionChange?.(event);
    },
    onChangeText: (text) => {
      // The phone brings the keyboard back by itself, as after a look at another app.
      isLeft.current = false;
      typed.current?.add(text);
      setSelectsAll(false);
      onChangeText?.(text);
    },
  } satisfies TextInputProps;
}
