import { Button } from '../../controls/buttons/Button';
import { TextInput } from '../../controls/inputs/TextInput';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { useKeptForm } from '../../writes/forms/useKeptForm';
import { useRecordWork } from '../../writes/records/useRecordWork';

export interface MessagingAppeal {
  incidentId?: string;
  restrictionId?: string;
  /** Why the refusal was a mistake, in the sender's words. */
  statement: string;
}

interface AppealRefusalProps extends Omit<MessagingAppeal, 'statement'> {
  onAppeal: (appeal: MessagingAppeal) => Promise<unknown>;
  testID: string;
}

const SHORTEST = 3;
const FAILED = 'The appeal could not be sent. Try again.';

export function AppealRefusal({ incidentId, restrictionId, onAppeal, testID }: AppealRefusalProps) {
  const about = { ...(incidentId && { incidentId }), ...(restrictionId && { restrictionId }) };
  const key = ['messaging appeal', about];
  const form = useKeptForm(key, { statement: '' });
  const { write, busy, failureOf, isDone } = useRecordWork(JSON.stringify(key));
  const statement = form.values.statement.trim();
  const failure = failureOf();

  const send = () =>
    void write({
      name: 'appeal',
      sends: statement,
      form,
      send: () => onAppeal({ ...about, statement }),
      // The app has no read that shows whether an appeal has arrived.
      read: async () => undefined,
      isDone: () => 'unknown',
      isFinal: true,
      messageOf: () => FAILED,
    });

  if (isDone()) {
    return (
      <AnswerAlert tone="success">
        Appeal sent. A Marevo reviewer will look at it; you can see the decision in your messaging status.
      </AnswerAlert>
    );
  }
  if (!form.isOpen) {
    return (
      <Button variant="secondary" onPress={form.open}>
        Appeal
      </Button>
    );
  }
  return (
    <>
      <TextInput
        label="Why was this a mistake?"
        value={form.values.statement}
        onChangeText={(typed) => form.change({ statement: typed })}
        editable={!busy}
        multiline
        testID={`${testID}-statement`}
      />
      <Button variant="secondary" disabled={statement.length < SHORTEST} loading={busy} onPress={send}>
        Send appeal
      </Button>
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
    </>
  );
}
