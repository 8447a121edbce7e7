import { useState } from 'react';
import { Keyboard, View } from 'react-native';
import { onboardingApi } from '../../account/onboarding/onboardingApi';
import { BRAND_NAMES } from '../../brand/brandNames';
import { Button } from '../../controls/buttons/Button';
import { Icon } from '../../controls/icons/Icon';
import { ThemedText } from '../../controls/text/ThemedText';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { Skeleton } from '../../states/Skeleton';
import { isAppActive } from '../../surroundings/useAppActive';
import { isEditable, isRejected } from '../applicationTables';
import { FormStage } from '../fields/FormStage';
import { shouldCheckPudoApproval } from '../pickupPoints/pudoApplicationStatus';
import type { ApplicantHomeProps } from './ApplicantHomeProps';
import { HomeEnd } from './HomeEnd';
import { HomeProblem } from './HomeProblem';
import { PudoApplications } from './PudoApplications';
import { PudoInvitations } from './PudoInvitations';
import { useApplicantHome } from './useApplicantHome';
import { useInvitations } from './useInvitations';
import { useRechecks } from './useRechecks';

const RECHECK_MS = 30_000;

/** The home of an applicant who wants to keep a pickup point, or to work at one. */
export function PudoApplicantHome({ header, onOpenSecurity, onSignOut, ...host }: ApplicantHomeProps) {
  const invitations = useInvitations({
    read: onboardingApi.pudoInvitations,
    respond: onboardingApi.respondPudoInvitation,
  });
  const home = useApplicantHome(host, invitations.read);
  const { applications, problem, running, isBusy, recheck } = home;
  useRechecks({
    isWaiting: shouldCheckPudoApproval(applications),
    recheck,
    everyMs: RECHECK_MS,
    mayAsk: isAppActive,
  });

  const [wantsInvitations, setWantsInvitations] = useState(false);
  const isEditing = applications?.some(isEditable) ?? false;
  const showsInvitations = isEditing && wantsInvitations;
  const hasOpen = applications?.some((one) => !isRejected(one)) ?? false;
  const hasInvitations = invitations.list.length > 0;
  const check = () => void home.check();

  return (
    <Stack testID="partner-applicant-home">
      <ThemedText variant="title">{hasOpen ? 'Your application' : `Become a ${BRAND_NAMES.aPickupPartner}`}</ThemedText>
      {applications && !hasOpen && <ThemedText tone="muted">Receive parcels and earn money.</ThemedText>}
      {header}
      <HomeProblem home={home} mayRetry={!applications} />
      {!applications && !problem && (
        <>
          <Row>
            <Icon name="clock" />
            <ThemedText>Checking your application…</ThemedText>
          </Row>
          <Skeleton height={140} />
        </>
      )}
      {applications && (
        <>
          {(!isEditing || showsInvitations) && <PudoInvitations home={home} invitations={invitations} />}
          {showsInvitations && (
            <>
              <Button
                block
                variant="secondary"
                icon="refresh"
                loading={running === 'check'}
                disabled={isBusy}
                onPress={check}
              >
                Check invitations
              </Button>
              <Button block icon="arrow-left" disabled={isBusy} onPress={() => setWantsInvitations(false)}>
                Back to application
              </Button>
            </>
          )}
          <View pointerEvents={running === undefined ? 'auto' : 'none'}>
            <FormStage visible={!showsInvitations}>
              <PudoApplications home={home} applications={applications} />
            </FormStage>
          </View>
          {isEditing && hasInvitations && (
            <ThemedText tone="muted">
              You also have a work invitation. Finish or save your application before accepting it.
            </ThemedText>
          )}
          {isEditing && (hasInvitations || invitations.failure) && !showsInvitations && (
            <Button
              block
              variant="secondary"
              icon="users"
              disabled={isBusy}
              onPress={() => {
                Keyboard.dismiss();
                setWantsInvitations(true);
              }}
            >
              View work invitations
            </Button>
          )}
          {applications.length === 0 && (
            <Button
              block
              variant="secondary"
              icon="refresh"
              loading={running === 'check'}
              disabled={isBusy}
              onPress={check}
            >
              Check status and invitations
            </Button>
          )}
        </>
      )}
      <HomeEnd onOpenSecurity={onOpenSecurity} onSignOut={onSignOut} securityDisabled={isBusy} />
    </Stack>
  );
}
