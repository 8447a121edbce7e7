/*
 * Lets the user pick one of two delivery places and shows further cards in fixed states. In the
 * first sample a press stores the card's label, and the next render marks the card with that label
 * as selected. The other samples have no press handler, so their look comes from their props
 * alone.
 */
import { ChoiceCard, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

/**
 * The label is also the React key and the mark of the choice, so two places must not share one.
 * `as const` keeps each icon name a literal type instead of a plain string.
 */
const PLACES = [
  { label: 'Home delivery', hint: 'Tomorrow before 18:00', trailing: 'UGX 5,000', icon: 'truck' },
  { label: 'Pickup point', hint: 'Ready in 2 days', trailing: 'Free', icon: 'store' },
] as const;

export function Page() {
  // Must start as a label from PLACES, or no card is selected at first.
  const [chosen, setChosen] = useState<string>('Home delivery');
  return (
    <>
      <Sample name="Choose one">
        {PLACES.map((place) => (
          <ChoiceCard
            key={place.label}
            {...place}
            selected={place.label === chosen}
            onPress={() => setChosen(place.label)}
          />
        ))}
      </Sample>
      <Sample name="Only a label">
        <ChoiceCard label="Pay now" selected />
        <ChoiceCard label="Pay later" />
      </Sample>
      <Sample name="Disabled">
        <ChoiceCard label="Home delivery" hint="Not in this area" icon="truck" disabled />
        <ChoiceCard label="Pickup point" icon="store" selected disabled />
      </Sample>
      <Sample name="Being saved">
        <ChoiceCard label="Home delivery" hint="Tomorrow before 18:00" icon="truck" loading disabled />
        <ChoiceCard label="Pickup point" icon="store" selected disabled />
      </Sample>
      <Sample name="Long texts, own elements">
        <ChoiceCard
          label="Nakasero market pickup point beside the old taxi park, second floor"
          hint="Open from Monday to Saturday between 08:00 and 19:30, on Sundays from noon"
          trailing="UGX 1,250,000"
          icon="location"
          selected
        />
        <ChoiceCard
          label="Express"
          hint={<ThemedText tone="alert">Last order at 16:00</ThemedText>}
          trailing={<ThemedText tone="accent">New</ThemedText>}
        />
      </Sample>
    </>
  );
}
