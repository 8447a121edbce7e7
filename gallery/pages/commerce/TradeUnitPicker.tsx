/*
 * Shows the trade unit picker twice: one keeps the chosen unit in state, the other is disabled
 * with a fixed unit.
 */
import { TradeUnitPicker } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

export function Page() {
  const [unit, setUnit] = useState('');
  return (
    <>
      <Sample name="Nothing chosen yet">
        <TradeUnitPicker value={unit} onChange={setUnit} />
      </Sample>
      <Sample name="One that few use, disabled">
        <TradeUnitPicker disabled value="tray" onChange={() => undefined} testID="disabled" />
      </Sample>
    </>
  );
}
