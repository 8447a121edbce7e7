import { AnswerAlert, Button, Section, TextInput } from '@marevo/ui';
import { useState } from 'react';
import { FailureNote } from '../FailureNote';
import type { ProfessionalPage } from './useProfessional';

/** Tells Marevo what went wrong with a professional. */
export function ReportProfessional({ page: { work, report } }: { page: ProfessionalPage }) {
  const [text, setText] = useState('');
  return (
    <Section title="Report this professional">
      <TextInput label="What happened?" multiline value={text} onChangeText={setText} />
      <Button
        variant="secondary"
        disabled={text.trim() === '' || work.busy}
        loading={work.running === 'report'}
        onPress={() => report(text)}
      >
        Send report
      </Button>
      {work.isDone('report') && <AnswerAlert tone="success">Reported. Marevo will review it.</AnswerAlert>}
      <FailureNote text={work.failureOf('report')} />
    </Section>
  );
}
