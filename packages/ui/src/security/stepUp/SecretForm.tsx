import { useState } from 'react';
import { Button } from '../../controls/buttons/Button';
import { PinInput } from '../../media/PinInput';
import type { SecretMethod } from './lockMethod';
import { PatternGrid, patternSecret } from './PatternGrid';
import { APP_PIN, SHORTEST_PATTERN } from './secretRules';

interface SecretFormProps {
  method: SecretMethod;
  busy: boolean;
  /** Returns whether the secret was right. */
  onSubmit: (secret: string) => Promise<boolean>;
}

/** Asks for the app PIN or the pattern, and clears a wrong one. */
export function SecretForm({ method, busy, onSubmit }: SecretFormProps) {
  const [pin, setPin] = useState('');
  const [dots, setDots] = useState<string[]>([]);
  const hasPin = method === 'APP_PIN';
  const isComplete = hasPin ? pin.length >= APP_PIN.shortest : dots.length >= SHORTEST_PATTERN;

  const submit = async () => {
    if (await onSubmit(hasPin ? pin : patternSecret(dots))) return;
    setPin('');
    setDots([]);
  };

  return (
    <>
      {hasPin ? (
        <PinInput
          label="Your app PIN"
          length={APP_PIN.longest}
          hidden
          value={pin}
          onChange={setPin}
          testID="step-up-pin"
        />
      ) : (
        <PatternGrid value={dots} onChange={setDots} />
      )}
      <Button block disabled={!isComplete} loading={busy} onPress={() => void submit()} testID="step-up-submit">
        Confirm
      </Button>
    </>
  );
}
