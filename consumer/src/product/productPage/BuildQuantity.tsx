/*
 * Lets the buyer set a number of items by preset or by typing, and shows the total content. The
 * component keeps no state: presets and typing both send text through `onChange`, and the owner
 * returns it as `typed` with its meaning as `quantity`.
 */
import { Button, CountInput, countOf, Row, Stack, ThemedText, typedCount } from '@marevo/ui';
import type { PackSize } from '../../records/goods/packSize';
import { buildContents, MAX_BUILD_QUANTITY } from '../../texts/buildContents';

interface BuildQuantityProps {
  /**
   * Kept as text so that an entry such as '2000' can stay in the field and bring up the hint to
   * add 999 first.
   */
  typed: string;
  /** What the typed text means; 0 when it is no quantity. */
  quantity: number;
  pack: PackSize | null;
  /**
   * Locks the presets and the field together, so the number cannot change meanwhile.
   */
  busy: boolean;
  onChange: (typed: string) => void;
}

/**
 * A preset is marked by comparing it with `quantity`, not with the text, so a typed 25 marks the
 * button 25 too.
 */
const PRESETS = [1, 5, 10, 25, 50, 100];

/** How many items of a building material, and how much that is in all. */
export function BuildQuantity({ typed, quantity, pack, busy, onChange }: BuildQuantityProps) {
  // Packs of 50 kg and a quantity of 25 give '1,250 kg'.
  const contents = buildContents(pack, quantity);
  return (
    <Stack gap={3}>
      <ThemedText variant="subheading">How many items?</ThemedText>
      <Row gap={2} wrap>
        {PRESETS.map((preset) => (
          <Button
            key={preset}
            size="sm"
            variant={preset === quantity ? 'primary' : 'secondary'}
            accessibilityLabel={`${countOf(preset, 'item')}${preset === quantity ? ', selected' : ''}`}
            disabled={busy}
            onPress={() => onChange(String(preset))}
          >
            {preset}
          </Button>
        ))}
      </Row>
      <CountInput
        label="Number of items"
        value={typed}
        editable={!busy}
        onChangeText={onChange}
        error={quantity === 0 ? 'Enter a whole number from 1 to 999.' : undefined}
      />
      {Number(typedCount(typed)) > MAX_BUILD_QUANTITY && (
        <ThemedText variant="bodySmall">For more, add 999 first, then the rest.</ThemedText>
      )}
      {contents && <ThemedText variant="label">{`Total contents: ${contents}`}</ThemedText>}
      <ThemedText variant="bodySmall" tone="muted">
        The cart confirms item prices and delivery fees.
      </ThemedText>
    </Stack>
  );
}
