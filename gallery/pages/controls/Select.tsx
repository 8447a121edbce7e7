/*
 * Shows a select with a few options, with 500, with long names, with none, and disabled. The ones
 * that can change go through the local Choice wrapper, which remembers the picked value; the
 * disabled one has a fixed value and needs no state.
 */
import { Select, type SelectOption } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

const CITIES = ['Kampala', 'Entebbe', 'Jinja', 'Mbarara', 'Gulu'].map((label) => ({ value: label, label }));
/**
 * Values count from 0 and labels from 1: index 0 gives the value "0" with "Village 1", and index
 * 499 gives "499" with "Village 500".
 */
const VILLAGES = Array.from({ length: 500 }, (_, index) => ({ value: `${index}`, label: `Village ${index + 1}` }));
const LONG = [
  { value: 'short', label: 'Ntinda' },
  { value: 'long', label: 'Nakawa Division, Ntinda Trading Centre, opposite the new market and the taxi stage' },
];

export function Page() {
  return (
    <>
      <Sample name="With a label">
        <Choice label="City" options={CITIES} />
      </Sample>
      <Sample name="500 options with a search">
        <Choice label="Village" options={VILLAGES} icon="location" searchable placeholder="Choose a village" />
      </Sample>
      <Sample name="Long names">
        <Choice label="Pickup point" options={LONG} start="long" />
      </Sample>
      <Sample name="Without a label, without options">
        <Choice options={[]} emptyText="No areas yet. Add one first." />
      </Sample>
      <Sample name="Disabled">
        <Select label="City" options={CITIES} value="Jinja" disabled />
      </Sample>
    </>
  );
}

/**
 * Leaves out the two props that Choice supplies itself, so a caller cannot pass a value that
 * competes with its state.
 */
interface ChoiceProps extends Omit<Parameters<typeof Select>[0], 'value' | 'onValueChange'> {
  options: SelectOption[];
  start?: string;
}

/**
 * The start value is read on the first render only; changing it later does not move the selection.
 * Without it the value begins as undefined.
 */
function Choice({ start, ...select }: ChoiceProps) {
  const [value, setValue] = useState(start);
  return <Select {...select} value={value} onValueChange={setValue} />;
}
