/*
 * Lays out one professional's page from a single `useProfessional`, whose result goes to both the
 * enquiry form and the report, so they share one busy state. Who is looking decides what can be
 * done: the owner gets the way to the workspace, others get the enquiry form if the profile is
 * listed, and the report whether it is listed or not. The listing from which the customer came is
 * only passed on to the form.
 */
import { Button, InlineAlert, QueryState, Screen, Stack, ThemedText } from '@marevo/ui';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import type { AssetProfessional } from '../../records/assets/AssetProfessional';
import { joined } from '../../texts/joined';
import { VerificationBadges } from '../VerificationBadges';
import { EnquiryForm } from './EnquiryForm';
import { ProfileSections } from './ProfileSections';
import { ReportProfessional } from './ReportProfessional';
import { useProfessional } from './useProfessional';

/** The public page of a professional, from which a customer asks for help. */
export function ProfessionalProfile({ route: { params }, navigation }: ConsumerScreenProps<'ProfessionalProfile'>) {
  const page = useProfessional(params.partnerId);
  const { data: profile } = page.profile;
  // Stands for loading and for a first load that failed. When a later refetch fails, React Query
  // keeps the old data, so the page stays up and `EnquiryForm` reports the failure.
  if (!profile) {
    return (
      <Screen title="Professional" width="reading">
        <QueryState query={page.profile} skeleton="detail">
          {() => null}
        </QueryState>
      </Screen>
    );
  }
  const { business_name, listed, own, bio, disclaimer } = profile;
  return (
    <Screen title={business_name} subtitle={professionLine(profile)} width="reading">
      <Stack gap={3}>
        <VerificationBadges verification={profile.verification} />
        {!listed && (
          <InlineAlert tone="warning">
            Only you can see this profile: it is not listed until Marevo approves it.
          </InlineAlert>
        )}
        <Availability profile={profile} />
        {bio && <ThemedText>{bio}</ThemedText>}
      </Stack>
      <ProfileSections profile={profile} />
      {own && <Button onPress={() => navigation.navigate('ProfessionalWorkspace')}>Manage my profile</Button>}
      {!own && listed && <EnquiryForm page={page} profile={profile} listingId={params.listingId} />}
      {disclaimer && (
        <ThemedText variant="bodySmall" tone="muted">
          {disclaimer}
        </ThemedText>
      )}
      {!own && <ReportProfessional page={page} />}
    </Screen>
  );
}

/** "Vehicle inspector · Marevo Motors · Individual professional" */
const professionLine = ({ professionLabel, vertical, accountType }: AssetProfessional) =>
  joined(
    [
      professionLabel,
      vertical === 'MOTORS' ? 'Marevo Motors' : 'Marevo Property',
      accountType === 'BUSINESS' ? 'Registered business' : 'Individual professional',
    ],
    ' · ',
  );

/**
 * NOT_ACCEPTING wins over the professional's own note, which is then not shown. In other states
 * the note appears if there is one, and otherwise nothing does.
 */
function Availability({ profile: { availabilityStatus, availability_note } }: { profile: AssetProfessional }) {
  if (availabilityStatus === 'NOT_ACCEPTING') {
    return <InlineAlert tone="warning">Not taking new work right now.</InlineAlert>;
  }
  return availability_note ? <ThemedText>{availability_note}</ThemedText> : null;
}
