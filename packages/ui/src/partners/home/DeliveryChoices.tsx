import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { APPLICANT_COMPANY_KIND, isRejected } from '../applicationTables';
import { StartButton } from './StartButton';
import type { ApplicantHome } from './useApplicantHome';

interface DeliveryChoicesProps {
  home: ApplicantHome;
  applications: readonly PartnerApplication[];
}

/** Starts the application of a rider, or of a company with vehicles, if the applicant has none yet. */
export function DeliveryChoices({ home, applications }: DeliveryChoicesProps) {
  const open = applications.filter((one) => !isRejected(one));
  const hasRider = open.some(({ kind }) => kind === 'RIDER');
  // An applicant whose company is approved may apply with another one.
  const hasCompany = open.some(({ kind, status }) => kind === 'DELIVERY_COMPANY' && status !== 'APPROVED');
  if (hasRider && hasCompany) return null;
  const company = { home, kind: APPLICANT_COMPANY_KIND.RIDER };
  return (
    <Stack gap={3} testID="delivery-registration-choices">
      <ThemedText variant="heading">How will you work?</ThemedText>
      {!hasRider && (
        <StartButton home={home} kind="rider" icon="bike" testID="apply-rider" label="I deliver goods myself" />
      )}
      {!hasCompany && (
        <>
          <ThemedText variant="label">I manage delivery vehicles</ThemedText>
          <ThemedText tone="muted">You can't change this later.</ThemedText>
          <StartButton
            {...company}
            data={{ ownershipType: 'INDIVIDUAL' }}
            icon="truck"
            testID="apply-individual-fleet"
            label="In my own name"
          />
          <StartButton
            {...company}
            data={{ ownershipType: 'BUSINESS' }}
            icon="building"
            testID="apply-business"
            label="As a registered business"
          />
        </>
      )}
    </Stack>
  );
}
