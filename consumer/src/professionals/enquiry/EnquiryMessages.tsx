import { ChatBubble, ChatComposer, InlineAlert, Section, Stack, ThemedText } from '@marevo/ui';
import { placeOfSent } from '@marevo/ui/writes';
import { sendEnquiryMessage } from '../../api/calls/professionals';
import { motorVisitTime } from '../../motorsProperty/visits/visitTime';
import type { EnquiryMessage, ServiceEnquiryThread } from '../../records/assets/ServiceEnquiry';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { joined } from '../../texts/joined';
import { FailureNote } from '../FailureNote';
import { isClosedEnquiry, isCustomer } from './enquiryRules';
import type { EnquiryPartProps } from './useEnquiry';

/** What both sides have written, and the next message. */
export function EnquiryMessages({ page: { act, work, live }, thread }: EnquiryPartProps) {
  const { enquiry, messages } = thread;
  const form = useCustomerForm(`message ${enquiry.enquiry_id}`, { text: '' });
  const { text } = form.values;
  const own = ownRole(thread);

  const send = () => {
    const after = messages.at(-1)?.message_id;
    act({
      name: 'message',
      sends: text,
      form,
      send: () => sendEnquiryMessage(enquiry.enquiry_id, text),
      isDone: (now) =>
        placeOfSent(now.messages, {
          after,
          idOf: ({ message_id }) => message_id,
          isIt: ({ sender_role, body }) => sender_role === own && body.trim() === text.trim(),
        }) >= 0,
      isAlwaysWanted: true,
    });
  };

  return (
    <Section title="Messages">
      {messages.map((message) => (
        <ChatBubble
          key={message.message_id}
          mine={message.sender_role === own}
          meta={joined([authorOf(message, thread), message.created_at && motorVisitTime(message.created_at)], ' · ')}
        >
          {message.warning ? (
            <Stack gap={2}>
              <ThemedText selectable>{message.body}</ThemedText>
              <InlineAlert tone="warning">{message.warning}</InlineAlert>
            </Stack>
          ) : (
            message.body
          )}
        </ChatBubble>
      ))}
      {!isClosedEnquiry(enquiry) && (
        <ChatComposer
          label="Message"
          placeholder="Write a message"
          value={text}
          onChangeText={(typed) => form.change({ text: typed })}
          onSend={send}
          busy={work.running === 'message'}
          lockInput={work.running === 'message'}
          sendBlocked={!live.isLive || work.busy}
        />
      )}
      <FailureNote text={work.failureOf('message')} />
    </Section>
  );
}

const ownRole = (thread: ServiceEnquiryThread) => (isCustomer(thread) ? 'CUSTOMER' : 'PROFESSIONAL');

function authorOf({ sender_role }: EnquiryMessage, thread: ServiceEnquiryThread): string {
  if (sender_role === 'SYSTEM') return 'Update';
  if (sender_role === ownRole(thread)) return 'You';
  return isCustomer(thread) ? thread.professional.name : thread.customerName || 'Customer';
}
