import { NUMBERS_IN_WORDS } from './numbersInWords';

const BUDGET =
  /\b(?:under|below|up to) (?:(?:ugx|shs) ?)?(\d[\d,]*(?:\.\d+)?)(?: ?(k|m|million)\b)?(?: ?(?:(?:shillings|shs|ugx)\b|\/=))?( including delivery)?/i;
const TIMES: Partial<Record<string, number>> = { k: 1_000, m: 1_000_000, million: 1_000_000 };
const AMOUNT = /\b(\d+) ?(units|kg|kilos?|g|litres?|ml)\b/i;
/** The strength in a prescription, which is no word to search for: most offers name it only in their facts. */
const STRENGTH = /\b\d+ ?mg\b/i;
const NUMBER = `(?:\\d{1,3}|${Object.keys(NUMBERS_IN_WORDS).join('|')})`;
const PACKS = '(?:dozen|crate|box|bag|sack|carton|packet|pack|tray|bottle|piece)(?:s|es)?';
/** How many are wanted: "sodas 15 crates", "a bag of cement", "150 plates". What measures the goods stays: "43 inch". */
const COUNT = new RegExp(
  `\\b${NUMBER} ${PACKS}\\b|^(?:an? )?(?:${PACKS} of|dozen) |^${NUMBER} (?=[a-z]{3})(?!inch|bed|seat|door|star|acre|decimal)`,
  'i',
);
/** "I need 5 plates" begins with a number, too. */
const WISH = /^(?:i|we) (?:need|want) /i;
const BRAND = /\bbrand (\S+)/i;
/** Well-known brands that no shop sells. */
const UNSOLD_BRAND = /\b(samsung|tecno|itel|nokia|infinix)\b/i;

/** Sellers call such things used. */
const SECOND_HAND = /\bsecond.?hand\b/i;

/** Searches that may mean several things. */
const UNCLEAR: Partial<Record<string, string[]>> = { oil: ['cooking oil', 'engine oil'] };

const UNITS: Record<string, string> = { units: 'UNIT', litres: 'LITRE', kilo: 'KG', kilos: 'KG' };

/** What it may cost at most, such as "under 24,000" or "below 4m", and the words without it. */
export function readBudget(text: string) {
  const [, digits = '', unit = '', delivery] = BUDGET.exec(text) ?? [];
  const amount = Math.round(Number(digits.replaceAll(',', '')) * (TIMES[unit.toLowerCase()] ?? 1));
  return { max: amount || undefined, withDelivery: delivery !== undefined, rest: text.replace(BUDGET, '') };
}

/** What a customer means with the words of a search. */
export function readSearch(typed = '') {
  const q = typed.replace(/(\d),(?=\d{3})/g, '$1');
  const { max, withDelivery, rest } = readBudget(q);
  const amount = AMOUNT.exec(rest);
  const unit = amount?.[2]?.toLowerCase() ?? '';
  const unsoldBrand = UNSOLD_BRAND.exec(q)?.[0];
  const product = rest.replace(AMOUNT, '').replace(STRENGTH, '').replace(SECOND_HAND, 'used').trim().replace(WISH, '');
  const words = product.replace(COUNT, '').replace(BRAND, '$1').trim();
  return {
    /** The product alone. */
    words,
    intent: {
      budget: max === undefined ? null : { max, basis: withDelivery ? 'DELIVERED_TOTAL' : 'ITEMS' },
      quantity: amount && { amount: Number(amount[1]), unit: UNITS[unit] ?? unit.toUpperCase() },
      brand: BRAND.exec(q)?.[1] ?? unsoldBrand ?? null,
    },
    unsoldBrand,
    choices: UNCLEAR[words.toLowerCase()],
  };
}
