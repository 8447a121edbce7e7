import { type ReactNode, useState } from 'react';
import { Button } from '../../controls/buttons/Button';
import { Card } from '../../controls/cards/Card';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { Stack } from '../../layout/Stack';
import { PinInput } from '../../media/PinInput';
import { errorMessage } from '../../network/errorMessage';
import { useIsMounted } from '../../writes/useIsMounted';
import { useOneAction } from '../../writes/useOneAction';
import { captureHandoverPlace, type HandoverPlace } from './handoverPlace';

interface EnterHandoverPinProps<Result> {
  title: string;
  description?: string;
  /** Sends the PIN. Nothing counts as handed over before this succeeds. */
  confirm: (pin: string, place: HandoverPlace) => Promise<Result>;
  buttonLabel?: string;
  successText?: string;
  onDone?: (result: Result) => void;
  /** Stands above the field. */
  children?: ReactNode;
  testID?: string;
}

type Outcome = { state: 'done' } | { state: 'failed'; problem: string };

const PIN_LENGTH = 4;

/** For the person who hands something over: takes the PIN that the receiver reads out. */
export function EnterHandoverPin<Result>({
  title,
  description = 'Ask the person receiving the parcel to open it in their Marevo app and read you their PIN.',
  confirm,
  buttonLabel = 'Confirm handover',
  successText = 'Handover recorded.',
  onDone,
  children,
  testID,
}: EnterHandoverPinProps<Result>) {
  const [pin, setPin] = useState('');
  const [outcome, setOutcome] = useState<Outcome>();
  const { busy, run } = useOneAction();
  const isMounted = useIsMounted();

  const send = () =>
    void run('send', async () => {
      if (pin.length !== PIN_LENGTH) {
        setOutcome({ state: 'failed', problem: 'Enter the 4-digit PIN the receiver reads to you.' });
        return;
      }
      setOutcome(undefined);
      const place = await captureHandoverPlace();
      if (!isMounted()) return;
      let result: Result;
      try {
        result = await confirm(pin, place);
      } catch (error) {
        setPin('');
        setOutcome({ state: 'failed', problem: errorMessage(error, 'Something went wrong. Try again.') });
        return;
      }
      if (!isMounted()) return;
      setPin('');
      setOutcome({ state: 'done' });
      onDone?.(result);
    });

  return (
    <Card testID={testID}>
      <Stack gap={3}>
        <ThemedText variant="subheading">{title}</ThemedText>
        <ThemedText>{description}</ThemedText>
        {children}
        <PinInput
          testID={testID && `${testID}-input`}
          label="Receiver's PIN"
          value={pin}
          onChange={(typed) => {
            if (busy) return;
            setPin(typed);
            setOutcome(undefined);
          }}
          onSubmitEditing={send}
        />
        <Button
          loading={busy}
          disabled={pin.length !== PIN_LENGTH}
          onPress={send}
          testID={testID && `${testID}-confirm`}
        >
          {buttonLabel}
        </Button>
        {/* These notices come and go. Above the button, they would move another one under the finger. */}
        {outcome?.state === 'failed' && <AnswerAlert tone="alert">{outcome.problem}</AnswerAlert>}
        {busy && <InlineAlert>Checking PIN. Handover is not confirmed yet.</InlineAlert>}
        {outcome?.state === 'done' && <AnswerAlert tone="success">{successText}</AnswerAlert>}
      </Stack>
    </Card>
  );
}
