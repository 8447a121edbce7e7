import { useState } from 'react';
import { Button } from '../../controls/buttons/Button';
import { TextInput } from '../../controls/inputs/TextInput';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { useOneAction } from '../../writes/useOneAction';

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

type Step = 'closed' | 'writing' | 'failed' | 'sent';

const SHORTEST = 3;

export function AppealRefusal({ incidentId, restrictionId, onAppeal, testID }: AppealRefusalProps) {
  const [step, setStep] = useState<Step>('closed');
  const [statement, setStatement] = useState('');
  const { busy, run } = useOneAction();
  const text = statement.trim();

  const send = () =>
    run('appeal', async () => {
      setStep('writing');
      const appeal = { ...(incidentId && { incidentId }), ...(restrictionId && { restrictionId }), statement: text };
      try {
        await onAppeal(appeal);
        setStep('sent');
      } catch {
        setStep('failed');
      }
    });

  if (step === 'sent') {
    return (
      <AnswerAlert tone="success">
        Appeal sent. A Marevo reviewer will look at it; you can see the decision in your messaging status.
      </AnswerAlert>
    );
  }
  if (step === 'closed') {
    return (
      <Button variant="secondary" onPress={() => setStep('writing')}>
        Appeal
      </Button>
    );
  }
  return (
    <>
      <TextInput
        label="Why was this a mistake?"
        value={statement}
        onChangeText={setStatement}
        editable={!busy}
        multiline
        testID={`${testID}-statement`}
      />
      <Button variant="secondary" disabled={text.length < SHORTEST} loading={busy} onPress={() => void send()}>
        Send appeal
      </Button>
      {step === 'failed' && <AnswerAlert tone="alert">The appeal could not be sent. Try again.</AnswerAlert>}
    </>
  );
}
