/*
 * Sets the smallest order by a quick choice or by typing. Both write the same `moq` text in the
 * caller's form, so they cannot drift apart. When the section folds, the toggle's label carries
 * the current value while the inputs are hidden.
 */
import { CountInput, Stack } from '@marevo/ui';
import { unitLabel } from '@marevo/ui/trade';
import { useState } from 'react';
import { PanelToggle } from '../../shared/PanelToggle';
import { CountChoices } from './CountChoices';
import { numberIn } from './offerForm';
import type { OfferEditor } from './useOfferEditor';

interface SmallestOrderProps {
  editor: OfferEditor;
  folds: boolean;
}

/** The fewest that a buyer may order. */
export function SmallestOrder({ editor, folds }: SmallestOrderProps) {
  const { form, change, isLocked } = editor;
  const [isOpen, setIsOpen] = useState(!folds);
  // An empty `moq` counts as 1 in both places: the toggle then says "Smallest order: 1", and the
  // choices receive 1 from `numberIn`.
  return (
    <Stack gap={3}>
      {folds && (
        <PanelToggle
          isOpen={isOpen}
          onToggle={() => setIsOpen(!isOpen)}
          disabled={isLocked}
          labels={[`Smallest order: ${form.moq || 1}`, 'Hide smallest order']}
        />
      )}
      {isOpen && (
        <>
          <CountChoices
            title="Smallest order"
            counts={[1, 2, 5, 10, 20]}
            value={numberIn(form.moq)}
            disabled={isLocked}
            onChoose={(moq) => change({ moq })}
          />
          <CountInput
            label={`Fewest ${unitLabel(form.tradeUnit)}(s) they can buy (blank = 1)`}
            value={form.moq}
            editable={!isLocked}
            onChangeText={(moq) => change({ moq })}
          />
        </>
      )}
    </Stack>
  );
}
