/*
 * Draws the options of a dish as controlled fields: a text input for a note, and rows to press for
 * options with values. Nothing is kept here. Each change goes up through `onChange` as a complete
 * set of choices, and comes back down as `value`.
 */
import { formatUgx, Stack, TextInput, ThemedText } from '@marevo/ui';
import { chosenValues, extraPrice, fullText, isChoiceFull, pressChoice } from '@marevo/ui/choices';
import { View } from 'react-native';
import {
  type MealChoices,
  type MealOption,
  mealChoiceBounds,
  mealChoiceRequired,
} from '../../records/restaurants/mealOption';
import { MealValueRow } from './MealValueRow';
import { MAX_NOTE_LENGTH } from './mealChoiceProblem';

interface PickerProps {
  value: MealChoices;
  /** Receives all choices, not only the changed one. */
  onChange: (value: MealChoices) => void;
  disabled?: boolean;
}

/** The choices for a dish, as large rows for a quick tap beside the customer. */
export function MealChoicePicker({
  options,
  testID,
  ...picker
}: PickerProps & { options: readonly MealOption[]; testID?: string }) {
  return (
    <Stack testID={testID}>
      {options.map((option) =>
        option.type === 'TEXT' ? (
          <Note key={option.key} option={option} {...picker} />
        ) : (
          <Values key={option.key} option={option} {...picker} />
        ),
      )}
    </Stack>
  );
}

type OptionProps = PickerProps & { option: MealOption };

function Note({ option: { key, label, required, max_length }, value, onChange, disabled }: OptionProps) {
  // An entry that isn't a string, or that is absent, shows as an empty field.
  const typed = typeof value[key] === 'string' ? value[key] : '';
  // The same fallback as in `mealChoiceProblem`, so the field and the check agree on the longest
  // note.
  const most = max_length ?? MAX_NOTE_LENGTH;
  return (
    <TextInput
      testID={`option-${key}`}
      label={required ? label : `${label} (optional)`}
      value={typed}
      maxLength={most}
      helperText={fullText(typed, most)}
      editable={!disabled}
      onChangeText={(text) => onChange({ ...value, [key]: text })}
    />
  );
}

function Values({ option, value, onChange, disabled = false }: OptionProps) {
  const { key, label, values } = option;
  const chosen = chosenValues(option, value);
  const isFull = isChoiceFull(option, chosen);
  // Only a required option with room for one value acts as a radio group. An optional one keeps
  // checkboxes, since its value may also be left out.
  const isOneOf = mealChoiceBounds(option).most === 1 && mealChoiceRequired(option);
  return (
    <View testID={`option-${key}`} accessibilityRole={isOneOf ? 'radiogroup' : undefined} accessibilityLabel={label}>
      <Stack gap={2}>
        <Stack gap={0}>
          <ThemedText variant="subheading" accessibilityRole="header">
            {label}
          </ThemedText>
          <ThemedText variant="bodySmall" tone="muted">
            {mealChoiceHint(option)}
          </ThemedText>
        </Stack>
        {values?.map((name) => {
          const price = extraPrice(option, name);
          // Once the option is full, only the values not yet chosen are disabled, so a chosen one
          // can still be pressed.
          const isChosen = chosen.includes(name);
          return (
            <MealValueRow
              key={name}
              testID={`option-${key}-${name}`}
              role={isOneOf ? 'radio' : 'checkbox'}
              name={name}
              extra={price ? formatUgx(price) : undefined}
              chosen={isChosen}
              disabled={disabled || (isFull && !isChosen)}
              onPress={() => onChange(pressChoice(option, value, name))}
            />
          );
        })}
      </Stack>
    </View>
  );
}

function mealChoiceHint(option: MealOption): string {
  // With bounds of 1 and 1 the hint is "Choose 1", and with 1 and 3 "Choose 1 to 3". With 0 and 1
  // it is "Choose one or skip", and with 0 and 2 "Choose up to 2 or skip". Equal bounds must be
  // tested first, or the first case would read "Choose 1 to 1".
  const { least, most } = mealChoiceBounds(option);
  if (least === most) return `Choose ${least}`;
  if (least > 0) return `Choose ${least} to ${most}`;
  return most === 1 ? 'Choose one or skip' : `Choose up to ${most} or skip`;
}
