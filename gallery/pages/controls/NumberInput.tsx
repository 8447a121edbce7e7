/*
 * Shows a number field with a hint, with an error and read-only. Only the first is tied to state;
 * the others have fixed values and no change handler.
 */
import { NumberInput } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

export function Page() {
  // Text instead of a number, so an entry such as "1250." survives while it is being typed.
  const [amount, setAmount] = useState('1250.5');
  return (
    <>
      <Sample name="With a hint">
        <NumberInput label="Weight in kg" helperText="As on the scale" value={amount} onChangeText={setAmount} />
      </Sample>
      <Sample name="With an error">
        <NumberInput label="Amount" icon="wallet" error="Enter at least UGX 500." value="12" />
      </Sample>
      <Sample name="Read-only">
        <NumberInput label="Amount" editable={false} value="50000" />
      </Sample>
    </>
  );
}
