import { useState } from 'react';
import type { PlaceOptions } from '../../account/onboarding/applicationFormOptions';
import type { FormValues } from '../../account/onboarding/partnerApplication';
import { Button } from '../../controls/buttons/Button';
import { Card } from '../../controls/cards/Card';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { FormText } from '../fields/FormText';
import { GpsFields } from '../fields/GpsFields';
import { LocationFields } from '../fields/LocationFields';
import { UnaddedContext } from '../fields/unadded';
import { ContactsCard } from './ContactsCard';
import { type MerchantFormProps, merchantForm } from './merchantForm';
import type { MerchantProfileRecord } from './partnerProfiles';
import { MERCHANT_PROFILE, merchantProfile } from './profileCalls';
import { RestaurantPart } from './RestaurantPart';
import { useProfileForm } from './useProfileForm';
import { useSave } from './useSave';

/** What each part of the profile sends. */
const PARTS = {
  name: ['businessName'],
  location: ['countryId', 'cityId', 'wardId', 'latitude', 'longitude', 'locationConfirmed'],
};

type Part = keyof typeof PARTS;

const partIn = (unsaved: FormValues) =>
  (Object.keys(PARTS) as Part[]).find((part) => PARTS[part].some((name) => name in unsaved));

const changeOf = (part: Part, values: FormValues) => ({
  restaurantProfile: true,
  part,
  ...Object.fromEntries([...PARTS[part], 'expectedVersion'].map((name) => [name, values[name]])),
});

/** What a restaurant may change by itself: one part at a time. */
export function RestaurantProfileForm(props: MerchantFormProps) {
  const { profiles, profile, options } = props;
  const form = useProfileForm(merchantForm(props));
  // A part that was sent and has not arrived is open when the user comes back.
  const [edited, setEdited] = useState(() => partIn(form.unsaved));
  const [isRegistrationShown, setIsRegistrationShown] = useState(false);
  const fields = { values: form.values, set: form.set };
  const close = () => setEdited(undefined);
  const name = useSave(form, {
    name: 'name',
    send: (values) => merchantProfile.save(changeOf('name', values)),
    onSaved: close,
  });
  const place = useSave(form, {
    name: 'location',
    send: (values) => merchantProfile.save(changeOf('location', values)),
    onSaved: close,
  });
  const partProps = (part: Part, save: typeof name) => ({
    save,
    isEdited: edited === part,
    isLocked: edited !== undefined,
    onEdit: () => {
      save.clear();
      // The user has to confirm the place again whenever they edit it.
      if (part === 'location') form.set('locationConfirmed', false);
      setEdited(part);
    },
    onCancel: () => {
      save.clear();
      form.clear();
      close();
    },
  });

  return (
    <>
      <RestaurantPart
        {...partProps('name', name)}
        title="Restaurant name"
        editLabel="Change name"
        saveLabel="Save name"
        shown={edited !== 'name' && <ThemedText>{profile.businessName}</ThemedText>}
      >
        <FormText {...fields} name="businessName" label="Name customers see" testID="restaurant-name" />
      </RestaurantPart>
      <RestaurantPart
        {...partProps('location', place)}
        title="Where you cook"
        editLabel="Change location"
        saveLabel="Save location"
        shown={
          profile.locationMissing ? (
            <InlineAlert tone="alert">Set your location so delivery partners can find you.</InlineAlert>
          ) : (
            <ThemedText>{placeName(profile, options)}</ThemedText>
          )
        }
      >
        <LocationFields {...fields} options={options} testID="restaurant-profile-loc" />
        <UnaddedContext value={form.setUnadded}>
          <GpsFields {...fields} what="restaurant" testID="restaurant-profile-gps" />
        </UnaddedContext>
      </RestaurantPart>
      <ContactsCard profiles={profiles} profile={profile} path={`${MERCHANT_PROFILE}/contacts`} />
      <Button
        block
        variant="secondary"
        disabled={name.busy}
        expanded={isRegistrationShown}
        onPress={() => setIsRegistrationShown(!isRegistrationShown)}
      >
        {isRegistrationShown ? 'Hide registered details' : 'See registered details'}
      </Button>
      {isRegistrationShown && <RegisteredDetails profile={profile} />}
    </>
  );
}

const RegisteredDetails = ({ profile }: { profile: MerchantProfileRecord }) => (
  <Card>
    <Stack gap={2}>
      <ThemedText>
        {profile.merchantType === 'INDIVIDUAL' ? profile.legalName : profile.registeredBusinessName}
      </ThemedText>
      <ThemedText variant="bodySmall" tone="muted">
        Contact Marevo to correct registered ownership information.
      </ThemedText>
    </Stack>
  </Card>
);

function placeName({ cityId, wardId }: MerchantProfileRecord, { cities, wards }: PlaceOptions): string {
  const names = [cities.find(({ id }) => id === cityId)?.name, wards.find(({ id }) => id === wardId)?.name];
  return names.filter(Boolean).join(' · ') || 'Location saved';
}
