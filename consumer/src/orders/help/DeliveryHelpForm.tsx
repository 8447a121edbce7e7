import { AnswerAlert, Button, Row, Stack, TextInput } from '@marevo/ui';
import { DELIVERY_ASSISTANCE_TYPES, type HelpType } from '../../records/orders/deliveryHelp';

interface DeliveryHelpFormProps {
  type: HelpType;
  onType: (type: HelpType) => void;
  description: string;
  onDescription: (text: string) => void;
  problem?: string;
  busy: boolean;
  onSend: () => void;
}

export const DeliveryHelpForm = ({
  type,
  onType,
  description,
  onDescription,
  problem,
  busy,
  onSend,
}: DeliveryHelpFormProps) => (
  <Stack gap={3}>
    <Row gap={2} wrap>
      {DELIVERY_ASSISTANCE_TYPES.map(([code, label]) => (
        <Button
          key={code}
          size="sm"
          variant={code === type ? 'primary' : 'secondary'}
          selected={code === type}
          disabled={busy}
          onPress={() => onType(code)}
        >
          {label}
        </Button>
      ))}
    </Row>
    <TextInput
      label="What do you need help with?"
      multiline
      value={description}
      onChangeText={(text) => !busy && onDescription(text)}
    />
    {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    <Button loading={busy} disabled={!description.trim()} onPress={onSend}>
      Send request
    </Button>
  </Stack>
);
