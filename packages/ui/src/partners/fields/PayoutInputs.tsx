import { TextInput } from '../../controls/inputs/TextInput';
import { networkDoubt } from '../../money/payingNumber';

/** What was typed for an account; changing the method keeps it. */
export type PayoutTexts = Partial<Record<Field, string>>;

type Field = 'holder' | 'bank' | 'code' | 'confirmation' | 'number' | 'msisdn';

const BANK_FIELDS: { name: Field; label: string; isNumber?: boolean }[] = [
  { name: 'holder', label: 'Account holder name' },
  { name: 'bank', label: 'Bank' },
  { name: 'code', label: 'Bank SWIFT/BIC' },
  { name: 'confirmation', label: 'Confirm bank account number', isNumber: true },
  { name: 'number', label: 'Bank account number', isNumber: true },
];

interface PayoutInputsProps {
  /** "BANK", or a mobile-money provider. */
  method: string;
  texts: PayoutTexts;
  onChange: (texts: PayoutTexts) => void;
  testID: string;
}

export function PayoutInputs({ method, texts, onChange, testID }: PayoutInputsProps) {
  const field = (name: Field) => ({
    value: texts[name] ?? '',
    onChangeText: (text: string) => onChange({ ...texts, [name]: text }),
    testID: `${testID}-${name}`,
  });
  if (method !== 'BANK') {
    return (
      <TextInput
        label="Mobile money number"
        placeholder="07XXXXXXXX"
        keyboardType="phone-pad"
        helperText={networkDoubt(texts.msisdn ?? '', method)}
        {...field('msisdn')}
      />
    );
  }
  return BANK_FIELDS.map(({ name, label, isNumber }) => (
    <TextInput key={name} label={label} keyboardType={isNumber ? 'number-pad' : 'default'} {...field(name)} />
  ));
}
