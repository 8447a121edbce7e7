/*
 * Lists the messages of an enquiry and, until it is cancelled or declined, offers a composer for
 * the next one. The viewer's role, turned into a sender role by ownRole, decides which bubbles are
 * theirs, how authors are named and which messages useNextMessage gets as their own words. Draft
 * and sending state come from that hook.
 */
import { ChatBubble, ChatComposer, InlineAlert, Section, Stack, ThemedText } from '@marevo/ui';
import { sendEnquiryMessage } from '../../api/calls/professionals';
import { useNextMessage } from '../../chats/useNextMessage';
import { motorVisitTime } from '../../motorsProperty/visits/visitTime';
import type { EnquiryMessage, ServiceEnquiryThread } from '../../records/assets/ServiceEnquiry';
import { joined } from '../../texts/joined';
import { FailureNote } from '../FailureNote';
import { isClosedEnquiry, isCustomer } from './enquiryRules';
import { ENQUIRY_FAILURE, type EnquiryPartProps, enquiryRecord } from './useEnquiry';

/** What both sides have written, and the next message. */
export function EnquiryMessages({ page: { live }, thread }: EnquiryPartProps) {
  const { enquiry, messages } = thread;
  const own = ownRole(thread);
  // ownWords yields the body for the viewer's own messages and false for the rest, so the same
  // words from the other side don't count as the viewer's.
  const { draft, setDraft, send, work, isSending } = useNextMessage(enquiryRecord(enquiry.enquiry_id), {
    query: live,
    failureText: ENQUIRY_FAILURE,
    send: (text) => sendEnquiryMessage(enquiry.enquiry_id, text),
    ownWords: ({ sender_role, body }: EnquiryMessage) => sender_role === own && body,
  });

  // Only isSending locks the input; without a live enquiry, or during other work, the viewer can
  // still write but not send. The failure note stands outside the composer's condition, so it can
  // still show once the enquiry is closed.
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
          value={draft}
          onChangeText={setDraft}
          onSend={send}
          busy={work.running === 'send'}
          lockInput={isSending}
          sendBlocked={!live.isLive || work.busy}
        />
      )}
      <FailureNote text={work.failureOf('send')} />
    </Section>
  );
}

/**
 * Each role other than CUSTOMER counts as PROFESSIONAL, in line with isCustomer.
 */
const ownRole = (thread: ServiceEnquiryThread) => (isCustomer(thread) ? 'CUSTOMER' : 'PROFESSIONAL');

/**
 * Whoever is neither the system nor the viewer is taken for the other side. A professional who
 * reads a CUSTOMER message sees customerName, or 'Customer' if that is missing or empty.
 */
function authorOf({ sender_role }: EnquiryMessage, thread: ServiceEnquiryThread): string {
  if (sender_role === 'SYSTEM') return 'Update';
  if (sender_role === ownRole(thread)) return 'You';
  return isCustomer(thread) ? thread.professional.name : thread.customerName || 'Customer';
}
