/*
 * Shows sections of a checkout with choice cards inside: one with a numeric step, one with the
 * text step '2b' and a title long enough to wrap, and one with no step at all.
 */
import { ChoiceCard, StepSection } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

export function Page() {
  return (
    <>
      <Sample name="Numbered steps">
        <StepSection step={1} title="Delivery">
          <ChoiceCard label="Home delivery" selected />
          <ChoiceCard label="Pickup point" />
        </StepSection>
        <StepSection step="2b" title="Who receives the parcel when the customer is away on the day of delivery?">
          <ChoiceCard label="A neighbour" />
        </StepSection>
      </Sample>
      <Sample name="Without a number">
        <StepSection title="Payment">
          <ChoiceCard label="MTN Mobile Money" />
        </StepSection>
      </Sample>
    </>
  );
}
