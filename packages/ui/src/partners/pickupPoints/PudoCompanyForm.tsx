import { StyleSheet, View } from 'react-native';
import { onboardingOptionsApi } from '../../account/onboarding/onboardingApi';
import { Button } from '../../controls/buttons/Button';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { AgreementsBlock } from '../card/AgreementsBlock';
import { ChecklistBlock } from '../card/ChecklistBlock';
import { DocumentsBlock } from '../card/DocumentsBlock';
import { FormOutcome } from '../card/FormOutcome';
import { PartnerInvitationCode } from '../card/PartnerInvitationCode';
import { StageButtons } from '../card/StageButtons';
import { StageHead } from '../card/StageHead';
import { useStages } from '../card/useStages';
import { OptionsGate } from '../fields/OptionsGate';
import { useFormOptions } from '../fields/useFormOptions';
import { textOf } from '../fields/useValues';
import { ownContacts } from '../merchants/registration/contactState';
import type { ApplicationForm } from '../save/useApplicationForm';
import { FacilityCompanyFields } from './FacilityCompanyFields';
import { PudoCorrections } from './PudoCorrections';
import { PUDO_STAGE_TITLES } from './pudoFacilities';

const LAST = 3;

/** Leads a company with pickup points through its application. */
export function PudoCompanyForm({ form }: { form: ApplicationForm }) {
  const { application, values, set, setValues, running, fieldCalls } = form;
  const { kind, facilityCompany, status } = application;
  const choices = useFormOptions(onboardingOptionsApi.options);
  // Skips the first stage if pickup points are added: their organisation is known already.
  const stages = useStages(form, facilityCompany?.addFacilitiesToOrganizationId ? 1 : 0, LAST);
  const { stage, first, goTo } = stages;
  const isLast = stage === LAST;
  const isBusy = running !== undefined;

  return (
    <Stack>
      {status === 'MORE_INFORMATION_REQUIRED' && <PudoCorrections form={form} stages={stages} />}
      <StageHead stages={stages} title={PUDO_STAGE_TITLES[stage] ?? ''} testID="pudo-application-stage" />
      <View style={isBusy && styles.still}>
        <Stack>
          <OptionsGate {...choices}>
            {(options) => (
              <Stack>
                {stage === 0 && (
                  <PartnerInvitationCode
                    kind={kind}
                    value={textOf(values.referralCode)}
                    onChange={(code) => set('referralCode', code)}
                  />
                )}
                <FacilityCompanyFields
                  {...fieldCalls}
                  options={options}
                  values={values}
                  set={set}
                  setValues={setValues}
                  view={facilityCompany}
                  contacts={ownContacts(values.companyEmail, application)}
                  stage={stage}
                  mayLeave={() =>
                    form.run(
                      'choose',
                      form.allAdded(async () => undefined),
                    )
                  }
                />
              </Stack>
            )}
          </OptionsGate>
          {isLast && (
            <>
              <DocumentsBlock form={form} foldsOptional />
              <ChecklistBlock application={application} />
              <AgreementsBlock application={application} busy={running} onAccept={form.acceptAgreement} />
              <Row wrap gap={2}>
                {PUDO_STAGE_TITLES.slice(first, LAST).map((title, index) => (
                  <Button
                    key={title}
                    size="sm"
                    variant="secondary"
                    disabled={isBusy}
                    onPress={() => goTo(first + index)}
                  >
                    {`Edit ${title.toLowerCase()}`}
                  </Button>
                ))}
              </Row>
            </>
          )}
        </Stack>
      </View>
      <FormOutcome form={form} showsMissing={isLast} />
      <StageButtons
        form={form}
        stages={stages}
        isReady={choices.options !== null}
        nextAction="save-next"
        sendAgainLabel="Send again"
        saveLabel="Save"
        testID="pudo-application"
      />
    </Stack>
  );
}

// The form takes no taps while it is being written, so that nothing changes meanwhile.
const styles = StyleSheet.create({ still: { pointerEvents: 'none' } });
