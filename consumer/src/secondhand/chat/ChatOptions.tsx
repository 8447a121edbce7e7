/*
 * Puts a "more" button in the conversation header, with a dialog from which the other person can
 * be blocked, unblocked or reported. The dialog's body moves between three steps kept in `asked`:
 * the first choices, the question before a block, and the reasons for a report. The writes run
 * through the same `message.work` as sending, so a message on its way also holds these buttons
 * back. What is shown as done comes from the conversation and from `isReported`, so no second copy
 * can disagree with it.
 */
import { AnswerAlert, Button, ChatIconButton, ChatSupportDialog, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import type { ReportReason, UsedChat } from './useUsedChat';

/**
 * The code goes to `report` unchanged. It is also the React key and the name compared with
 * `running`, so a code may stand here only once.
 */
const REASONS: [ReportReason, string][] = [
  ['OFF_PLATFORM', 'Asked to pay outside Marevo'],
  ['ABUSE', 'Abusive messages'],
  ['OTHER', 'Something else'],
];

/** Blocks or reports the other person. */
export function ChatOptions({ used }: { used: UsedChat }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <ChatIconButton icon="more" label="More options" onPress={() => setOpen(true)} />
      <ChatSupportDialog open={isOpen} title="More options" onClose={() => setOpen(false)}>
        <Options used={used} />
        <Button block variant="secondary" onPress={() => setOpen(false)}>
          Close options
        </Button>
      </ChatSupportDialog>
    </>
  );
}

function Options({ used: { chat, message, block, report, isReported } }: { used: UsedChat }) {
  // Undefined stands for the first choices. Cancel and a finished write both lead back there.
  const [asked, setAsked] = useState<'block' | 'report'>();
  const { running, busy, failureOf } = message.work;
  const isBlocked = chat.data?.thread.blocked_by_you === true;
  // Buttons that write need a live chat as well as idle work. Those that merely open the next step
  // look at `busy` alone.
  const disabled = !chat.isLive || busy;
  // The footer of the chat already shows a failed send, so it is left out here.
  const failure = failureOf('send') ? undefined : failureOf();
  // A write that was not done leaves the step open, with the failure below it and the button ready
  // for another try.
  const closeWhenDone = (isDone: boolean) => isDone && setAsked(undefined);
  return (
    <>
      {asked === undefined && (
        <>
          {isBlocked ? (
            <Button
              block
              variant="secondary"
              loading={running === 'block'}
              disabled={disabled}
              onPress={() => block(false)}
            >
              Unblock this person
            </Button>
          ) : (
            <Button block variant="secondary" icon="ban" disabled={busy} onPress={() => setAsked('block')}>
              Block this person
            </Button>
          )}
          {isReported ? (
            <AnswerAlert tone="success">Report sent to Marevo.</AnswerAlert>
          ) : (
            <Button block variant="secondary" icon="flag" disabled={busy} onPress={() => setAsked('report')}>
              Report this person
            </Button>
          )}
        </>
      )}
      {asked === 'block' && (
        <>
          <ThemedText accessibilityLiveRegion="polite">Stop messages with this person about all items?</ThemedText>
          <Button
            block
            variant="danger"
            loading={running === 'block'}
            disabled={disabled}
            onPress={() => void block(true).then(closeWhenDone)}
          >
            Yes, block
          </Button>
        </>
      )}
      {asked === 'report' && (
        <>
          <ThemedText variant="subheading" accessibilityLiveRegion="polite">
            What happened?
          </ThemedText>
          {REASONS.map(([reason, label]) => (
            <Button
              key={reason}
              block
              variant="secondary"
              loading={running === reason}
              disabled={disabled}
              onPress={() => void report(reason).then(closeWhenDone)}
            >
              {label}
            </Button>
          ))}
        </>
      )}
      {failure && <AnswerAlert tone="warning">{failure}</AnswerAlert>}
      {asked && (
        <Button block variant="secondary" onPress={() => setAsked(undefined)}>
          Cancel
        </Button>
      )}
    </>
  );
}
