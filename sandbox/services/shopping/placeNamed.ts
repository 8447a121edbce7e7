import { CITIES, UNITS, WARDS } from '../../records/places';

/** The places that people may name. Those without a `cityId` have no shops. */
export const PLACES: { name: string; cityId?: string }[] = [
  ...CITIES.map(({ id: cityId, name }) => ({ name, cityId })),
  ...WARDS,
  ...UNITS.map(({ name }) => ({ name })),
];

/** `readWords` writes "Kamukuzi" with an "s". */
const inText = (name: string) => new RegExp(`\\b${name.replaceAll('z', '[sz]')}\\b`, 'i');

/** The place that a text names. */
export const placeNamed = (text: string) => PLACES.find(({ name }) => inText(name).test(text));

/** The text without this place. */
export const withoutPlace = (text: string, { name }: { name: string }): string => text.replace(inText(name), '');
