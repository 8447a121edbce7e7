import type { ApplicationFormOptions } from '../../account/onboarding/applicationFormOptions';
import { Card } from '../../controls/cards/Card';
import { Stack } from '../../layout/Stack';
import { RiderVehicleFields } from '../delivery/RiderVehicleFields';
import { LocationFields } from '../fields/LocationFields';
import { OptionsGate } from '../fields/OptionsGate';
import { useFormOptions } from '../fields/useFormOptions';
import type { Profiles } from './Profiles';
import type { RiderProfileRecord } from './partnerProfiles';
import { RIDER_PROFILE, riderProfile } from './profileCalls';
import { SaveRow } from './SaveRow';
import { Shell } from './Shell';
import { useProfileForm } from './useProfileForm';
import { useProfiles } from './useProfiles';
import { useSave } from './useSave';

interface RiderProfileEditorProps {
  onProfileSaved?: () => void;
}

/** The details of an approved rider. */
export function RiderProfileEditor({ onProfileSaved }: RiderProfileEditorProps) {
  const choices = useFormOptions(riderProfile.options);
  const source = useProfiles(riderProfile.read);
  return (
    <Shell
      title="Your details"
      intro="Edit your name, vehicle and delivery areas."
      source={source}
      testID="rider-profile-editor"
    >
      {([profile]) =>
        profile && (
          <OptionsGate {...choices}>
            {(options) => (
              <RiderForm profiles={source.store} profile={profile} options={options} onSaved={onProfileSaved} />
            )}
          </OptionsGate>
        )
      }
    </Shell>
  );
}

interface RiderFormProps {
  profiles: Profiles<RiderProfileRecord>;
  profile: RiderProfileRecord;
  options: ApplicationFormOptions;
  onSaved?: () => void;
}

function RiderForm({ profiles, profile, options, onSaved }: RiderFormProps) {
  const form = useProfileForm({ profiles, profile, path: RIDER_PROFILE, open: (one) => ({ ...one }) });
  const save = useSave(form, { send: riderProfile.save, onSaved });
  const fields = { values: form.values, set: form.set, options };
  const approved = options.vehicleTypes.find(({ value }) => value === profile.vehicleType);
  return (
    <Card>
      <Stack>
        <RiderVehicleFields {...fields} guided profileEdit lockedVehicleType={approved?.value} />
        <LocationFields {...fields} multiWard testID="profile-loc" />
        <SaveRow save={save} />
      </Stack>
    </Card>
  );
}
