import { AnswerAlert, Button, Row, Stack, TextInput } from '@marevo/ui';
import { DELIVERY_ASSISTANCE_TYPES, type HelpType, type NewHelpRequest } from '../../records/orders/deliveryHelp';
import type { CustomerForm } from '../../shared/useCustomerForm';

interface DeliveryHelpFormProps {
  form: CustomerForm<NewHelpRequest>;
  onChooseKind: (type: HelpType) => void;
  problem?: string;
  busy: boolean;
  onSend: () => void;
}

export const DeliveryHelpForm = ({ form, onChooseKind, problem, busy, onSend }: DeliveryHelpFormProps) => (
  <Stack gap={3}>
    <Row gap={2} wrap>
      {DELIVERY_ASSISTANCE_TYPES.map(([code, label]) => (
        <Button
          key={code}
          size="sm"
          variant={code === form.values.type ? 'primary' : 'secondary'}
          selected={code === form.values.type}
          disabled={busy}
          onPress={() => onChooseKind(code)}
        >
          {label}
        </Button>
      ))}
    </Row>
    <TextInput
      label="What do you need help with?"
      multiline
      value={form.values.description}
      onChangeText={(text) => !busy && form.change({ description: text })}
    />
    {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    <Button loading={busy} disabled={!form.values.description.trim()} onPress={onSend}>
      Send request
    </Button>
    <Button variant="secondary" disabled={busy} onPress={form.clear}>
      Close
    </Button>
  </Stack>
);
