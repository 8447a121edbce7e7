/*
 * Two steps of the application form: how customers reach the professional, and what the
 * professional brings to the work. Both take their texts from the account type of the current
 * profile. The text fields belong to the application's form and go with `SaveStep`, while
 * specialisations are saved by each tap on a chip.
 */
import { countProblem, Section, Stack, ThemedText } from '@marevo/ui';
import { MultiChips } from '../Chips';
import { FormField, ProfileChooser, SaveStep, type StepProps } from './StepParts';

export function ContactStep({ application }: StepProps) {
  // Changes only the label. Both kinds of account fill the same `business_name` field.
  const isBusiness = application.current.account_type === 'BUSINESS';
  return (
    <Section
      title="Identity and contact"
      description="The name customers see, and how they reach you. Your ID document is uploaded in step 9 and never shown publicly."
    >
      <FormField
        application={application}
        name="business_name"
        label={isBusiness ? 'Registered business name' : 'Your professional name'}
      />
      <FormField application={application} name="contact_phone" label="Phone" inputMode="tel" />
      <FormField
        application={application}
        name="contact_email"
        label="Email"
        inputMode="email"
        autoCapitalize="none"
        autoCorrect={false}
      />
      <SaveStep application={application} />
    </Section>
  );
}

export function DetailsStep({ application }: StepProps) {
  // `saveList` gets the complete new list, which the chips build from `current.specialisations`.
  // With "A" and "B" saved, a tap on "B" sends just "A". The chips are disabled while `work.busy`,
  // because a second tap would start from the list as it was before the first one was saved.
  const { current, profession, saveList, work } = application;
  // Besides the title, this decides whether the registration number is asked for. The years field
  // takes two characters at most, so 99 is the highest, and `countProblem` checks it on every
  // render, with an empty string when nothing is filled in.
  const isBusiness = current.account_type === 'BUSINESS';
  return (
    <Section title={isBusiness ? 'Business details' : 'Professional details'}>
      <ProfileChooser application={application} />
      {isBusiness && (
        <FormField application={application} name="business_registration_no" label="Business registration number" />
      )}
      <FormField
        application={application}
        name="years_experience"
        label="Years of experience"
        inputMode="numeric"
        maxLength={2}
        error={countProblem(application.form.years_experience ?? '')}
      />
      <FormField application={application} name="bio" label="About you or your business" multiline />
      <FormField
        application={application}
        name="qualifications"
        label="Qualifications and memberships (as you hold them)"
        multiline
      />
      {profession && (
        <Stack gap={2}>
          <ThemedText variant="label">{`Specialisations (${profession.label ?? ''})`}</ThemedText>
          <MultiChips
            options={profession.specialisations ?? []}
            value={current.specialisations ?? []}
            onChange={(list) => void saveList('specialisations', list)}
            disabled={work.busy}
          />
        </Stack>
      )}
      <SaveStep application={application} />
    </Section>
  );
}
