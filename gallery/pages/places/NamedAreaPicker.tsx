/*
 * Shows the area picker with a list, while loading, after a failed load and disabled. All four get
 * the same value and setter, so an area chosen in one is handed to the others too. The retry does
 * nothing here.
 */
import { NamedAreaPicker } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

const UNITS = ['Wakiso', 'Kampala', 'Gulu', 'Mbarara'].map((name) => ({ name }));

export function Page() {
  const [area, setArea] = useState('');
  const picker = { value: area, onChange: setArea };
  return (
    <>
      <Sample name="From a list">
        <NamedAreaPicker {...picker} units={UNITS} />
      </Sample>
      <Sample name="While the list loads">
        <NamedAreaPicker {...picker} units={[]} loading />
      </Sample>
      <Sample name="The list could not be had">
        <NamedAreaPicker {...picker} units={[]} label="Where are you based?" onRetry={() => undefined} />
      </Sample>
      <Sample name="Disabled">
        <NamedAreaPicker {...picker} units={UNITS} disabled />
      </Sample>
    </>
  );
}
