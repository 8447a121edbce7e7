import { useState } from 'react';
import { Button } from '../../controls/buttons/Button';
import { ThemedText } from '../../controls/text/ThemedText';
import { PinInput } from '../../media/PinInput';
import { STEP_UP_CODE } from './secretRules';

/** `phoneHint` names the phone that got the code. */
export type SentCode = { state: 'sending' } | { state: 'failed' } | { state: 'sent'; phoneHint: string };

interface CodeFormProps {
  sentCode: SentCode;
  busy: boolean;
  /** `empty` clears the field after a code was refused. */
  onSubmit: (code: string, empty: () => void) => void;
}

/** Asks for the code that was sent to the user's phone. */
export function CodeForm({ sentCode, busy, onSubmit }: CodeFormProps) {
  const [code, setCode] = useState('');
  return (
    <>
      {sentCode.state === 'sending' && <ThemedText tone="muted">Sending you a code…</ThemedText>}
      {sentCode.state === 'sent' && <ThemedText tone="muted">We sent a code to {sentCode.phoneHint}.</ThemedText>}
      <PinInput label="Code" length={STEP_UP_CODE.longest} value={code} onChange={setCode} testID="step-up-code" />
      <Button
        block
        disabled={code.length < STEP_UP_CODE.shortest}
        loading={busy}
        onPress={() => onSubmit(code, () => setCode((now) => (now === code ? '' : now)))}
        testID="step-up-submit"
      >
        Confirm
      </Button>
    </>
  );
}
