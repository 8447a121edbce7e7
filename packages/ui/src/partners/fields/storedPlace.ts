import type { FormValues } from '../../account/onboarding/partnerApplication';
import { type PlacePoint, validPlacePoint } from '../../places/placePoint';

/** The place on the map that a form holds, if it is a valid one. */
export function storedPlace({ latitude, longitude }: FormValues): PlacePoint | undefined {
  const place = { latitude: degrees(latitude), longitude: degrees(longitude) };
  return validPlacePoint(place) ? place : undefined;
}

const degrees = (value: unknown) => (value === '' || value === null ? Number.NaN : Number(value));
