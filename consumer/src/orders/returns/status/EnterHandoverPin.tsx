import { Button, Card, captureHandoverPlace, errorMessage, InlineAlert, PinInput, Stack, ThemedText } from '@marevo/ui';
import { useIsOpen, useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import type { HandoverPlace } from '../../../api/calls/returns';

interface EnterHandoverPinProps {
  title: string;
  description: string;
  /** Sends the PIN; only its success moves the item on. */
  confirm: (pin: string, place: HandoverPlace) => Promise<unknown>;
  buttonLabel: string;
  successText: string;
  onDone: () => void;
}

/** For whoever hands an item over: takes the PIN that the receiver reads out. */
export function EnterHandoverPin({
  title,
  description,
  confirm,
  buttonLabel,
  successText,
  onDone,
}: EnterHandoverPinProps) {
  const [pin, setPin] = useState('');
  const [outcome, setOutcome] = useState<{ problem?: string }>();
  const { busy, run } = useOneAction();
  const isOpen = useIsOpen();

  const send = () =>
    void run('send', async () => {
      setOutcome(undefined);
      const place = await captureHandoverPlace();
      if (!isOpen()) return;
      try {
        await confirm(pin, place);
        if (!isOpen()) return;
        setOutcome({});
        onDone();
      } catch (error) {
        setOutcome({ problem: errorMessage(error, 'Something went wrong. Try again.') });
      }
      setPin('');
    });

  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading">{title}</ThemedText>
        <ThemedText>{description}</ThemedText>
        <PinInput
          label="Receiver's PIN"
          value={pin}
          onChange={(typed) => {
            if (busy) return;
            setPin(typed);
            setOutcome(undefined);
          }}
        />
        {outcome?.problem && <InlineAlert tone="alert">{outcome.problem}</InlineAlert>}
        {busy && <InlineAlert>Checking PIN. Handover is not confirmed yet.</InlineAlert>}
        {outcome && !outcome.problem && <InlineAlert tone="success">{successText}</InlineAlert>}
        <Button loading={busy} disabled={pin.length !== 4} onPress={send}>
          {buttonLabel}
        </Button>
      </Stack>
    </Card>
  );
}
