import { Button, CountInput, InlineAlert, Row, Stack, ThemedText } from '@marevo/ui';
import { returnQuantity } from '../returnRules';
import { quickQuantities } from './returnForm';

interface QuantityChoiceProps {
  bought: number;
  /** As typed. */
  value: string;
  onChange: (value: string) => void;
  disabled: boolean;
}

/** How many of the bought pieces go back. */
export function QuantityChoice({ bought, value, onChange, disabled }: QuantityChoiceProps) {
  if (bought === 1) return <ThemedText>Return 1 item</ThemedText>;
  const quantity = returnQuantity(value, bought);
  return (
    <Stack gap={3}>
      <ThemedText variant="subheading">{`How many do you want to return? (Bought ${bought})`}</ThemedText>
      <Row wrap gap={2}>
        {quickQuantities(bought).map((one) => (
          <Button
            key={one}
            size="sm"
            variant={quantity === one ? 'primary' : 'secondary'}
            selected={quantity === one}
            disabled={disabled}
            onPress={() => onChange(String(one))}
          >
            {one === bought ? `All ${one}` : String(one)}
          </Button>
        ))}
      </Row>
      <CountInput label="Number of items" value={value} onChangeText={onChange} editable={!disabled} />
      {value !== '' && quantity === null && (
        <InlineAlert tone="warning">{`Enter a whole number from 1 to ${bought}.`}</InlineAlert>
      )}
    </Stack>
  );
}
