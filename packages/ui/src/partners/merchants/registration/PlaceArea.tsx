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

/** The area of a place. A restaurant's area comes from its pin: the applicant is asked only if none was found. */
export function PlaceArea({ registration, options, place, testID }: PlaceAreaProps) {
  const { application, draft, setPlace } = registration;
  const variant = variantOf(draft);
  const ward = options.wards.find(({ id }) => id === place.wardId);
  const city = options.cities.find(({ id }) => id === place.cityId);
  const isAsked = variant !== 'restaurant' || isAreaAsked(place, application);
  return (
    <>
      {!isAsked && ward && city && (
        <ThemedText>
          {ward.name}, {city.name}
        </ThemedText>
      )}
      {isAsked && (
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
  // Also asks once the applicant has chosen an area by hand, so that they can correct it.
  if (storedPlace(place) && (restaurantAreaFallback === true || (!wardId && isUnknownToServer))) return true;
  return locationConfirmed !== true && Boolean(cityId);
}
