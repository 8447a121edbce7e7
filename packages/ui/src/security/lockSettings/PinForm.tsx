import { useState } from 'react';
import { Button } from '../../controls/buttons/Button';
import { PinInput } from '../../media/PinInput';
import { APP_PIN } from '../stepUp/secretRules';

interface PinFormProps {
  busy: boolean;
  onSave: (secret: string) => void;
}

/** A new app PIN, typed twice. */
export function PinForm({ busy, onSave }: PinFormProps) {
  const [pin, setPin] = useState('');
  const [repeated, setRepeated] = useState('');
  const field = { length: APP_PIN.longest, hidden: true };
  return (
    <>
      <PinInput {...field} label="New PIN (4-6 digits)" value={pin} onChange={setPin} testID="security-new-pin" />
      <PinInput {...field} label="Type it again" value={repeated} onChange={setRepeated} testID="security-new-pin-2" />
      <Button
        disabled={pin.length < APP_PIN.shortest || pin !== repeated}
        loading={busy}
        onPress={() => onSave(pin)}
        testID="security-save-pin"
      >
        Save PIN
      </Button>
    </>
  );
}
