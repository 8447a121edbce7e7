/*
 * Shows three PIN inputs, each controlled by a state of its own. The first starts empty and takes
 * the default length, the second starts with all six digits, and the hidden one starts with four
 * of its six.
 */
import { PinInput } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

export function Page() {
  const [pin, setPin] = useState('');
  const [code, setCode] = useState('123456');
  const [appPin, setAppPin] = useState('4711');
  return (
    <>
      <Sample name="Empty, four digits">
        <PinInput value={pin} onChange={setPin} />
      </Sample>
      <Sample name="A code of six digits">
        <PinInput label="Code" length={6} value={code} onChange={setCode} />
      </Sample>
      <Sample name="Hidden, for an app PIN">
        <PinInput label="Your app PIN" length={6} hidden value={appPin} onChange={setAppPin} />
      </Sample>
    </>
  );
}
