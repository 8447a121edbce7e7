/*
 * Shows the choice for each payment method, with a label of its own, and disabled. Only the first
 * sample reacts to a press; the others have fixed props.
 */
import { PaymentMethodChoice } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

const METHODS = ['MTN', 'AIRTEL', 'VISA', 'MASTERCARD', 'CARD', 'PAYOUT_BALANCE', 'BANK'];

export function Page() {
  // One string holds the choice, so pressing VISA also takes the selection from MTN.
  const [chosen, setChosen] = useState('MTN');
  return (
    <>
      <Sample name="Every method">
        {METHODS.map((method) => (
          <PaymentMethodChoice
            key={method}
            method={method}
            selected={method === chosen}
            onPress={() => setChosen(method)}
          />
        ))}
      </Sample>
      <Sample name="Own label">
        <PaymentMethodChoice method="BANK" label="Bank account (where available)" />
      </Sample>
      <Sample name="Disabled">
        <PaymentMethodChoice method="AIRTEL" disabled />
        <PaymentMethodChoice method="MTN" selected disabled />
      </Sample>
    </>
  );
}
