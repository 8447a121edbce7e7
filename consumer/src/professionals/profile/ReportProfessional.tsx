/*
 * Sends a written complaint through `report` of the page. It shares `work` with the enquiry form,
 * so an enquiry under way blocks this button too, while the spinner, the success and the failure
 * are picked out by the name 'report'.
 */
import { AnswerAlert, Button, Section, TextInput } from '@marevo/ui';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { FailureNote } from '../FailureNote';
import type { ProfessionalPage } from './useProfessional';

/** Tells Marevo what went wrong with a professional. */
export function ReportProfessional({ page: { partnerId, work, report } }: { page: ProfessionalPage }) {
  // Named after the partner, which keeps a half-written report apart from one about somebody else.
  const form = useCustomerForm(`report ${partnerId}`, { text: '' });
  const { text } = form.values;
  return (
    <Section title="Report this professional">
      <TextInput label="What happened?" multiline value={text} onChangeText={(typed) => form.change({ text: typed })} />
      <Button
        variant="secondary"
        disabled={text.trim() === '' || work.busy}
        loading={work.running === 'report'}
        onPress={() => report(text, form)}
      >
        Send report
      </Button>
      {work.isDone('report') && <AnswerAlert tone="success">Reported. Marevo will review it.</AnswerAlert>}
      <FailureNote text={work.failureOf('report')} />
    </Section>
  );
}
