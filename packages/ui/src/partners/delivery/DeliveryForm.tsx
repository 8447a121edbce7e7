import { onboardingOptionsApi } from '../../account/onboarding/onboardingApi';
import { Button } from '../../controls/buttons/Button';
import type { IconName } from '../../controls/icons/iconNames';
import { Stack } from '../../layout/Stack';
import { AgreementsBlock } from '../card/AgreementsBlock';
import { ChecklistBlock } from '../card/ChecklistBlock';
import { DocumentsBlock } from '../card/DocumentsBlock';
import { FormOutcome } from '../card/FormOutcome';
import { PartnerInvitationCode } from '../card/PartnerInvitationCode';
import { StageButtons } from '../card/StageButtons';
import { StageHead } from '../card/StageHead';
import { useStages } from '../card/useStages';
import { FormStage } from '../fields/FormStage';
import { OptionsGate } from '../fields/OptionsGate';
import { useFormOptions } from '../fields/useFormOptions';
import { textOf } from '../fields/useValues';
import { ownContacts } from '../merchants/registration/contactState';
import type { ApplicationForm } from '../save/useApplicationForm';
import { DeliveryCompanyFields } from './DeliveryCompanyFields';
import { RiderStages } from './RiderStages';

type StageTitle = [title: string, icon: IconName];

const RIDER: StageTitle[] = [
  ['You and your vehicle', 'bike'],
  ['Where you deliver', 'location'],
  ['Where to pay you', 'wallet'],
  ['Photos and invitation', 'document'],
  ['Check and send', 'clipboard-check'],
];
const COMPANY: StageTitle[] = [
  ['About the business', 'building'],
  ['Your vehicles', 'truck'],
  ['Where to pay you', 'wallet'],
  ['Documents and invitation', 'document'],
  ['Check and send', 'clipboard-check'],
];

const PAPERS = 3;
const LAST = 4;

/** Leads a delivery partner through the application. */
export function DeliveryForm({ form }: { form: ApplicationForm }) {
  const { application, values, set, setValues, running, fieldCalls } = form;
  const choices = useFormOptions(onboardingOptionsApi.options);
  const stages = useStages(form, 0, LAST);
  const { stage } = stages;
  const isRider = application.kind === 'RIDER';
  const [title = '', icon] = (isRider ? RIDER : COMPANY)[stage] ?? [];

  return (
    <Stack>
      <StageHead stages={stages} title={title} icon={icon} testID="delivery-application-stage" />
      {choices.error !== null && (
        <Button variant="secondary" icon="refresh" onPress={choices.retry}>
          Try loading choices again
        </Button>
      )}
      <OptionsGate options={choices.options} error={choices.error}>
        {(options) => (
          <Stack>
            <FormStage visible={stage === PAPERS}>
              <PartnerInvitationCode
                kind={application.kind}
                value={textOf(values.referralCode)}
                onChange={(code) => set('referralCode', code)}
              />
            </FormStage>
            {isRider ? (
              <RiderStages form={form} options={options} stage={stage} />
            ) : (
              <DeliveryCompanyFields
                {...fieldCalls}
                options={options}
                values={values}
                set={set}
                setValues={setValues}
                view={application.deliveryCompany}
                contacts={ownContacts(values.companyEmail, application)}
                stage={stage}
              />
            )}
          </Stack>
        )}
      </OptionsGate>
      {stage === PAPERS && (
        <DocumentsBlock
          form={form}
          note={
            isRider
              ? 'Identity photos are optional. You can apply without them. If you add photos, only the Marevo staff reviewing your application see them.'
              : undefined
          }
        />
      )}
      {stage === LAST && (
        <>
          <ChecklistBlock application={application} />
          <AgreementsBlock application={application} busy={running} onAccept={form.acceptAgreement} />
        </>
      )}
      <FormOutcome form={form} showsMissing={stage === LAST} />
      <StageButtons
        form={form}
        stages={stages}
        isReady={choices.options !== null}
        nextAction="next"
        sendAgainLabel="Submit again"
        saveLabel="Save for later"
        testID="delivery-application"
      />
    </Stack>
  );
}
