import { AnswerAlert, Button, Row, Stack, TextInput } from '@marevo/ui';
import { DELIVERY_ASSISTANCE_TYPES, type NewHelpRequest } from '../../records/orders/deliveryHelp';

interface DeliveryHelpFormProps {
  request: NewHelpRequest;
  onChange: (change: Partial<NewHelpRequest>) => void;
  problem?: string;
  busy: boolean;
  onSend: () => void;
}

export const DeliveryHelpForm = ({ request, onChange, problem, busy, onSend }: DeliveryHelpFormProps) => (
  <Stack gap={3}>
    <Row gap={2} wrap>
      {DELIVERY_ASSISTANCE_TYPES.map(([code, label]) => (
        <Button
          key={code}
          size="sm"
          variant={code === request.type ? 'primary' : 'secondary'}
          selected={code === request.type}
          disabled={busy}
          onPress={() => onChange({ type: code })}
        >
          {label}
        </Button>
      ))}
    </Row>
    <TextInput
      label="What do you need help with?"
      multiline
      value={request.description}
      onChangeText={(text) => !busy && onChange({ description: text })}
    />
    {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    <Button loading={busy} disabled={!request.description.trim()} onPress={onSend}>
      Send request
    </Button>
  </Stack>
);
