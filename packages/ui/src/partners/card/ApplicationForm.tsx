import { Button } from '../../controls/buttons/Button';
import { Stack } from '../../layout/Stack';
import { hasPartnerForm } from '../save/applicationData';
import type { ApplicationForm as Form } from '../save/useApplicationForm';
import { AgreementsBlock } from './AgreementsBlock';
import { ChecklistBlock } from './ChecklistBlock';
import { DocumentsBlock } from './DocumentsBlock';
import { ExtraFields } from './ExtraFields';
import { FormOutcome } from './FormOutcome';
import { PartnerFields } from './PartnerFields';

const DOCUMENT_NOTES = new Map([
  [
    'RIDER',
    'Identity verification is optional. You can add your National ID (front and back), a passport photo page or a refugee ID (front and back) with a clear photo of your face if you want the extra confidence it gives customers and partners - and you can go online, be offered work and be paid without it. Only Marevo staff who review applications ever see these photos.',
  ],
  ['OPERATOR', 'Your National ID is optional. If you add it, both sides are needed. Uploading it does not verify it.'],
]);

/** Everything that an application asks for, on one page. */
export function ApplicationForm({ form }: { form: Form }) {
  const { application, running } = form;
  const { kind, status } = application;
  const isMerchant = kind === 'MERCHANT' || kind === 'MERCHANT_COMPANY';
  return (
    <Stack>
      {hasPartnerForm(kind) ? (
        <PartnerFields form={form} />
      ) : (
        <ExtraFields kind={kind} values={form.values} set={form.set} />
      )}
      <DocumentsBlock form={form} note={DOCUMENT_NOTES.get(kind)} />
      {!isMerchant && <ChecklistBlock application={application} />}
      <AgreementsBlock application={application} busy={running} onAccept={form.acceptAgreement} />
      <FormOutcome form={form} />
      <Button
        block
        loading={running === 'submit'}
        disabled={running !== undefined}
        onPress={() => void form.run('submit', form.allAdded(form.calls.submit))}
        testID="application-submit"
      >
        {status === 'MORE_INFORMATION_REQUIRED' ? 'Submit again' : 'Submit application'}
      </Button>
      <Button
        block
        variant="secondary"
        loading={running === 'save'}
        disabled={running !== undefined}
        onPress={() => void form.run('save', form.save)}
        testID="application-save"
      >
        Save
      </Button>
    </Stack>
  );
}
