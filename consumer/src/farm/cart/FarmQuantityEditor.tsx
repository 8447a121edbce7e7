/*
 * A small form that keeps the typed text to itself and hands a number to its owner only when that
 * number is a valid cart quantity.
 */
import { Button, CountInput, Row, Stack } from '@marevo/ui';
import { useState } from 'react';
import { parseFarmQuantityInput } from './farmCartState';

interface FarmQuantityEditorProps {
  quantity: number;
  onQuantity: (quantity: number) => void;
  onCancel: () => void;
}

/** Takes a typed quantity, for numbers that would take many taps. */
export function FarmQuantityEditor({ quantity, onQuantity, onCancel }: FarmQuantityEditorProps) {
  // The prop only seeds the field; a quantity that changes while the editor stays mounted doesn't
  // replace the text.
  const [text, setText] = useState(String(quantity));
  // Null for "0" or 10,001, which disables the update button.
  const typed = parseFarmQuantityInput(text);
  return (
    <Stack gap={3}>
      <CountInput label="How many?" value={text} onChangeText={setText} autoFocus />
      <Row gap={2} evenButtons>
        <Button size="sm" disabled={typed === null} onPress={() => typed !== null && onQuantity(typed)}>
          Update quantity
        </Button>
        <Button size="sm" variant="secondary" onPress={onCancel}>
          Cancel
        </Button>
      </Row>
    </Stack>
  );
}
