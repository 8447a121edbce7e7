import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CountInput } from '../controls/inputs/CountInput';
import { typedCount } from '../controls/inputs/typedCount';
import { TOKENS } from '../theme/tokens';

interface QuantityFieldProps {
  /** What counts. The field shows it after each digit. */
  value: number;
  min: number;
  /** More than the limit was typed, and `value` is that limit. */
  isCut: boolean;
  label: string;
  isSpoken: boolean;
  disabled: boolean;
  id?: string;
  /** Called with each number that is typed, also with one that is too low or too high. */
  onType: (typed: number) => void;
}

/** The number of a `QuantityStepper` that can be typed: 25 pieces would take 24 taps. */
export function QuantityField({ value, min, isCut, label, isSpoken, disabled, id, onType }: QuantityFieldProps) {
  // An emptied field counts as the least number, and says so once it is left: the user is about to type another one.
  const [isEmptied, setIsEmptied] = useState(false);
  // Phones keep the keyboard while a button beside the field is tapped.
  if (isEmptied && value !== min) setIsEmptied(false);
  const [isTyping, setIsTyping] = useState(false);
  return (
    <CountInput
      id={id}
      accessibilityLabel={label}
      accessibilityLiveRegion={isSpoken ? 'polite' : 'none'}
      value={isEmptied ? '' : String(value)}
      // Whoever types 1000 sees the limit after three digits: the last one must not take its place.
      isStanding={!isCut || !isTyping}
      selectsAgain
      editable={!disabled}
      onChangeText={(text) => {
        const typed = typedCount(text);
        if (typed === undefined) return;
        setIsTyping(true);
        setIsEmptied(typed === '');
        onType(Number(typed));
      }}
      onBlur={() => {
        setIsTyping(false);
        setIsEmptied(false);
      }}
      style={styles.field}
    />
  );
}

const styles = StyleSheet.create({
  // As high as the buttons beside it, with a line towards each of them.
  field: {
    width: 52,
    minHeight: TOKENS.touchTarget - 2,
    paddingVertical: 0,
    paddingHorizontal: 4,
    borderTopWidth: 0,
    borderBottomWidth: 0,
    borderRadius: 0,
    textAlign: 'center',
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
  },
});
