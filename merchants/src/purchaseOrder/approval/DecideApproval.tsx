/*
 * Puts the choice of an approver on screen in two steps, depending on whether decision is set.
 * Without one, a button per entry of DECISIONS reports a choice through onChoose; with one, a
 * question, a note field and a confirming button take their place. No state is kept here: decision
 * and note come in as props, so the caller has to feed every change back for the next step to
 * appear.
 */
import { Button, TextInput, ThemedText } from '@marevo/ui';

export type Decision = 'APPROVE' | 'RETURN' | 'REJECT';

interface DecisionWords {
  label: string;
  question: string;
  field: string;
  confirm: string;
}

/**
 * The buttons follow the order of these keys. A new Decision doesn't compile until it has its
 * words here.
 */
const DECISIONS: Record<Decision, DecisionWords> = {
  APPROVE: {
    label: 'Approve order',
    question: 'Approve this order?',
    field: 'Message (optional)',
    confirm: 'Yes, approve',
  },
  RETURN: {
    label: 'Ask for changes',
    question: 'Ask the buyer to change this order?',
    field: 'Reason',
    confirm: 'Send back',
  },
  REJECT: { label: 'Decline order', question: 'Decline this order?', field: 'Reason', confirm: 'Yes, decline' },
};

interface DecideApprovalProps {
  payment: boolean;
  decision: Decision | undefined;
  /**
   * Called without a decision by "Go back", which asks the caller to return to the first step.
   */
  onChoose: (decision?: Decision) => void;
  note: string;
  onNote: (text: string) => void;
  disabled: boolean;
  /**
   * Also locks "Go back", so the choice can't change while it is on its way.
   */
  isSending: boolean;
  onConfirm: (decision: Decision) => void;
}

/** For somebody who may approve: three answers, each asked about once more. */
export function DecideApproval(props: DecideApprovalProps) {
  const { payment, decision, onChoose, note, onNote, disabled, isSending, onConfirm } = props;
  if (!decision) {
    return (
      <>
        <ThemedText tone="muted">
          {payment
            ? 'Approval allows the business to pay the final amount. It does not pay for it.'
            : 'Approval allows the buyer to send this order to the shop. It does not pay for it.'}
        </ThemedText>
        {(Object.keys(DECISIONS) as Decision[]).map((one) => (
          <Button
            key={one}
            block
            variant={one === 'APPROVE' ? 'primary' : 'secondary'}
            disabled={disabled}
            onPress={() => onChoose(one)}
          >
            {DECISIONS[one].label}
          </Button>
        ))}
      </>
    );
  }
  // A return or a decline needs a note with more than spaces in it: "  " trims to '' and keeps the
  // confirming button off. An approval may go out with an empty note.
  const { question, field, confirm } = DECISIONS[decision];
  return (
    <>
      <ThemedText variant="subheading">{question}</ThemedText>
      <TextInput label={field} multiline maxLength={500} value={note} onChangeText={onNote} />
      <Button
        block
        variant={decision === 'REJECT' ? 'danger' : 'primary'}
        disabled={disabled || (decision !== 'APPROVE' && note.trim() === '')}
        loading={isSending}
        onPress={() => onConfirm(decision)}
      >
        {confirm}
      </Button>
      <Button block variant="secondary" disabled={isSending} onPress={() => onChoose()}>
        Go back
      </Button>
    </>
  );
}
