/*
 * Shows the quantity stepper live and in fixed states. Each of the first three samples has its own
 * number in state, which the stepper changes through `onChange`; the rest ignore changes, so their
 * value stays put.
 */
import { QuantityStepper, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

export function Page() {
  const [quantity, setQuantity] = useState(2);
  // Going below the minimum sets this to 0, which replaces the stepper with the text 'Removed'.
  // Nothing raises it again until the page is mounted anew.
  const [inCart, setInCart] = useState(1);
  const [meals, setMeals] = useState(1);
  return (
    <>
      <Sample name="From 1 to 5">
        <QuantityStepper value={quantity} onChange={setQuantity} max={5} itemLabel="Rice" />
      </Sample>
      <Sample name="Typed, up to 50">
        <QuantityStepper canType value={meals} onChange={setMeals} max={50} itemLabel="Pilau" />
      </Sample>
      <Sample name="Removes the item at 1">
        {inCart > 0 ? (
          <QuantityStepper value={inCart} onChange={setInCart} onBelowMin={() => setInCart(0)} itemLabel="Sugar" />
        ) : (
          <ThemedText tone="muted">Removed</ThemedText>
        )}
      </Sample>
      <Sample name="At the minimum, at the maximum, disabled" row>
        <QuantityStepper value={1} onChange={() => undefined} />
        <QuantityStepper value={5} max={5} onChange={() => undefined} />
        <QuantityStepper value={3} onChange={() => undefined} disabled />
        <QuantityStepper canType value={4} onChange={() => undefined} disabled />
      </Sample>
      <Sample name="A large quantity">
        <QuantityStepper value={125000} onChange={() => undefined} />
      </Sample>
    </>
  );
}
