import type { ComponentProps } from 'react';
import { TextInput } from '../../controls/inputs/TextInput';
import { ThemedText } from '../../controls/text/ThemedText';
import { type AccountDetails, missingIn } from './accountDetails';

type Field = Exclude<keyof AccountDetails, 'bank' | 'network' | 'msisdn'>;

const FIELDS: { field: Field; label: string; input?: ComponentProps<typeof TextInput> }[] = [
  { field: 'bankName', label: 'Bank name' },
  { field: 'bankCode', label: 'Bank code (SWIFT/BIC)', input: { autoCapitalize: 'characters', autoCorrect: false } },
  { field: 'accountHolderName', label: 'Name on the account' },
  { field: 'accountNumber', label: 'Bank account number', input: { keyboardType: 'number-pad' } },
  { field: 'accountNumberConfirmation', label: 'Enter account number again', input: { keyboardType: 'number-pad' } },
];

interface BankFieldsProps {
  details: AccountDetails;
  onChange: (change: Partial<AccountDetails>) => void;
  editable: boolean;
}

export function BankFields({ details, onChange, editable }: BankFieldsProps) {
  const missing = missingIn(details);
  /** Whether the user has come to this field. Until then, nothing is said about it. */
  const isReached = (index: number) => FIELDS.slice(index).some(({ field }) => details[field] !== '');
  return (
    <>
      <ThemedText variant="bodySmall" tone="muted">
        Bank transfers must be enabled by Marevo before you can use a bank account.
      </ThemedText>
      {FIELDS.map(({ field, label, input }, index) => (
        <TextInput
          key={field}
          {...input}
          label={label}
          value={details[field]}
          helperText={(isReached(index) && missing[field]) || undefined}
          onChangeText={(text) => onChange({ [field]: text })}
          editable={editable}
        />
      ))}
    </>
  );
}
