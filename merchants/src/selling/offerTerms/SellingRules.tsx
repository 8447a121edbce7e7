/*
 * Shows the group size and the choice of buyers behind a toggle, with the smallest allowed order
 * and the on/off switch in view below. The controls read the caller's `editor` and hand it partial
 * changes, so nothing typed is kept here; the only local state is whether the panel is open. A
 * locked editor disables the toggle as well as the inputs.
 */
import { Button, Row, Stack, TextInput, ThemedText } from '@marevo/ui';
import { unitLabel } from '@marevo/ui/trade';
import { useState } from 'react';
import { Choices } from '../../shared/Choices';
import { PanelToggle } from '../../shared/PanelToggle';
import { smallestOrder } from './offerForm';
import { unitsLabel } from './unitWords';
import type { OfferEditor } from './useOfferEditor';

interface SellingRulesProps {
  editor: OfferEditor;
  /**
   * Read on the first render only: changing it later neither opens nor closes the panel.
   */
  startsOpen: boolean;
}

const BUYERS = [
  { value: 'ALL_BUYERS', label: 'All buying merchants' },
  { value: 'RELATIONSHIP_ONLY', label: 'My buyers only' },
] as const;

/** In which groups the goods are sold, to whom, and whether they are on sale at all. */
export function SellingRules({ editor, startsOpen }: SellingRulesProps) {
  const { form, change, isLocked } = editor;
  const [isOpen, setIsOpen] = useState(startsOpen);
  // Worked out again on each render from the typed smallest order and group size: 5 in groups of 4
  // shows 8. It is null while the fields give no usable number, and then the line is left out. The
  // line stands outside the panel, so the effect of a group size can be read while the panel is
  // closed.
  const fewest = smallestOrder(form);
  return (
    <Stack>
      <PanelToggle
        icon="settings"
        isOpen={isOpen}
        onToggle={() => setIsOpen(!isOpen)}
        disabled={isLocked}
        labels={['Other selling rules', 'Hide other selling rules']}
      />
      {isOpen && (
        <>
          <TextInput
            label="Sell only in groups of (optional)"
            inputMode="numeric"
            value={form.multiple}
            editable={!isLocked}
            onChangeText={(multiple) => change({ multiple })}
          />
          <Choices
            title="Who can buy?"
            options={BUYERS}
            value={form.visibility}
            disabled={isLocked}
            onChoose={(visibility) => change({ visibility })}
          />
        </>
      )}
      {fewest !== null && (
        <ThemedText>
          {`Smallest allowed order: ${fewest} ${fewest === 1 ? unitLabel(form.tradeUnit) : unitsLabel(form.tradeUnit)}`}
        </ThemedText>
      )}
      <Stack gap={2}>
        <ThemedText variant="subheading">Sell wholesale?</ThemedText>
        <Row gap={2}>
          <Button
            variant={form.enabled ? 'primary' : 'secondary'}
            icon={form.enabled ? 'check-circle' : 'check'}
            selected={form.enabled}
            disabled={isLocked}
            onPress={() => change({ enabled: true })}
          >
            On
          </Button>
          <Button
            variant={form.enabled ? 'secondary' : 'primary'}
            icon="pause"
            selected={!form.enabled}
            disabled={isLocked}
            onPress={() => change({ enabled: false })}
          >
            Off
          </Button>
        </Row>
      </Stack>
    </Stack>
  );
}
