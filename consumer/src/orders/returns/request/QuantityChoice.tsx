import { Button, CountInput, InlineAlert, Row, Stack, ThemedText } from '@marevo/ui';
import type { ReturnableItem } from '../../../records/orders/returnRecords';
import { mostToReturn, returnQuantity } from '../returnRules';
import { quickQuantities } from './returnForm';

interface QuantityChoiceProps {
  item: ReturnableItem;
  /** As typed. */
  value: string;
  onChange: (value: string) => void;
  disabled: boolean;
}

/** How many of the bought pieces go back. */
export function QuantityChoice({ item, value, onChange, disabled }: QuantityChoiceProps) {
  const most = mostToReturn(item);
  if (most === 1) return <ThemedText>Return 1 item</ThemedText>;
  const quantity = returnQuantity(value, most);
  return (
    <Stack gap={3}>
      <ThemedText variant="subheading">{`How many do you want to return? (Bought ${item.quantity})`}</ThemedText>
      <Row wrap gap={2}>
        {quickQuantities(most).map((one) => (
          <Button
            key={one}
            size="sm"
            variant={quantity === one ? 'primary' : 'secondary'}
            selected={quantity === one}
            disabled={disabled}
            onPress={() => onChange(String(one))}
          >
            {one === most ? `All ${one}` : String(one)}
          </Button>
        ))}
      </Row>
      <CountInput label="Number of items" value={value} onChangeText={onChange} editable={!disabled} />
      {value !== '' && quantity === null && (
        <InlineAlert tone="warning">{`Enter a whole number from 1 to ${most}.`}</InlineAlert>
      )}
    </Stack>
  );
}
