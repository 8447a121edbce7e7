import { ChoiceCard, Select } from '@marevo/ui';
import type { ReactNode } from 'react';

interface Point {
  id: string;
  label: string;
  hint: string;
  /** How far it is. */
  trailing?: string;
}

interface PickupPointCardsProps {
  /** The best ones first. */
  points: readonly Point[];
  chosen?: string;
  onChoose: (id: string) => void;
  /** What to do when the wanted one is not among them. */
  emptyText?: string;
  /** What became of the choice, such as a refusal. It stays in sight together with the cards. */
  children?: ReactNode;
}

/** Up to this many cards are compared at a glance. If there are more, the customer searches for the one they want. */
const MOST_CARDS = 8;
const FIRST_CARDS = 3;

/** Pickup points to choose one of. */
export function PickupPointCards({ points, chosen, onChoose, emptyText, children }: PickupPointCardsProps) {
  const isLong = points.length > MOST_CARDS;
  return (
    <>
      {points
        .filter(({ id }, at) => !isLong || at < FIRST_CARDS || id === chosen)
        .map(({ id, ...texts }) => (
          <ChoiceCard key={id} icon="warehouse" {...texts} selected={id === chosen} onPress={() => onChoose(id)} />
        ))}
      {children}
      {isLong && (
        <Select
          searchable
          label="Where will you collect?"
          icon="warehouse"
          placeholder={`All ${points.length} pickup points`}
          options={points.map(({ id, label, hint }) => ({ value: id, label: `${label} · ${hint}` }))}
          onValueChange={(id) => id !== chosen && onChoose(id)}
          emptyText={emptyText}
        />
      )}
    </>
  );
}
