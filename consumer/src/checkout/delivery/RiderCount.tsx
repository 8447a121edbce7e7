import { CountInput, countProblem } from '@marevo/ui';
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
    error={countProblem(choices.riders)}
    onChangeText={(riders) => choose({ type: 'set', change: { riders } })}
  />
);
