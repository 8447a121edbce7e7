import { NumberInput } from '@marevo/ui';
import type { Dispatch } from 'react';
import type { CheckoutAction, CheckoutChoices } from '../model/checkoutChoices';

interface RiderCountProps {
  label: string;
  choices: CheckoutChoices;
  choose: Dispatch<CheckoutAction>;
}

export const RiderCount = ({ label, choices, choose }: RiderCountProps) => (
  <NumberInput
    label={label}
    value={choices.riders}
    onChangeText={(riders) => choose({ type: 'set', change: { riders } })}
  />
);
