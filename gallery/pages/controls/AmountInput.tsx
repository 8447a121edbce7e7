/*
 * Shows AmountInput for whole amounts, amounts with cents, errors and the disabled state. Only two
 * fields are live, one per state value below.
 */
import { AmountInput } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

export function Page() {
  // Most fields have a fixed value but still call setPrice. Typing in one of them changes the
  // first field and leaves its own value prop as it was, so the examples with errors keep their
  // input.
  const [price, setPrice] = useState('');
  // Kept apart from price, so that typing whole shillings does not alter the field with cents.
  const [unitPrice, setUnitPrice] = useState('1250.50');
  return (
    <>
      <Sample name="Whole shillings">
        <AmountInput label="Price (UGX)" value={price} onChange={setPrice} />
        <AmountInput label="Price (UGX)" value="1.500.000" onChange={setPrice} />
        <AmountInput label="Budget (UGX, optional)" helperText="Leave empty for any." value="" onChange={setPrice} />
      </Sample>
      <Sample name="With cents">
        <AmountInput cents label="Price for one (UGX)" value={unitPrice} onChange={setUnitPrice} />
        <AmountInput cents currency="USD" label="Your price (USD)" value="250000" onChange={setPrice} />
      </Sample>
      <Sample name="Errors">
        <AmountInput label="Price (UGX)" value="12.50" onChange={setPrice} />
        <AmountInput cents label="Price for one (UGX)" value="12,50" onChange={setPrice} />
        <AmountInput aboveZero label="Price (UGX)" value="0" onChange={setPrice} />
        <AmountInput label="Amount (UGX)" error="Enter at least UGX 500." value="12" onChange={setPrice} />
      </Sample>
      <Sample name="Disabled">
        <AmountInput label="Amount (UGX)" editable={false} value="50000" onChange={setPrice} />
      </Sample>
    </>
  );
}
