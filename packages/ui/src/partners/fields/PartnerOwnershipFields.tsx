import { ChoiceChips } from '../../account/authScreen/ChoiceChips';
import type { ApplicationFormOptions } from '../../account/onboarding/applicationFormOptions';
import { Select } from '../../controls/inputs/Select';
import { TextInput } from '../../controls/inputs/TextInput';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import type { FormHold } from './useValues';

export type OwnershipField =
  'legalName' | 'tradingName' | 'registeredName' | 'tradingSameAsRegistered' | 'businessType' | 'businessTypeOther';

interface PartnerOwnershipFieldsProps extends FormHold {
  options: Pick<ApplicationFormOptions, 'businessTypes'>;
  /** Begins the identifier of each field. */
  prefix: string;
  fieldError?: (name: OwnershipField) => string | null | undefined;
  /** Plain words for who runs a pickup point. */
  plainPudo?: boolean;
}

/** Names the person or the company that owns a partner's business. */
export function PartnerOwnershipFields({
  values,
  set,
  options,
  prefix,
  fieldError,
  plainPudo = false,
}: PartnerOwnershipFieldsProps) {
  const shown = (name: OwnershipField) => {
    const value = values[name];
    return typeof value === 'string' ? value : '';
  };
  const field = (name: OwnershipField) => ({
    value: shown(name),
    onChangeText: (text: string) => set(name, text),
    error: fieldError?.(name) ?? undefined,
  });
  const problem = (name: OwnershipField) => {
    const text = fieldError?.(name);
    return text ? (
      <ThemedText variant="bodySmall" tone="alert">
        {text}
      </ThemedText>
    ) : null;
  };
  const isSame = values.tradingSameAsRegistered;

  if (values.ownershipType === 'INDIVIDUAL') {
    return (
      <Stack testID={`${prefix}-ownership-details`}>
        <ThemedText variant="heading">Individual details</ThemedText>
        <TextInput
          label={plainPudo ? 'Your full name' : 'Legal name'}
          testID={`${prefix}-legal-name`}
          {...field('legalName')}
        />
        <TextInput
          label={plainPudo ? 'Name of your business' : 'Operating name'}
          testID={`${prefix}-trading`}
          {...field('tradingName')}
        />
      </Stack>
    );
  }
  return (
    <Stack testID={`${prefix}-ownership-details`}>
      <ThemedText variant="heading">Business details</ThemedText>
      <TextInput label="Registered business name" testID={`${prefix}-registered`} {...field('registeredName')} />
      <Stack gap={2}>
        <ChoiceChips
          label={plainPudo ? 'Name customers know' : 'Trading name'}
          options={[
            { value: 'SAME', label: 'Same as registered name' },
            { value: 'DIFFERENT', label: 'Different' },
          ]}
          value={typeof isSame === 'boolean' ? (isSame ? 'SAME' : 'DIFFERENT') : undefined}
          onChange={(choice) => set('tradingSameAsRegistered', choice === 'SAME')}
          testID={`${prefix}-trading-same`}
        />
        {problem('tradingSameAsRegistered')}
      </Stack>
      {isSame === false && <TextInput label="Trading name" testID={`${prefix}-trading`} {...field('tradingName')} />}
      <Stack gap={2}>
        <Select
          label="Business type"
          options={options.businessTypes}
          value={shown('businessType')}
          onValueChange={(type) => set('businessType', type)}
          testID={`${prefix}-type`}
        />
        {problem('businessType')}
      </Stack>
      {values.businessType === 'OTHER' && (
        <TextInput label="Describe the business type" testID={`${prefix}-type-other`} {...field('businessTypeOther')} />
      )}
    </Stack>
  );
}
