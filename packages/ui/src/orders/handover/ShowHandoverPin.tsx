import { useState } from 'react';
import { Button } from '../../controls/buttons/Button';
import { Card } from '../../controls/cards/Card';
import { ThemedText } from '../../controls/text/ThemedText';
import { phoneTime } from '../../format/phoneTime';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { Stack } from '../../layout/Stack';
import { errorMessage } from '../../network/errorMessage';
import { serverNow } from '../../network/serverClock';
import { harmless } from '../../writes/answers/doubt';
import { useIsMounted } from '../../writes/useIsMounted';
import { useOneAction } from '../../writes/useOneAction';
import { PinDigits } from '../PinDigits';
import { captureHandoverPlace, type HandoverPlace } from './handoverPlace';
import { isPast } from './isPast';
import { useServerClock } from './useServerClock';

/** @public */
export interface HandoverPin {
  /** Four digits. */
  pin: string;
  expires_at?: string | null;
  /** What the user should do with the PIN. */
  instruction?: string | null;
}

interface ShowHandoverPinProps {
  title: string;
  /** Shown until there is a PIN. */
  description?: string;
  /** Asks the server for a PIN. */
  generate: (place: HandoverPlace) => Promise<HandoverPin>;
  buttonLabel?: string;
  onShown?: (pin: HandoverPin) => void;
  testID?: string;
}

/** For the receiver: asks for a PIN, which they read out to the person who hands something over. */
export function ShowHandoverPin({
  title,
  description = 'Check the parcel first, then show your PIN.',
  generate,
  buttonLabel = 'Show PIN',
  onShown,
  testID,
}: ShowHandoverPinProps) {
  const [shown, setShown] = useState<HandoverPin>();
  const [hadPin, setHadPin] = useState(false);
  const [problem, setProblem] = useState<string>();
  const { busy, run } = useOneAction();
  const isMounted = useIsMounted();
  const now = useServerClock(shown !== undefined);
  const isLive = shown !== undefined && !isPast(shown.expires_at, now);

  const request = () =>
    void run('request', async () => {
      setShown(undefined);
      setProblem(undefined);
      const place = await captureHandoverPlace();
      if (!isMounted()) return;
      try {
        const answer = checkedPin(await harmless(generate(place)));
        if (!isMounted()) return;
        setShown(answer);
        setHadPin(true);
        onShown?.(answer);
      } catch (error) {
        setProblem(errorMessage(error, 'Something went wrong. Try again.'));
      }
    });

  return (
    <Card testID={testID}>
      <Stack gap={3}>
        <ThemedText variant="subheading">{title}</ThemedText>
        {isLive ? (
          <LivePin pin={shown} testID={testID && `${testID}-pin`} />
        ) : (
          <ThemedText>{shown ? 'This PIN expired. Tap for a new one.' : description}</ThemedText>
        )}
        {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
        <Button
          variant={isLive ? 'secondary' : 'primary'}
          loading={busy}
          onPress={request}
          testID={testID && `${testID}-show`}
        >
          {hadPin ? 'New PIN' : buttonLabel}
        </Button>
      </Stack>
    </Card>
  );
}

function checkedPin(answer: HandoverPin): HandoverPin {
  if (/^\d{4}$/.test(answer?.pin) && !isPast(answer.expires_at, serverNow())) return answer;
  throw new Error('Could not get a valid PIN. Check again.');
}

const LivePin = ({ pin: { pin, expires_at, instruction }, testID }: { pin: HandoverPin; testID?: string }) => (
  <>
    <PinDigits pin={pin} name="PIN" letterSpacing={6} testID={testID} />
    <ThemedText>{instruction || 'Read this PIN to the person handing the parcel to you.'}</ThemedText>
    <ThemedText variant="caption" tone="muted">
      {`${expires_at ? `Valid until ${phoneTime(expires_at)}. ` : ''}Works once. Never send it in a message.`}
    </ThemedText>
  </>
);
