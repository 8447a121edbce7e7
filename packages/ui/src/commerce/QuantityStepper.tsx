import { useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../controls/icons/Icon';
import type { IconName } from '../controls/icons/iconNames';
import { Pressable } from '../controls/Pressable';
import { KeptLine } from '../controls/text/KeptLine';
import { ThemedText } from '../controls/text/ThemedText';
import { useHasChanged } from '../controls/useHasChanged';
import { useHighlight } from '../controls/useHighlight';
import { IntoView } from '../layout/IntoView';
import { RowContext } from '../surroundings/RowContext';
import { useTheme } from '../theme/ThemeProvider';
import { TOKENS } from '../theme/tokens';
import { QuantityField } from './QuantityField';

interface QuantityStepperProps {
  value: number;
  onChange: (value: number) => void;
  min?: number;
  max?: number;
  /** How many items make a group, if they are sold only in groups. */
  step?: number;
  /** The number can be typed, too. Not where each change is sent: half a number would go out. */
  canType?: boolean;
  /** What the minus and the plus button are called. */
  stepLabels?: readonly [less: string, more: string];
  /** Names the item to screen readers. */
  itemLabel?: string;
  disabled?: boolean;
  /** Removes the item. At the minimum, the minus button becomes a remove button. */
  onBelowMin?: () => void;
  testID?: string;
  valueTestID?: string;
}

/** A quantity between a minus and a plus button. It never changes the quantity itself: the caller does. */
export function QuantityStepper({
  value,
  onChange,
  min = 1,
  max,
  step = 1,
  canType = false,
  stepLabels: [less, more] = ['Decrease quantity', 'Increase quantity'],
  itemLabel,
  disabled = false,
  onBelowMin,
  testID,
  valueTestID,
}: QuantityStepperProps) {
  const { border } = useTheme();
  const hasChanged = useHasChanged(value);
  const atMin = value - step < min;
  const atMax = max !== undefined && value + step > max;
  const label = itemLabel ? `Quantity ${value} of ${itemLabel}` : `Quantity ${value}`;
  /** The last number that was typed, before it was brought within the bounds. */
  const [typed, setTyped] = useState<number>();
  const isCut = max !== undefined && typed !== undefined && typed > max && value === max;
  return (
    <>
      <View testID={testID} style={[styles.stepper, useContext(RowContext).control, { borderColor: border }]}>
        {atMin && onBelowMin ? (
          <StepButton
            icon="trash"
            label={itemLabel ? `Remove ${itemLabel}` : 'Remove'}
            disabled={disabled}
            onPress={onBelowMin}
          />
        ) : (
          <StepButton
            icon="minus"
            label={less}
            hint={itemLabel}
            disabled={disabled || atMin}
            onPress={() => onChange(value - step)}
          />
        )}
        {canType ? (
          <QuantityField
            value={value}
            min={min}
            isCut={isCut}
            label={label}
            isSpoken={hasChanged}
            disabled={disabled}
            id={valueTestID}
            onType={(next) => {
              setTyped(next);
              onChange(Math.min(Math.max(next, min), max ?? next));
            }}
          />
        ) : (
          <ThemedText
            // A text that becomes a live region while it changes would be read out twice.
            key={hasChanged ? 'changed' : 'first'}
            variant="numeric"
            testID={valueTestID}
            accessibilityLabel={label}
            accessibilityLiveRegion={hasChanged ? 'polite' : 'none'}
            style={styles.value}
          >
            {value}
          </ThemedText>
        )}
        <StepButton
          icon="plus"
          label={more}
          hint={itemLabel}
          disabled={disabled || atMax}
          onPress={() => onChange(value + step)}
        />
      </View>
      {/* Its room is kept from the first digit on, so that nothing moves under the finger. It is there before, unseen:
          otherwise it would not come into view for a number that is pasted. */}
      {canType && max !== undefined && (
        <View style={typed === undefined ? styles.none : styles.line}>
          <IntoView on={Number(isCut)}>
            <KeptLine small>{isCut && `No more than ${max} at once.`}</KeptLine>
          </IntoView>
        </View>
      )}
    </>
  );
}

interface StepButtonProps {
  icon: IconName;
  label: string;
  /** Said after the label. */
  hint?: string;
  disabled: boolean;
  onPress: () => void;
}

function StepButton({ icon, label, hint, disabled, onPress }: StepButtonProps) {
  const { neutralBg } = useTheme();
  const { hovered, focusRing, handlers } = useHighlight();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={hint}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      {...handlers}
      hitSlop={BORDER}
      style={({ pressed }) => [
        styles.button,
        (pressed || hovered) && !disabled && { backgroundColor: neutralBg },
        disabled && styles.disabled,
        focusRing,
      ]}
    >
      <Icon name={icon} size={18} />
    </Pressable>
  );
}

const BORDER = 1;

/** With the border around them, the buttons are as high as a `Button`. */
const SIDE = TOKENS.touchTarget - 2 * BORDER;

const styles = StyleSheet.create({
  stepper: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    borderWidth: BORDER,
    borderRadius: TOKENS.radius.pill,
  },
  button: {
    width: SIDE,
    height: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: TOKENS.radius.pill,
  },
  disabled: { opacity: 0.4 },
  value: { minWidth: 28, textAlign: 'center' },
  // In a row that wraps, the line stands below the stepper.
  line: { width: '100%' },
  none: { display: 'none' },
});
