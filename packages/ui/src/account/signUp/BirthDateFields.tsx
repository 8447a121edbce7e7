import { StyleSheet, View } from 'react-native';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { Icon } from '../../controls/icons/Icon';
import { Select } from '../../controls/inputs/Select';
import { ThemedText } from '../../controls/text/ThemedText';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { useTheme } from '../../theme/ThemeProvider';
import { AGE_RULE, type BirthDateParts, birthDateYears, MONTH_NAMES } from './birthDate';

interface BirthDateFieldsProps {
  value: BirthDateParts;
  onChange: (part: Partial<BirthDateParts>) => void;
  error?: string;
  disabled: boolean;
}

const asOption = (text: string) => ({ value: text, label: text });
const DAYS = Array.from({ length: 31 }, (_, index) => asOption(String(index + 1)));
const MONTHS = MONTH_NAMES.map((label, index) => ({ value: String(index + 1), label }));

export function BirthDateFields({ value, onChange, error, disabled }: BirthDateFieldsProps) {
  const { textMuted } = useTheme();
  const parts = [
    { part: 'day', label: 'Day', placeholder: 'Choose day', options: DAYS },
    { part: 'month', label: 'Month', placeholder: 'Choose month', options: MONTHS },
    {
      part: 'year',
      label: 'Year',
      placeholder: 'Choose year',
      options: birthDateYears().map(asOption),
      searchable: true,
    },
  ] as const;
  return (
    <Stack gap={2} testID="registration-dob">
      <Row gap={2}>
        <Icon name="calendar" size={18} color={textMuted} />
        <ThemedText variant="label">Date of birth</ThemedText>
      </Row>
      <View style={styles.parts}>
        {parts.map(({ part, ...select }) => (
          <View key={part} style={styles.part}>
            <Select
              {...select}
              value={value[part]}
              onValueChange={(chosen) => onChange({ [part]: chosen })}
              disabled={disabled}
              testID={`registration-dob-${part}`}
            />
          </View>
        ))}
      </View>
      {error && (
        <InlineAlert tone="alert" testID="registration-dob-error">
          {error}
        </InlineAlert>
      )}
      <ThemedText variant="bodySmall" tone="muted" testID="registration-age-rule">
        {AGE_RULE}
      </ThemedText>
    </Stack>
  );
}

const styles = StyleSheet.create({
  parts: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  part: { flexGrow: 1, flexBasis: 150 },
});
