import { StyleSheet, View } from 'react-native';
import { Button } from '../controls/buttons/Button';
import { TextInput } from '../controls/inputs/TextInput';
import { ThemedText } from '../controls/text/ThemedText';
import { formatUgx } from '../format/formatUgx';
import {
  type CustomizationOption,
  type CustomizationValue,
  choiceRule,
  chosenValues,
  extraPrice,
  fullText,
  isChoiceFull,
  pressChoice,
} from './customization';

interface PickerProps {
  value: CustomizationValue;
  /** Receives all choices, not only the changed one. */
  onChange: (value: CustomizationValue) => void;
  /** Draws larger buttons, and disables the others of a group once it has its maximum. */
  largeChoices?: boolean;
}

/** The choices that a buyer makes for a product: sizes, toppings, a name to engrave. */
export function CustomizationPicker({
  options,
  testID,
  ...picker
}: PickerProps & { options: CustomizationOption[]; testID?: string }) {
  if (options.length === 0) return null;
  return (
    <View testID={testID} style={styles.groups}>
      {options.map((option) =>
        option.type === 'TEXT' ? (
          <TypedChoice key={option.key} option={option} {...picker} />
        ) : (
          <ValueChoice key={option.key} option={option} {...picker} />
        ),
      )}
    </View>
  );
}

function TypedChoice({ option, value, onChange }: PickerProps & { option: CustomizationOption }) {
  const { key, label, required, max_length } = option;
  const typed = typeof value[key] === 'string' ? value[key] : '';
  return (
    <TextInput
      testID={`option-${key}`}
      label={required ? `${label} (required)` : label}
      value={typed}
      maxLength={max_length ?? undefined}
      helperText={fullText(typed, max_length)}
      onChangeText={(text) => onChange({ ...value, [key]: text })}
    />
  );
}

function ValueChoice({ option, value, onChange, largeChoices }: PickerProps & { option: CustomizationOption }) {
  const { key, label, values } = option;
  const chosen = chosenValues(option, value);
  const isFull = largeChoices && isChoiceFull(option, chosen);
  return (
    <View testID={`option-${key}`} style={styles.group}>
      <ThemedText variant="caption" tone="muted">
        {label} ({choiceRule(option)})
      </ThemedText>
      <View style={styles.values}>
        {values?.map((name) => {
          const isChosen = chosen.includes(name);
          const price = extraPrice(option, name);
          return (
            <Button
              key={name}
              testID={`option-${key}-${name}`}
              size={largeChoices ? 'lg' : 'sm'}
              variant={isChosen ? 'primary' : 'secondary'}
              selected={isChosen}
              disabled={isFull && !isChosen}
              onPress={() => onChange(pressChoice(option, value, name))}
            >
              {price === 0 ? name : `${name} (+${formatUgx(price)})`}
            </Button>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  groups: { gap: 8 },
  group: { gap: 4 },
  values: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
});
