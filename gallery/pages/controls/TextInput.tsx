/*
 * Shows text fields plain, with icons and a trailing button, with errors, with several lines, and
 * read-only. The page controls only the full name, through a value and a change handler, and
 * whether the password is masked. Fields with a defaultValue begin with that text and keep later
 * edits to themselves, so the page never learns of them.
 */
import { Button, TextInput } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

/**
 * The same address fills multiline, read-only and single-line fields, so their handling of a long
 * text can be compared directly.
 */
const LONG = 'Plot 14, Kisota Road, behind the blue water tank, opposite Nakato Wholesale Traders Limited';

/**
 * The error field without a visible label passes an accessibilityLabel, as a screen reader would
 * otherwise get no name from the page for it.
 */
export function Page() {
  const [name, setName] = useState('');
  // One flag drives the masking, the button's icon and its spoken label, so the three cannot drift
  // apart. While it is true the text is masked and the label is "Show password": the label names
  // what a press will do, not the present state.
  const [hidden, setHidden] = useState(true);
  return (
    <>
      <Sample name="Plain">
        <TextInput placeholder="No label, no hint" />
        <TextInput label="Full name" value={name} onChangeText={setName} placeholder="As on the ID card" />
        <TextInput label="Phone" helperText="We send the code to this number." keyboardType="phone-pad" />
      </Sample>
      <Sample name="With an icon and a trailing element">
        <TextInput label="Email" icon="mail" placeholder="name@example.com" keyboardType="email-address" />
        <TextInput
          label="Password"
          icon="lock"
          defaultValue="correct horse"
          secureTextEntry={hidden}
          trailing={
            <Button
              size="sm"
              variant="secondary"
              icon={hidden ? 'eye' : 'eye-off'}
              accessibilityLabel={hidden ? 'Show password' : 'Hide password'}
              onPress={() => setHidden(!hidden)}
            />
          }
        />
      </Sample>
      <Sample name="Errors">
        <TextInput label="Amount" defaultValue="1,2500" helperText="Not shown" error="Enter an amount in UGX." />
        <TextInput
          icon="phone"
          accessibilityLabel="Phone"
          defaultValue="0772"
          error="This number is too short: enter all ten digits, beginning with 0, or start with +256."
        />
      </Sample>
      <Sample name="Several lines">
        <TextInput label="Note for the rider" multiline defaultValue={LONG} />
        <TextInput label="With an icon" icon="location" multiline defaultValue={LONG} />
      </Sample>
      <Sample name="Read-only and long values">
        <TextInput label="Agent number" editable={false} defaultValue="AG-00412" />
        <TextInput label="Area" editable={false} icon="map" defaultValue={LONG} />
        <TextInput
          label="The place where the customer wants to receive the goods, as the rider would ask for it"
          defaultValue={LONG}
        />
      </Sample>
    </>
  );
}
