import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { TextInput } from './TextInput';

interface CountInputProps extends ComponentProps<typeof TextInput> {
  /** As typed. `typedCount` reads a number when it is used. */
  value: string;
  /** False: it was typed just now, and a tap puts the cursor into it. */
  isStanding?: boolean;
}

/**
 * A field for a number that stands there already without having been typed, or for a date or name that does: what is
 * typed takes its place, so that nobody gets 13 in place of 3. A second tap puts the cursor into the text.
 */
export function CountInput({
  value,
  inputMode = 'numeric',
  isStanding = true,
  onFocus,
  onBlur,
  onChangeText,
  onSelectionChange,
  ...rest
}: CountInputProps) {
  // Not `selectTextOnFocus`: Android selects everything again whenever the field is laid out, also between two keys.
  const [selectsAll, setSelectsAll] = useState(false);
  /** What was typed and is not drawn yet. On phones, the field keeps the focus while a button beside it is tapped. */
  const typed = useRef<Set<string>>(undefined);
  useEffect(() => {
    if (typed.current && !typed.current.delete(value)) setSelectsAll(true);
  }, [value]);
  return (
    <TextInput
      {...rest}
      value={value}
      inputMode={inputMode}
      selection={selectsAll ? { start: 0, end: value.length } : undefined}
      onFocus={(event) => {
        typed.current = new Set();
        setSelectsAll(isStanding && value !== '');
        onFocus?.(event);
      }}
      onBlur={(event) => {
        typed.current = undefined;
        setSelectsAll(false);
        onBlur?.(event);
      }}
      onSelectionChange={(event) => {
        // A tap reports first where it has put the cursor.
        const { start, end } = event.nativeEvent.selection;
        if (start === 0 && end === value.length) setSelectsAll(false);
        onSelectionChange?.(event);
      }}
      onChangeText={(text) => {
        typed.current?.add(text);
        setSelectsAll(false);
        onChangeText?.(text);
      }}
    />
  );
}
