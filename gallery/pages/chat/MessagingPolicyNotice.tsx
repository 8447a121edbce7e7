/*
 * Shows the notice for a message that messaging rules kept back, with an appeal that succeeds, one
 * that fails and a case without an id to appeal against. The appeals are timers, and only the
 * first sample has state: a counter that turns the notice into the one for the next refusal.
 */
import { Button, MessagingPolicyNotice } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

const wait = () => new Promise((resolve) => setTimeout(resolve, 800));
/**
 * Fails only after the wait, so the notice passes through its sending state before the error.
 */
const fail = async () => {
  await wait();
  throw new Error('The gallery refuses all appeals.');
};

const LONG =
  'This message was not sent. Phone numbers, e-mail addresses, social media names and payment details must not be shared in a chat, and nobody may offer to pay outside the app.';

export function Page() {
  // The count goes into both the text and the incident id. A press turns incident-1 into
  // incident-2 while the notice stays mounted, which shows whether it starts over for a new
  // incident.
  const [count, setCount] = useState(1);
  return (
    <>
      <Sample name="A refused message, and the next one">
        <MessagingPolicyNotice
          testID="refused"
          error={{
            reason: 'MESSAGE_NOT_SENT',
            message: `Message ${count} was not sent. Keep phone numbers inside Marevo.`,
            incidentId: `incident-${count}`,
          }}
          onAppeal={wait}
        />
        <Button size="sm" variant="secondary" onPress={() => setCount(count + 1)}>
          Refuse the next message
        </Button>
      </Sample>
      <Sample name="Appeals fail">
        <MessagingPolicyNotice
          error={{ reason: 'MESSAGING_RESTRICTED', message: LONG, restrictionId: 'restriction-1' }}
          onAppeal={fail}
        />
      </Sample>
      <Sample name="Nothing to appeal against">
        <MessagingPolicyNotice
          error={{ reason: 'MESSAGE_NOT_SENT', message: 'This message was not sent.' }}
          onAppeal={wait}
        />
      </Sample>
    </>
  );
}
