import { Button, CountInput, countOf, Row, Stack } from '@marevo/ui';
import type { CartItem } from '../../api/calls/cart';
import { parseBuildQuantity } from '../../texts/buildContents';
import type { CartChanges } from '../changes/useCartChanges';

const PRESETS = [1, 5, 10, 25, 50, 100];

/**
 * Lets the user type the quantity of one line at a time. What is typed goes to that line alone: otherwise all lines
 * would be drawn again for each digit.
 */
export interface QuantityEditor {
  editing: string | undefined;
  edit: (lineId: string, typed: string) => void;
  close: () => void;
}

interface BuildQuantityProps {
  item: CartItem;
  disabled: boolean;
  editor: QuantityEditor;
}

/** Opens the editor in which the quantity of building materials is typed: they are bought by the dozen. */
export function BuildQuantity({ item, disabled, editor }: BuildQuantityProps) {
  const { cart_item_id: id, quantity } = item;
  return (
    <Button
      variant="secondary"
      size="sm"
      disabled={disabled || editor.editing !== undefined}
      testID={`cart-item-qty-${id}`}
      onPress={() => editor.edit(id, String(quantity))}
    >
      {`${countOf(quantity, 'item')} · Change`}
    </Button>
  );
}

interface BuildQuantityEditorProps extends BuildQuantityProps, Pick<CartChanges, 'busy' | 'changeNow'> {
  typed: string;
}

export function BuildQuantityEditor({ item, typed, disabled, busy, changeNow, editor }: BuildQuantityEditorProps) {
  const wanted = parseBuildQuantity(typed);
  // The cart may hold more than can be typed: 999 were added, and then others.
  const isFault = wanted === null && typed !== String(item.quantity);
  const update = (quantity: number) => {
    editor.close();
    changeNow(item, quantity);
  };
  return (
    <Stack gap={3}>
      <Row gap={2} wrap>
        {PRESETS.map((preset) => (
          <Button
            key={preset}
            variant="secondary"
            size="sm"
            accessibilityLabel={countOf(preset, 'item')}
            disabled={disabled || preset === item.quantity}
            onPress={() => update(preset)}
          >
            {String(preset)}
          </Button>
        ))}
      </Row>
      <CountInput
        label="Number of items"
        value={typed}
        editable={!disabled}
        error={isFault ? 'Enter a whole number from 1 to 999.' : undefined}
        onChangeText={(text) => editor.edit(item.cart_item_id, text)}
      />
      <Row gap={2} evenButtons>
        <Button
          variant="secondary"
          disabled={disabled || wanted === null || wanted === item.quantity}
          loading={busy}
          onPress={() => wanted !== null && update(wanted)}
        >
          Update quantity
        </Button>
        <Button variant="secondary" disabled={busy} onPress={editor.close}>
          Cancel
        </Button>
      </Row>
    </Stack>
  );
}
