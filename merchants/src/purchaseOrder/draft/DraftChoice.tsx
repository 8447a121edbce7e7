import { ChoiceCard } from '@marevo/ui';
import type { ComponentProps } from 'react';
import type { PurchaseOrderChange } from '../../records/OrderQuote';
import type { Draft } from './useDraft';

interface DraftChoiceProps
  extends Pick<ComponentProps<typeof ChoiceCard>, 'label' | 'hint' | 'icon' | 'selected' | 'disabled'> {
  draft: Draft;
  /** Unique among the choices on screen. */
  name: string;
  /** What a tap makes of the order. */
  change: PurchaseOrderChange;
}

/** A place, a way of delivery or a vehicle. A tap sends it at once, and the card shows that it is on its way. */
export const DraftChoice = ({ draft, name, change, ...card }: DraftChoiceProps) => (
  <ChoiceCard
    {...card}
    loading={draft.running === name}
    onPress={() => draft.change(change, { part: 'place', name })}
  />
);
