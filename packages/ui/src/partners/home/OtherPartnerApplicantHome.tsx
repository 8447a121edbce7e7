import { accountKitConfig } from '../../account/accountKitConfig';
import { appDisplayName } from '../../account/appDisplayName';
import type { AppKey } from '../../account/appKey';
import type { CompanyInvitation } from '../../account/onboarding/companyInvitation';
import { onboardingApi } from '../../account/onboarding/onboardingApi';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { Skeleton } from '../../states/Skeleton';
import { APPLICANT_COMPANY_KIND, isRejected, isWaiting } from '../applicationTables';
import type { ApplicantHomeProps } from './ApplicantHomeProps';
import { CheckingLine } from './CheckingLine';
import { CompanyInvitations } from './CompanyInvitations';
import { FeaturesCard } from './FeaturesCard';
import { HomeEnd } from './HomeEnd';
import { HomeProblem } from './HomeProblem';
import { invitedPlaces } from './invitedPlaces';
import { OpenApplications } from './OpenApplications';
import { OwnershipChoice } from './OwnershipChoice';
import { RejectedApplications } from './RejectedApplications';
import { StartButton } from './StartButton';
import { type ApplicantHome, useApplicantHome } from './useApplicantHome';
import { useInvitations } from './useInvitations';
import { useRechecks } from './useRechecks';

/**
 * The home of an applicant who wants to join an app as a merchant, as an operator or, in any other app, as a partner.
 */
export function OtherPartnerApplicantHome({ header, onOpenSecurity, onSignOut, ...host }: ApplicantHomeProps) {
  const { app } = accountKitConfig();
  const isMerchant = app === 'MERCHANT';
  const invitations = useInvitations({ read: onboardingApi.invitations, respond: onboardingApi.respondInvitation });
  const home = useApplicantHome(host, isMerchant ? invitations.readOnce : undefined);
  const { applications, problem, recheck } = home;
  const isMerchantWaiting = isMerchant && isWaiting(applications);
  useRechecks({ isWaiting: isMerchantWaiting, recheck });
  return (
    <Stack testID="partner-applicant-home">
      <Stack gap={1}>
        <ThemedText variant="title">
          {isMerchant ? 'Merchant registration' : `Welcome to ${appDisplayName(app)}`}
        </ThemedText>
        {isMerchant && applications && (
          <CheckingLine home={home} isKept={isMerchantWaiting} text="Checking your approval…" />
        )}
      </Stack>
      {!isMerchant && (
        <>
          <ThemedText tone="muted">Submit an application for review.</ThemedText>
          <FeaturesCard app={app} />
        </>
      )}
      <HomeProblem home={home} mayRetry />
      {header}
      <CompanyInvitations home={home} invitations={invitations} roleOf={roleOf} />
      {!applications && !problem && <Skeleton height={140} />}
      {applications && (
        <>
          <OpenApplications home={home} applications={applications} />
          <StartChoice app={app} home={home} applications={applications} />
          <RejectedApplications home={home} applications={applications} />
        </>
      )}
      <HomeEnd onOpenSecurity={onOpenSecurity} onSignOut={onSignOut} securityLabel="Password & Security" />
    </Stack>
  );
}

interface StartChoiceProps {
  app: AppKey;
  home: ApplicantHome;
  applications: readonly PartnerApplication[];
}

/** What the applicant may apply for, if no such application is open. */
function StartChoice({ app, home, applications }: StartChoiceProps) {
  const open = applications.filter((one) => !isRejected(one));
  if (app === 'MERCHANT') {
    const isTaken = open.some(({ kind, status }) => kind.startsWith('MERCHANT') || status === 'APPROVED');
    return !isTaken && <OwnershipChoice home={home} kind={APPLICANT_COMPANY_KIND.MERCHANT} />;
  }
  return (
    app === 'OPERATOR' &&
    !open.some(({ kind }) => kind === 'OPERATOR') && (
      <StartButton home={home} kind="operator" label="Apply for Operations access" />
    )
  );
}

const roleOf = (invitation: CompanyInvitation) =>
  invitation.role === 'ADMIN'
    ? 'a company admin (all merchants)'
    : `a worker at ${invitedPlaces(invitation, 'merchants')}`;
