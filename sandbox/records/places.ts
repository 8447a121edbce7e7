/*
 * Builds lookup tables of countries, regions, districts, towns and wards once, when the module
 * loads, and names a ward together with its town. The names by region are flattened into units,
 * the units that have wards become the towns, and each ward keeps the slug of its town. A table
 * must stand before those derived from it.
 */
import { idOf } from './idOf';
export const COUNTRIES = [
  { id: 'ug', name: 'Uganda', callingCode: '+256' },
  { id: 'ke', name: 'Kenya', callingCode: '+254' },
  { id: 'rw', name: 'Rwanda', callingCode: '+250' },
  { id: 'ss', name: 'South Sudan', callingCode: '+211' },
  { id: 'tz', name: 'Tanzania', callingCode: '+255' },
];

export const REGIONS = [
  { region: 'CENTRAL', name: 'Central' },
  { region: 'EASTERN', name: 'Eastern' },
  { region: 'NORTHERN', name: 'Northern' },
  { region: 'WESTERN', name: 'Western' },
];

const NAMES: Record<string, { CITY: string[]; DISTRICT: string[] }> = {
  CENTRAL: {
    CITY: ['Entebbe', 'Kampala', 'Masaka'],
    DISTRICT: ['Buikwe', 'Kalangala', 'Kayunga', 'Luwero', 'Mityana', 'Mpigi', 'Mukono', 'Rakai', 'Wakiso'],
  },
  EASTERN: {
    CITY: ['Jinja', 'Mbale', 'Soroti'],
    DISTRICT: ['Bugiri', 'Busia', 'Iganga', 'Kamuli', 'Kapchorwa', 'Kumi', 'Tororo'],
  },
  NORTHERN: {
    CITY: ['Arua', 'Gulu', 'Lira'],
    DISTRICT: ['Adjumani', 'Apac', 'Kitgum', 'Kotido', 'Moroto', 'Nebbi', 'Pader'],
  },
  WESTERN: {
    CITY: ['Fort Portal', 'Hoima', 'Mbarara'],
    DISTRICT: ['Bushenyi', 'Kabale', 'Kasese', 'Kisoro', 'Masindi', 'Ntungamo', 'Rukungiri'],
  },
};

/**
 * Replaces every space, so that "Fort Portal" becomes "fort-portal", the form in which the keys of
 * the ward table are written.
 */
const slugOf = (name: string) => name.toLowerCase().replace(/ /g, '-');

export const UNITS = Object.entries(NAMES).flatMap(([region, byType]) =>
  Object.entries(byType).flatMap(([type, names]) =>
    names.map((name) => ({ unitId: slugOf(name), region, name, type })),
  ),
);

/**
 * Each key must be the slug of a name above, or its wards would have no town. Mukono is listed as
 * a district, yet it counts as a town because it has a key here.
 */
const WARD_NAMES: Record<string, string[]> = {
  kampala: ['Bukoto', 'Kabalagala', 'Kawempe', 'Kisenyi', 'Nakasero', 'Ntinda', 'Wandegeya'],
  entebbe: ['Kigungu', 'Kitooro', 'Nkumba'],
  masaka: ['Katwe Butego', 'Kimaanya', 'Nyendo'],
  mukono: ['Mukono'],
  jinja: ['Bugembe', 'Mpumudde', 'Walukuba'],
  mbale: ['Namakwekwe', 'Namatala', 'Wanale'],
  soroti: ['Aloet', 'Madera', 'Opuyo'],
  arua: ['Adumi', 'Mvara', 'Oli'],
  gulu: ['Bardege', 'Layibi', 'Pece'],
  lira: ['Adyel', 'Ojwina', 'Railways'],
  'fort-portal': ['Boma', 'Kitumba', 'Rwengoma'],
  hoima: ['Busiisi', 'Kahoora', 'Mparo'],
  mbarara: ['Kakoba', 'Kamukuzi', 'Nyamitanga'],
};

/** The towns where Marevo delivers. */
export const CITIES = UNITS.filter(({ unitId }) => unitId in WARD_NAMES).map(({ unitId, name }) => ({
  id: unitId,
  name,
  countryId: 'ug',
}));

/**
 * The town is no part of what the id is made from, so ward names must differ across all towns.
 */
export const WARDS = Object.entries(WARD_NAMES).flatMap(([cityId, names]) =>
  names.map((name) => ({ id: idOf(slugOf(name)), name, cityId })),
);

/** Such as "Bukoto, Kampala": customers who collect something there have to know the town. */
export function wardAndTown(wardId: string): string | undefined {
  const ward = WARDS.find(({ id }) => id === wardId);
  const town = CITIES.find(({ id }) => id === ward?.cityId);
  // With an unknown id, no town matches either, and the result is undefined.
  return ward && `${ward.name}, ${town?.name}`;
}
