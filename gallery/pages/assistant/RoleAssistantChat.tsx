/*
 * Shows the assistant chat in six situations, from an empty talk to a failed one. The chat takes
 * its messages and flags as props, so each situation is just another set of them. The local Chat
 * supplies handlers that write what happened into a line below, in place of sending anything.
 */
import { RoleAssistantChat, ThemedText } from '@marevo/ui';
import { type ComponentProps, useState } from 'react';
import { Sample } from '../../frame/Sample';

type Props = ComponentProps<typeof RoleAssistantChat>;

const LONG = 'The rider stands at the gate of the school behind the market, but nobody is there. '.repeat(2);

/**
 * The question comes first and the answer with its proposals second. TALK.slice(0, 1) therefore
 * leaves a question that still waits for its answer, as the busy and failed samples need.
 */
const TALK: Props['messages'] = [
  { id: '1', direction: 'INBOUND', text: 'Can you cancel the order of Amina?', proposals: [] },
  {
    id: '2',
    direction: 'OUTBOUND',
    text: 'It is not paid yet, so it can be cancelled at once.',
    proposals: [
      { kind: 'navigate', action: 'order', label: 'Open the order' },
      { kind: 'endpoint', action: 'cancel', label: 'Cancel order MRV-104229' },
    ],
  },
];

export function Page() {
  return (
    <>
      <Chat name="No message yet" />
      <Chat name="Proposals, one of which asks first" messages={TALK} confirmActions />
      <Chat name="At work" messages={TALK.slice(0, 1)} busy />
      <Chat name="Outcome unknown" pending={{ text: LONG, hasImage: false }} pendingLocksComposer retries />
      <Chat name="Outcome of a photo unknown" pending={{ text: '', hasImage: true }} pendingLocksComposer retries />
      <Chat name="Failed" messages={TALK.slice(0, 1)} error="Open the chat again to go on." inputDisabled />
    </>
  );
}

/**
 * The props are spread last, so the messages of a sample replace the empty list. onRetry is left
 * undefined unless retries is set, which lets the samples show the chat with and without a way to
 * send again. Sending "Yes" with a photo prints "Sent: Yes (with a photo)".
 */
function Chat({ name, retries, ...props }: Partial<Props> & { name: string; retries?: boolean }) {
  const [told, setTold] = useState('');
  return (
    <Sample name={name}>
      <RoleAssistantChat
        messages={[]}
        onSend={(text, image) => setTold(`Sent: ${text} ${image ? '(with a photo)' : ''}`)}
        onProposal={({ label }) => setTold(`Chosen: ${label}`)}
        onRetry={retries ? () => setTold('Sent again') : undefined}
        {...props}
      />
      {told !== '' && <ThemedText variant="label">{told}</ThemedText>}
    </Sample>
  );
}
