import { Button, Stack, TextInput, ThemedText, usePhoneBack } from '@marevo/ui';
import { useState } from 'react';
import { FailureOf } from '../shared/FailureOf';
import { useStartAtTop } from '../shared/ScrolledPage';
import type { useAgentAction } from '../shared/useAgentAction';
import type { CustomerDetails } from './customerCalls';

interface CustomerFormProps {
  title: string;
  start?: CustomerDetails;
  /** What `onSave` runs, under the name "save". */
  action: Pick<ReturnType<typeof useAgentAction>, 'busy' | 'failure'>;
  onSave: (details: CustomerDetails) => void;
  onCancel: () => void;
}

const EMPTY: CustomerDetails = { name: '', phone: '', address: '' };

export function CustomerForm({ title, start = EMPTY, action: { busy, failure }, onSave, onCancel }: CustomerFormProps) {
  const [details, setDetails] = useState(start);
  useStartAtTop();
  usePhoneBack(() => {
    if (!busy) onCancel();
    return true;
  });
  const field = (name: keyof CustomerDetails) => ({
    value: details[name],
    onChangeText: (text: string) => setDetails((current) => ({ ...current, [name]: text })),
    editable: !busy,
  });
  return (
    <Stack>
      <ThemedText variant="title">{title}</ThemedText>
      <TextInput
        label="Phone number"
        icon="phone"
        keyboardType="phone-pad"
        maxLength={32}
        placeholder="07XX XXX XXX"
        {...field('phone')}
      />
      <TextInput label="Customer name" autoCapitalize="words" maxLength={100} {...field('name')} />
      <TextInput label="Where they live (optional)" maxLength={250} {...field('address')} />
      <Button
        size="lg"
        block
        loading={busy}
        disabled={!details.name.trim() || !details.phone.trim()}
        onPress={() => onSave(details)}
      >
        Save customer
      </Button>
      <FailureOf action="save" failure={failure} />
      <Button variant="secondary" block disabled={busy} onPress={onCancel}>
        Cancel
      </Button>
    </Stack>
  );
}
