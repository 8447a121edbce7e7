import type { PartnerApplication } from '../../../account/onboarding/partnerApplication';
import { ThemedText } from '../../../controls/text/ThemedText';
import { LocationFields } from '../../fields/LocationFields';
import { storedPlace } from '../../fields/storedPlace';
import { locationsOf } from '../draftReaders';
import type { RegistrationLocation } from '../RegistrationDraft';
import { variantOf } from './registrationTitle';
import type { StepProps } from './useRegistration';

interface PlaceAreaProps extends StepProps {
  place: RegistrationLocation;
  testID: string;
}

/** The area of a place. That of a restaurant comes from its pin, and is asked for only if it was not found. */
export function PlaceArea({ registration, options, place, testID }: PlaceAreaProps) {
  const { application, draft, setPlace } = registration;
  const variant = variantOf(draft);
  const ward = options.wards.find(({ id }) => id === place.wardId);
  const city = options.cities.find(({ id }) => id === place.cityId);
  return (
    <>
      {variant === 'restaurant' && place.locationConfirmed === true && ward && city && (
        <ThemedText>
          {ward.name}, {city.name}
        </ThemedText>
      )}
      {(variant !== 'restaurant' || isAreaAsked(place, application)) && (
        <LocationFields
          options={{
            ...options,
            cities: options.cities.filter(({ merchantSupported }) => merchantSupported !== false),
          }}
          values={place}
          set={setPlace(place)}
          hideSingleCountry={variant !== 'general'}
          testID={testID}
        />
      )}
    </>
  );
}

function isAreaAsked(place: RegistrationLocation, { data }: PartnerApplication): boolean {
  const { key, latitude, longitude, wardId, cityId, locationConfirmed, restaurantAreaFallback } = place;
  const saved = locationsOf(data).find((one) => one.key === key);
  const isUnknownToServer =
    saved?.latitude === latitude &&
    saved?.longitude === longitude &&
    saved?.locationConfirmed === true &&
    !saved.wardId;
  if (storedPlace(place) && !wardId && (restaurantAreaFallback === true || isUnknownToServer)) return true;
  return locationConfirmed !== true && Boolean(cityId);
}
