import { isRecord } from '@marevo/ui/client';

/** The facts of a vehicle part in the order in which they are shown. */
export const PART_LABELS = {
  vehicle_make: 'Vehicle brand',
  model: 'Vehicle model',
  year: 'Year made',
  part_number: 'Part number',
  part_size: 'Size',
  part_specification: 'Markings / grade',
  part_source: 'Type of part',
};

type PartKey = keyof typeof PART_LABELS;

const KEYS = Object.keys(PART_LABELS) as PartKey[];

const MODES = ['VEHICLE', 'SIZE', 'SPECIFICATION', 'GENERAL'];

const GUIDANCE = new Map<unknown, string>([
  ['SIZE', 'Look at the size on your old part.'],
  ['SPECIFICATION', 'Check the grade or markings you need.'],
  ['GENERAL', 'Check what this item is used for.'],
]);

export interface PartRow {
  key: PartKey;
  label: string;
  value: string;
}

interface PartDetail {
  rows: PartRow[];
  /** A fact that matters for this kind of part is not stated. */
  missing: boolean;
  guidance: string;
  /** How this kind of part is told from others. */
  mode: string;
}

/** What the seller's record of a part says. Nothing is taken from a record that claims more than a seller can know. */
export function partDetail(compatibility: unknown): PartDetail {
  const { evidence, fit_verified, profile, facts } = recordOf(compatibility);
  const { mode, primary_fields } = recordOf(profile);
  const isUsable =
    evidence === 'SELLER_DECLARED' && fit_verified === false && typeof mode === 'string' && MODES.includes(mode);
  const wanted: readonly unknown[] = isUsable && Array.isArray(primary_fields) ? primary_fields : [];
  const primary = KEYS.filter((key) => key !== 'part_source' && wanted.includes(key));
  const stated = isUsable ? recordOf(facts) : {};
  const rows = [...primary, ...KEYS.filter((key) => !primary.includes(key))].flatMap((key) => {
    const value = partText(stated[key]);
    return value && (key !== 'year' || /^\d{4}$/.test(value)) ? [{ key, label: PART_LABELS[key], value }] : [];
  });
  return {
    rows,
    missing: primary.length === 0 || primary.some((key) => !rows.some((row) => row.key === key)),
    guidance: GUIDANCE.get(mode) ?? 'Show the seller your old part or check its number.',
    mode: isUsable ? mode : 'UNKNOWN',
  };
}

const recordOf = (value: unknown): Record<string, unknown> => (isRecord(value) ? value : {});

const MAX_LENGTH = 80;

/** What sellers write if they know nothing. */
const PLACEHOLDER =
  /^(?:unknown|not sure|not known|n\/?a|none|any|all|universal|various|multiple|all models|all years|any vehicle|any model|fits all|[-?]+)$/i;

/** Markup and control characters: a text with any of them is no fact. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: these are looked for
const FORBIDDEN = /[<>\u0000-\u001f\u007f]/;

/** What a fact of a vehicle part says, if it says anything. */
export function partText(value: unknown): string | undefined {
  if (typeof value !== 'string') return undefined;
  const text = value.trim().replace(/\s+/g, ' ');
  return text === '' || text.length > MAX_LENGTH || PLACEHOLDER.test(text) || FORBIDDEN.test(text) ? undefined : text;
}

/** Whether what is written on the old part is what the seller states. */
export function compareMarking(stated: unknown, typed: unknown): 'SAME' | 'DIFFERENT' | 'CHECK' {
  const [one, other] = [partText(stated), partText(typed)];
  if (!one || !other) return 'CHECK';
  return one.toLowerCase() === other.toLowerCase() ? 'SAME' : 'DIFFERENT';
}
