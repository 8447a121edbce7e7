/*
 * Shows a usable and a disabled switch row that share one boolean, which starts as true. Flipping
 * the first therefore changes what the disabled one shows too.
 */
import { SwitchRow } from '@marevo/ui/SwitchRow';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

export function Page() {
  const [on, setOn] = useState(true);
  return (
    <>
      <Sample name="On or off">
        <SwitchRow label="Tell me when the price falls" on={on} onChange={setOn} />
      </Sample>
      <Sample name="Disabled">
        <SwitchRow
          disabled
          label="Let customers pay in several parts until they have paid for the goods"
          on={on}
          onChange={setOn}
        />
      </Sample>
    </>
  );
}
