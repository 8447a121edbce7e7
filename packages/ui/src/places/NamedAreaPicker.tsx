import { useState } from 'react';
import { Button } from '../controls/buttons/Button';
import { Select } from '../controls/inputs/Select';
import { TextInput } from '../controls/inputs/TextInput';
import { ThemedText } from '../controls/text/ThemedText';
import { Stack } from '../layout/Stack';

interface NamedAreaPickerProps {
  units: readonly { name: string }[];
  value: string;
  onChange: (name: string) => void;
  disabled?: boolean;
  label?: string;
  /** The list is still on its way. */
  loading?: boolean;
  onRetry?: () => unknown;
}

/** Names a district or city, from a list or in the user's own words. */
export function NamedAreaPicker({
  units,
  value,
  onChange,
  disabled = false,
  label = 'District or city',
  loading = false,
  onRetry,
}: NamedAreaPickerProps) {
  const [isTyping, setIsTyping] = useState(false);
  const hasList = units.length > 0;
  // A list that arrives meanwhile must not take the field away.
  const startTyping = () => setIsTyping(true);
  return (
    <Stack gap={2}>
      {hasList && !isTyping ? (
        <Select
          searchable
          label={label}
          icon="location"
          placeholder="Choose a place"
          options={areaOptions(units, value)}
          value={value}
          onValueChange={onChange}
          disabled={disabled}
        />
      ) : (
        <TextInput
          label={label}
          value={value}
          onFocus={startTyping}
          onChangeText={(name) => {
            startTyping();
            onChange(name);
          }}
          editable={!disabled}
          maxLength={80}
        />
      )}
      {hasList && (
        <Button size="sm" variant="secondary" about={label} disabled={disabled} onPress={() => setIsTyping(!isTyping)}>
          {isTyping ? 'Choose from list' : 'My place is not listed'}
        </Button>
      )}
      {!hasList && loading && <ThemedText tone="muted">Loading places… You can type the name.</ThemedText>}
      {!hasList && !loading && onRetry && (
        <Button size="sm" variant="secondary" disabled={disabled} onPress={() => void onRetry()}>
          Load places again
        </Button>
      )}
    </Stack>
  );
}

const collator = new Intl.Collator();

/** Each name once. One that was typed stands first, so that it still shows as chosen. */
function areaOptions(units: readonly { name: string }[], value: string) {
  const names = [...new Set(units.map(({ name }) => name))].sort(collator.compare);
  const isOwn = value.trim() !== '' && !names.includes(value);
  return (isOwn ? [value, ...names] : names).map((name) => ({ value: name, label: name }));
}
