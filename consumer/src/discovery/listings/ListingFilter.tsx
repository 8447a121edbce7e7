/*
 * Draws one filter with controls that fit its type: two fields for a range, or else a text field,
 * a single chip or a list of chips. The parent owns the values; each control reads them under the
 * filter's own parameter names and sends the changed values up through onChange. The state held
 * here concerns long option lists: whether one is open, and what was chosen when it first
 * appeared.
 */
import { AmountInput, Button, formatNumber, formatUgx, Row, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FilterDefinition, FilterValues } from '../../records/discovery/filterDefinition';
import { Chip } from '../../search/Chip';
import { chosenOptions, textFilterLength, withOptionPressed, withValue } from '../filters/filterValues';

interface ListingFilterProps {
  filter: FilterDefinition;
  values: FilterValues;
  onChange: (values: FilterValues) => void;
}

/** One filter in the card of choices. */
export function ListingFilter(props: ListingFilterProps) {
  const { label, unit } = props.filter;
  return (
    <Stack gap={2}>
      <ThemedText variant="subheading">{unit ? `${label} (${unit})` : label}</ThemedText>
      {props.filter.type === 'RANGE' ? <Bounds {...props} /> : <Choice {...props} />}
    </Stack>
  );
}

function Bounds({ filter, values, onChange }: ListingFilterProps) {
  const { key, label, min, max, param_min, param_max } = filter;
  const shown = (bound: number) => (key === 'price' ? formatUgx(bound) : formatNumber(bound));
  // Only undefined leaves out the hint, so a lowest price of 0 still reads "From (lowest UGX 0)".
  const bounds = [
    { param: param_min, name: 'From', hint: min === undefined ? '' : ` (lowest ${shown(min)})` },
    { param: param_max, name: 'To', hint: max === undefined ? '' : ` (highest ${shown(max)})` },
  ];
  return (
    <Row align="flex-end">
      {bounds.map(({ param, name, hint }) => {
        // A bound without a parameter has no place among the values, so it gets no field; the
        // other bound can still show.
        if (!param) return null;
        const shared = {
          label: name + hint,
          accessibilityLabel: `${label}: ${name}${hint}`,
          value: values[param] ?? '',
        };
        // An unfinished number isn't held back here: "1,0" in a price field goes up, and the range
        // check in FilterCard then shows its message and turns the button off.
        const set = (text: string) => onChange(withValue(values, param, text));
        return (
          <View key={param} style={styles.bound}>
            {key === 'price' ? (
              <AmountInput cents {...shared} helperText="" onChange={set} />
            ) : (
              <TextInput {...shared} keyboardType="numeric" onChangeText={(text) => set(text.trim())} />
            )}
          </View>
        );
      })}
    </Row>
  );
}

function Choice({ filter, values, onChange }: ListingFilterProps) {
  const { type, label, param, options } = filter;
  // Without a parameter there is no place to keep the choice, so just the heading from
  // ListingFilter remains.
  if (!param) return null;
  if (type === 'TEXT') {
    return (
      <TextInput
        accessibilityLabel={label}
        maxLength={textFilterLength(param)}
        value={values[param] ?? ''}
        onChangeText={(text) => onChange(withValue(values, param, text))}
      />
    );
  }
  if (type === 'TOGGLE') {
    // Only the text "true" counts as on. Switching off passes undefined rather than "false", which
    // would be a value of its own.
    const isOn = values[param] === 'true';
    const toggle = () => onChange(withValue(values, param, isOn ? undefined : 'true'));
    return (
      <Row>
        <Chip label={label} selected={isOn} onPress={toggle} />
      </Row>
    );
  }
  // Types other than RANGE, TEXT and TOGGLE end here as option chips. Reading the chosen options
  // and pressing one get the same type and parameter, so that both treat the stored value alike.
  const list = { type, param };
  return (
    <Options
      label={label}
      options={options ?? []}
      chosen={chosenOptions(values, list)}
      onPress={(value) => onChange(withOptionPressed(values, list, value))}
    />
  );
}

interface OptionsProps {
  label: string;
  options: NonNullable<FilterDefinition['options']>;
  chosen: readonly string[];
  onPress: (value: string) => void;
}

/** A long list begins with a few options and the chosen ones: "Show products" below it must not be far away. */
function Options({ label, options, chosen, onPress }: OptionsProps) {
  const [isOpen, setOpen] = useState(false);
  const isCut = !isOpen && options.length > LONGEST;
  // An option that was chosen at first stays in its place if the user takes it back.
  const [first] = useState(chosen);
  // An open or short list shows everything. A cut one shows an option that is among the first 6,
  // was chosen at first or is chosen now: with 20 options and the one at place 15 chosen, 7 chips
  // are drawn. The place is that in the full list, and the offered order stays.
  const isShown = (value: string, place: number) =>
    !isCut || place < FIRST || first.includes(value) || chosen.includes(value);
  return (
    <Row wrap gap={2}>
      {options
        .filter(({ value }, place) => isShown(value, place))
        .map((option) => (
          <Chip
            key={option.value}
            label={option.count != null ? `${option.label} (${option.count})` : option.label}
            selected={chosen.includes(option.value)}
            onPress={() => onPress(option.value)}
          />
        ))}
      {isCut && (
        <Button variant="secondary" size="sm" about={label} onPress={() => setOpen(true)}>
          {`See all ${options.length}`}
        </Button>
      )}
    </Row>
  );
}

/**
 * Cutting starts at 8 options and keeps 6, so with nothing chosen the button stands for at least
 * two more. With 7 options, it would take the place of the one it hides.
 */
const LONGEST = 7;
const FIRST = 6;

const styles = StyleSheet.create({ bound: { flex: 1 } });
