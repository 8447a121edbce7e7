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
  return (
    <Stack gap={2} testID="registration-dob">
      <Row gap={2}>
        <Icon name="calendar" size={18} color={textMuted} />
        <ThemedText variant="label">Date of birth</ThemedText>
      </Row>
      <View style={styles.parts}>
        <View style={styles.part}>
          <Select
            label="Day"
            placeholder="Choose day"
            options={DAYS}
            value={value.day}
            onValueChange={(day) => onChange({ day })}
            disabled={disabled}
            testID="registration-dob-day"
          />
        </View>
        <View style={styles.part}>
          <Select
            label="Month"
            placeholder="Choose month"
            options={MONTHS}
            value={value.month}
            onValueChange={(month) => onChange({ month })}
            disabled={disabled}
            testID="registration-dob-month"
          />
        </View>
        <View style={styles.part}>
          <Select
            label="Year"
            placeholder="Choose year"
            searchable
            options={birthDateYears().map(asOption)}
            value={value.year}
            onValueChange={(year) => onChange({ year })}
            disabled={disabled}
            testID="registration-dob-year"
          />
        </View>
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
