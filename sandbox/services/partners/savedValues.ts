import { newId } from '../../records/newId';
import { WARDS } from '../../records/places';
import { wardAt } from '../../samples/wardPoints';
import { record } from '../../server/fields';
import { PARTNER_KINDS } from './partnerKinds';

type Values = Record<string, unknown>;

/** The entries of a company's list of places or vehicles. */
export function entriesOf(kind: string, data: Values): Values[] {
  const listed = data[PARTNER_KINDS.get(kind)?.entries?.list ?? ''];
  return Array.isArray(listed) ? listed.map(record) : [];
}

/** A form's values as they are stored: texts without blanks around them, and a key for each place. */
export function savedValues(kind: string, sent: Values): Values {
  const data = tidy(sent) as Values;
  const entries = PARTNER_KINDS.get(kind)?.entries;
  if (!entries) return data;
  const isRestaurant = String(data.sellingActivities) === 'RESTAURANT';
  const saved = entriesOf(kind, data).map((entry) => ({
    ...(isRestaurant ? withArea(entry) : entry),
    key: entry.key ?? newId('place'),
  }));
  return { ...data, [entries.list]: saved };
}

function tidy(value: unknown): unknown {
  if (typeof value === 'string') return value.trim();
  if (Array.isArray(value)) return value.map(tidy);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([name, one]) => [name, tidy(one)]));
}

/** A restaurant only marks its place: the area is found from the pin, or else chosen by hand. */
function withArea(entry: Values): Values {
  if (entry.locationConfirmed !== true || entry.wardId) return entry;
  const ward = WARDS.find(({ id }) => id === wardAt(Number(entry.latitude), Number(entry.longitude)));
  if (!ward) return { ...entry, restaurantAreaFallback: true };
  return { ...entry, countryId: 'ug', cityId: ward.cityId, wardId: ward.id, restaurantAreaFallback: false };
}
