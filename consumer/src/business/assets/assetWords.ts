/*
 * Turns the codes, amounts and dates of things into the words that the pages show. The label
 * tables serve twice: labelIn reads one entry, and choicesOf makes the options of a select from
 * the whole table. Absent values get fixed words, so callers can print a result as it is.
 */
import { codeWords, formatMoneyText, lookUp } from '@marevo/ui';
import { ugandaDate } from '../../motorsProperty/visits/ugandaTime';
import type { BusinessAssetBook, BusinessAssetDetail } from '../../records/business/assets';
import { kampalaToday } from '../page/kampalaToday';

export const ASSET_CATEGORY_LABELS = {
  VEHICLE: 'Vehicle',
  ELECTRONICS: 'Electronics',
  FURNITURE: 'Furniture',
  MACHINERY: 'Machine',
  MEDICAL: 'Medical equipment',
  FARM: 'Farm equipment',
  RESTAURANT: 'Restaurant equipment',
  BUILD: 'Construction equipment',
  LAND: 'Land',
  BUILDING: 'Building',
  OTHER: 'Other durable things',
};

export const ASSET_CONDITION_LABELS = {
  NEW: 'New',
  GOOD: 'Good',
  FAIR: 'Fair',
  NEEDS_REPAIR: 'Needs repair',
  UNUSABLE: 'Cannot use',
};

export const ASSET_STATUS_LABELS = {
  IN_USE: 'In use',
  STORED: 'Stored',
  UNDER_REPAIR: 'Being repaired',
  MISSING: 'Missing',
  RETIRED: 'No longer used',
  READY_TO_SELL: 'Ready for sale (not listed)',
};

export const ASSET_ACTIVITY_LABELS = {
  SERVICE: 'Servicing',
  REPAIR: 'Repair',
  INSPECTION: 'Inspection',
  OPERATING_COST: 'Running cost',
  USAGE: 'Use or meter reading',
};

export const ASSET_FILE_KIND_LABELS = {
  PHOTO: 'Picture',
  OWNERSHIP: 'Ownership document',
  WARRANTY: 'Warranty',
  SERVICE: 'Repair or service document',
  OTHER: 'Other document',
};

type Labels = Record<string, string>;

/**
 * A code that the table does not know is shown as it is, rather than as nothing.
 */
export const labelIn = (labels: Labels, value: string): string => lookUp(labels, value) ?? value;

/**
 * The options come in the order in which the table is written.
 */
export const choicesOf = (labels: Labels) => Object.entries(labels).map(([value, label]) => ({ value, label }));

/**
 * Amounts are text, so "0.00" counts as recorded and is formatted.
 */
export const moneyOr = (amount: string | null | undefined, none = 'Not recorded'): string =>
  amount ? formatMoneyText(amount) : none;

/** When the next service is, and whether its day has passed. */
export const dueText = (date: string | null, today = kampalaToday()): string =>
  date ? `${date}${date < today ? ' — overdue' : ''}` : 'Not scheduled';

/** Where it is, and who uses it. */
export function whereabouts({ asset }: BusinessAssetDetail, book: BusinessAssetBook | undefined) {
  // A name is found only if the book is there and holds the id. A saved place wins over the typed
  // note, and an empty note counts as none.
  const place = book?.locations.find(({ id }) => id === asset.locationId)?.name;
  const user = book?.staff.find(({ id }) => id === asset.custodianId)?.name;
  return { place: place ?? (asset.locationNote || 'Not recorded'), user: user ?? 'Not assigned' };
}

/** Such as "moved · 2026-12-24 To the new kitchen". */
export function historyLine({ action, at, details }: BusinessAssetDetail['history'][number]): string {
  // "ASSET_FILE_ADDED" loses its prefix and becomes "file added".
  const words = codeWords(action.replace(/^ASSET_/, ''));
  // The details have no fixed shape, so only text is taken from them, the first of the three that
  // there is. With nothing but a label "Receipt", that is what the line ends with.
  const { note, reason, label } = (details ?? {}) as Record<string, unknown>;
  const text = [note, reason, label].find((one) => typeof one === 'string') ?? '';
  // The server gives the time in UTC, and the user reads the day in Uganda.
  return `${words} · ${ugandaDate(at)} ${text}`;
}
