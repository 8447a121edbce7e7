import { CountInput, typedCount } from '@marevo/ui';
import type { Dispatch } from 'react';
import type { CheckoutAction, CheckoutChoices } from '../model/checkoutChoices';

interface RiderCountProps {
  label: string;
  choices: CheckoutChoices;
  choose: Dispatch<CheckoutAction>;
}

export const RiderCount = ({ label, choices, choose }: RiderCountProps) => (
  <CountInput
    label={label}
    value={choices.riders}
    error={typedCount(choices.riders) === undefined ? 'Enter a whole number.' : undefined}
    onChangeText={(riders) => choose({ type: 'set', change: { riders } })}
  />
);
