import {
  AnswerAlert,
  Button,
  InlineAlert,
  isPayingNumber,
  normalizePhoneInput,
  Stack,
  TextInput,
  ThemedText,
  usePhoneBack,
  useStartAtTop,
} from '@marevo/ui';
import type { CustomerDetails } from './customerCalls';
import type { useCustomerDraft } from './useCustomerDraft';

interface CustomerFormProps {
  title: string;
  /** Says that the last customer was saved. */
  news?: string;
  form: ReturnType<typeof useCustomerDraft>;
  /** Something that follows the save is under way. */
  busy?: boolean;
  onSave: () => void;
  onCancel: () => void;
}

/** The country of a number is known only once the number is whole. */
const isFromAbroad = (phone: string) => normalizePhoneInput(phone) !== null && !isPayingNumber(phone);

export function CustomerForm({ title, news, form, busy = form.busy, onSave, onCancel }: CustomerFormProps) {
  const { details, change, failure } = form;
  useStartAtTop();
  const cancel = () => {
    form.clear();
    onCancel();
  };
  usePhoneBack(() => {
    if (!busy) cancel();
    return true;
  });
  const field = (name: keyof CustomerDetails) => ({
    value: details[name],
    onChangeText: (text: string) => change({ [name]: text }),
    editable: !busy,
  });
  return (
    <Stack>
      <ThemedText variant="title">{title}</ThemedText>
      {news && <InlineAlert tone="success">{news}</InlineAlert>}
      <TextInput
        label="Phone number"
        icon="phone"
        keyboardType="phone-pad"
        maxLength={32}
        placeholder="07XX XXX XXX"
        helperText={isFromAbroad(details.phone) ? 'Only a Ugandan number can pay with mobile money.' : undefined}
        {...field('phone')}
      />
      <TextInput label="Customer name" autoCapitalize="words" maxLength={100} {...field('name')} />
      <TextInput label="Where they live (optional)" maxLength={250} {...field('address')} />
      <Button size="lg" block loading={busy} disabled={!details.name.trim() || !details.phone.trim()} onPress={onSave}>
        Save customer
      </Button>
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      <Button variant="secondary" block disabled={busy} onPress={cancel}>
        Cancel
      </Button>
    </Stack>
  );
}
