import { accountKitConfig } from '../../account/accountKitConfig';
import { appDisplayName } from '../../account/appDisplayName';
import { Button } from '../../controls/buttons/Button';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { Skeleton } from '../../states/Skeleton';
import { APPLICANT_COMPANY_KIND, isRegistration } from '../applicationTables';
import { ApplicationCard } from '../card/ApplicationCard';
import { MerchantRegistration } from '../merchants/registration/MerchantRegistration';
import { FeaturesCard } from './FeaturesCard';
import { HomeEnd } from './HomeEnd';
import { OwnershipChoice } from './OwnershipChoice';
import { type ApplicantHomeProps, useApplicantHome } from './useApplicantHome';

/** The home of who wants to join an app as a merchant, as an operator or, in any other app, as a partner. */
export function OtherPartnerApplicantHome({ header, onOpenSecurity, onSignOut, ...host }: ApplicantHomeProps) {
  const { app } = accountKitConfig();
  const home = useApplicantHome(host);
  const { applications, error, running } = home;
  const open = applications?.filter(({ status }) => status !== 'REJECTED');
  const isMerchant = app === 'MERCHANT';
  const check = () => void home.check();
  return (
    <Stack testID="partner-applicant-home">
      <ThemedText variant="title">
        {isMerchant ? 'Merchant registration' : `Welcome to ${appDisplayName(app)}`}
      </ThemedText>
      {!isMerchant && (
        <>
          <ThemedText tone="muted">Submit an application for review.</ThemedText>
          <FeaturesCard app={app} />
        </>
      )}
      {error && (
        <InlineAlert tone="alert" action={applications ? undefined : { label: 'Try again', onPress: check }}>
          {error}
        </InlineAlert>
      )}
      {isMerchant && applications && running === 'check' && (
        <ThemedText tone="muted">Checking your approval…</ThemedText>
      )}
      {header}
      {!applications && running !== undefined && <Skeleton height={140} />}
      {open?.map((application) => {
        const card = { application, onChange: home.replace };
        const { applicationId } = application;
        return isRegistration(application) ? (
          <MerchantRegistration key={applicationId} {...card} />
        ) : (
          <ApplicationCard key={applicationId} {...card} onCheck={check} />
        );
      })}
      {isMerchant && open?.length === 0 && (
        <OwnershipChoice
          running={running}
          onChoose={(ownershipType) => void home.start(APPLICANT_COMPANY_KIND.MERCHANT ?? '', { ownershipType })}
        />
      )}
      {app === 'OPERATOR' && open?.length === 0 && (
        <Button
          block
          size="lg"
          loading={running === 'start'}
          disabled={running !== undefined}
          onPress={() => void home.start('operator')}
        >
          Apply for Operations access
        </Button>
      )}
      <HomeEnd onOpenSecurity={onOpenSecurity} onSignOut={onSignOut} securityLabel="Password & Security" />
    </Stack>
  );
}
