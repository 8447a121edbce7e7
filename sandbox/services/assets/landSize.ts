import type { AssetFacts } from '../../records/assetListing';
import { NUMBERS_IN_WORDS } from '../shopping/numbersInWords';

export const SQUARE_METRES: Record<string, number> = {
  ACRE: 4046.86,
  DECIMAL: 40.4686,
  HECTARE: 10_000,
  SQ_M: 1,
  SQ_FT: 0.0929,
};

/** The size of a plot in square metres; not a number if none is stated. */
export const landSize = ({ area, area_unit }: AssetFacts): number =>
  Number(area) * (SQUARE_METRES[String(area_unit)] ?? Number.NaN);

/** Numbers as people write them beside acres. */
const IN_WORDS: Record<string, number> = { '1/2': 0.5, half: 0.5, '1/4': 0.25, quarter: 0.25, ...NUMBERS_IN_WORDS };

const COUNT = `(${Object.keys(IN_WORDS).join('|')}|[\\d.]+)`;
const AREA = new RegExp(`(?<![\\w.])(?:${COUNT}(?: of)?(?: an?)? ?)?(acre|decimal|hectare)s?\\b`, 'i');
/** The sides of a plot, in feet. Those of a mattress have one digit. */
const SIDES = /\b(\d{2,3}) ?(?:x|by) ?(\d{2,3})(?: ?(?:ft|feet))?\b/i;

/** How many square metres of land a search asks for, as in "1 acre" or "plot 50x100", and the words without them. */
export function readLandSize(words: string) {
  const [, count = 'one', unit = ''] = AREA.exec(words) ?? [];
  const [, width, length] = SIDES.exec(words) ?? [];
  const [amount, measure] = unit
    ? [IN_WORDS[count.toLowerCase()] ?? Number(count), unit.toUpperCase()]
    : [Number(width) * Number(length), 'SQ_FT'];
  return { wanted: amount * (SQUARE_METRES[measure] ?? 1), rest: words.replace(AREA, '').replace(SIDES, '') };
}
