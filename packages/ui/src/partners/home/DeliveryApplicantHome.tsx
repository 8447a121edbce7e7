import { AppState } from 'react-native';
import { onboardingApi } from '../../account/onboarding/onboardingApi';
import { Button } from '../../controls/buttons/Button';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { isOnline } from '../../network/networkMonitor';
import { useOnReconnect } from '../../network/useOnReconnect';
import { Skeleton } from '../../states/Skeleton';
import { isWaiting } from '../applicationTables';
import type { ApplicantHomeProps } from './ApplicantHomeProps';
import { CheckingLine } from './CheckingLine';
import { CompanyInvitations } from './CompanyInvitations';
import { DeliveryChoices } from './DeliveryChoices';
import { HomeEnd } from './HomeEnd';
import { HomeProblem } from './HomeProblem';
import { OpenApplications } from './OpenApplications';
import { RejectedApplications } from './RejectedApplications';
import { type ApplicantHome, useApplicantHome } from './useApplicantHome';
import { type Invitations, useInvitations } from './useInvitations';
import { useRechecks } from './useRechecks';

const RECHECK_MS = 60_000;

/** The home of an applicant who wants to deliver goods, or to manage vehicles that do. */
export function DeliveryApplicantHome({ header, onOpenSecurity, onSignOut, ...host }: ApplicantHomeProps) {
  const invitations = useInvitations({
    read: onboardingApi.deliveryInvitations,
    respond: onboardingApi.respondDeliveryInvitation,
  });
  const home = useApplicantHome(host, invitations.readOnce);
  const { applications, problem, recheck } = home;
  const waits = isWaiting(applications);
  useRechecks({
    isWaiting: waits,
    recheck,
    everyMs: RECHECK_MS,
    mayAsk: () => isOnline() && AppState.currentState === 'active',
  });
  useOnReconnect(() => {
    if (waits || !applications) void recheck();
  });
  return (
    <Stack testID="partner-applicant-home">
      <ThemedText variant="title">{waits ? 'Your application' : 'Join Marevo Delivery'}</ThemedText>
      <Stack gap={1}>
        <ThemedText tone="muted">
          {waits
            ? 'We will open your delivery account as soon as Marevo approves it.'
            : 'Apply to deliver goods or manage delivery vehicles.'}
        </ThemedText>
        <CheckingLine home={home} isKept={waits} text="Checking your application…" />
      </Stack>
      <HomeProblem home={home} mayRetry />
      {header}
      <DeliveryCompanyInvitations home={home} invitations={invitations} />
      {!applications && !problem && <Skeleton height={140} />}
      {applications && (
        <>
          <OpenApplications home={home} applications={applications} />
          <DeliveryChoices home={home} applications={applications} />
          <RejectedApplications home={home} applications={applications} />
        </>
      )}
      <HomeEnd onOpenSecurity={onOpenSecurity} onSignOut={onSignOut} securityDisabled={home.running === 'check'} />
    </Stack>
  );
}

interface DeliveryCompanyInvitationsProps {
  home: ApplicantHome;
  invitations: Invitations;
}

const DeliveryCompanyInvitations = ({ home, invitations }: DeliveryCompanyInvitationsProps) =>
  invitations.failure ? (
    <Button
      variant="secondary"
      icon="refresh"
      loading={home.running === 'invitations'}
      disabled={home.isBusy}
      onPress={() => void home.act('invitations', invitations.read)}
      testID="delivery-invitations-retry"
    >
      Retry company invitations
    </Button>
  ) : (
    <CompanyInvitations
      home={home}
      invitations={invitations}
      roleOf={({ role }) =>
        role === 'ADMIN'
          ? 'a company admin'
          : 'a driver (your delivery partner account is linked to their fleet when you accept)'
      }
    />
  );
