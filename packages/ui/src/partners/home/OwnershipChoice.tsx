import type { FormValues } from '../../account/onboarding/partnerApplication';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { StartButton } from './StartButton';
import type { ApplicantHome } from './useApplicantHome';

interface OwnershipChoiceProps {
  home: ApplicantHome;
  /** The kind of the application, in small letters. */
  kind: string;
  data?: FormValues;
}

/** Starts the application of a business. */
export const OwnershipChoice = ({ home, kind, data }: OwnershipChoiceProps) => (
  <Stack gap={3} testID="choose-ownership">
    <ThemedText variant="heading">Who owns the business?</ThemedText>
    <ThemedText tone="muted">You can't change this later.</ThemedText>
    <StartButton
      home={home}
      kind={kind}
      data={{ ownershipType: 'INDIVIDUAL', ...data }}
      icon="profile"
      testID="apply-individual"
      label="I own it"
    />
    <StartButton
      home={home}
      kind={kind}
      data={{ ownershipType: 'BUSINESS', ...data }}
      icon="building"
      testID="apply-business"
      label="A registered company"
    />
  </Stack>
);
