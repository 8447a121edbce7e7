import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { Button } from '../../controls/buttons/Button';
import { Card } from '../../controls/cards/Card';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { isEditable } from '../applicationTables';
import { hasPartnerForm } from '../save/applicationData';
import { useApplicationForm } from '../save/useApplicationForm';
import { AgreementsBlock } from './AgreementsBlock';
import { ApplicationHead } from './ApplicationHead';
import { ChecklistBlock } from './ChecklistBlock';
import { ExtraFields } from './ExtraFields';
import { SentApplication } from './SentApplication';

export interface ApplicationCardProps {
  application: PartnerApplication;
  /** Receives each newer record. */
  onChange: (application: PartnerApplication) => void;
  /** Asks the server where the application stands. */
  onCheck: () => void;
  /** Told when a write of a company with pickup points begins and ends: its home holds back its own work meanwhile. */
  onPudoWriting?: (isWriting: boolean) => void;
}

/** One application: its form while it may be changed, else where it stands. */
export function ExistingApplicationCard({
  application: given,
  onChange,
  onCheck,
  onPudoWriting,
}: ApplicationCardProps) {
  const form = useApplicationForm({
    application: given,
    onChange,
    onWriting: given.kind === 'PUDO_COMPANY' ? onPudoWriting : undefined,
  });
  const { application, running } = form;
  const isAgain = application.status === 'MORE_INFORMATION_REQUIRED';
  return (
    <Card testID={`application-${application.applicationId}`}>
      <Stack>
        <ApplicationHead application={application} />
        {isEditable(application) ? (
          <>
            {isAgain && application.reviewNote && (
              <InlineAlert tone="alert">Operations asked: {application.reviewNote}</InlineAlert>
            )}
            {!hasPartnerForm(application.kind) && (
              <ExtraFields kind={application.kind} values={form.values} set={form.set} />
            )}
            <ChecklistBlock application={application} />
            <AgreementsBlock
              application={application}
              busy={running}
              onAccept={(kind, version) =>
                void form.run(`agreement-${kind}`, () => form.calls.acceptAgreement({ kind, version }))
              }
            />
            {application.missingFields.length > 0 && application.version > 1 && (
              <ThemedText tone="muted">Still needed: {application.missingFields.length} item(s).</ThemedText>
            )}
            {form.error && <InlineAlert tone="alert">{form.error}</InlineAlert>}
            {form.isSaved && <InlineAlert>Saved.</InlineAlert>}
            <Button
              block
              loading={running === 'submit'}
              disabled={running !== undefined}
              onPress={() => void form.run('submit', form.calls.submit)}
              testID="application-submit"
            >
              {isAgain ? 'Submit again' : 'Submit application'}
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
          </>
        ) : (
          <SentApplication application={application} onCheck={onCheck} />
        )}
      </Stack>
    </Card>
  );
}
