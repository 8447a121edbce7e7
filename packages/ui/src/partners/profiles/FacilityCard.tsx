import { useMemo } from 'react';
import type { ApplicationFormOptions } from '../../account/onboarding/applicationFormOptions';
import { Card } from '../../controls/cards/Card';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { FinancialAccounts } from '../../money/accounts/FinancialAccounts';
import { FacilityFields } from '../fields/FacilityFields';
import { GpsFields } from '../fields/GpsFields';
import { LocationFields } from '../fields/LocationFields';
import { UnaddedContext } from '../fields/unadded';
import { ContactsCard } from './ContactsCard';
import type { Profiles } from './Profiles';
import { type FacilityProfileRecord, facilityName } from './partnerProfiles';
import { facilityProfiles, nodePath, payoutAccountsOf } from './profileCalls';
import { SaveRow } from './SaveRow';
import { useProfileForm } from './useProfileForm';
import { useSave } from './useSave';

interface FacilityCardProps {
  profiles: Profiles<FacilityProfileRecord>;
  profile: FacilityProfileRecord;
  options: ApplicationFormOptions;
  showPayoutAccounts: boolean;
}

/** One pickup point or station. */
export function FacilityCard({ profiles, profile, options, showPayoutAccounts }: FacilityCardProps) {
  const node = nodePath(profile);
  const payouts = useMemo(() => payoutAccountsOf(node), [node]);
  const form = useProfileForm({
    profiles,
    profile,
    path: node,
    open: (one) => ({ ...one, locationConfirmed: true, capacity: one.capacity ?? '' }),
  });
  const save = useSave(form, {
    send: async (values) => {
      await facilityProfiles.save(node, values);
      return undefined;
    },
  });
  const fields = { values: form.values, set: form.set };
  return (
    <>
      <Card testID={`facility-${profile.id}`}>
        <Stack>
          <ThemedText variant="heading">{profile.facilityType === 'PUDO' ? 'PUDO' : 'PUDO station'}</ThemedText>
          <FacilityFields {...fields} options={options} lockType />
          <LocationFields {...fields} options={options} testID="profile-loc" />
          <UnaddedContext value={form.setUnadded}>
            <GpsFields {...fields} what="facility" testID="profile-gps" />
          </UnaddedContext>
          <SaveRow save={save} about={facilityName(profile)} />
        </Stack>
      </Card>
      <ContactsCard profiles={profiles} profile={profile} path={`${node}/contacts`} />
      {showPayoutAccounts && (
        <Card>
          <FinancialAccounts api={payouts} mode="payout" />
        </Card>
      )}
    </>
  );
}
