/*
 * Shows a count field in four situations. Two fields write each change back to this page's state,
 * while the other two have a fixed value and no change handler.
 */
import { CountInput } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

export function Page() {
  // Held as text, so an unfinished entry needs no conversion between key presses.
  const [count, setCount] = useState('1');
  // The starting date is ten characters long, exactly the field's maxLength, so it fits whole.
  const [date, setDate] = useState('2026-03-14');
  return (
    <>
      <Sample name="A number that stands there already">
        <CountInput label="Number of items" value={count} onChangeText={setCount} />
      </Sample>
      <Sample name="Any other text, as long as its field allows">
        <CountInput label="Date (YYYY-MM-DD)" inputMode="text" maxLength={10} value={date} onChangeText={setDate} />
      </Sample>
      <Sample name="With an error">
        <CountInput label="Number of items" error="Enter a whole number from 1 to 999." value="2.5" />
      </Sample>
      <Sample name="Disabled">
        <CountInput label="Number of items" editable={false} value="10" />
      </Sample>
    </>
  );
}
