import type { World } from '../../server/World';
import { goodsNamed } from '../shopping/goodsNamed';
import { NUMBERS_IN_WORDS } from '../shopping/numbersInWords';
import { placeNamed } from '../shopping/placeNamed';
import { readBudget, readSearch } from '../shopping/readSearch';

const BEFORE_MONEY =
  'under|below|up to|(?:less|more) than|at most|max(?:imum)?|for|have|with|about|around|at|(?:with )?(?:an? |my )?budget(?: of| is)?';
const AMOUNT = new RegExp(
  `(?:\\b(${BEFORE_MONEY}) )?\\b(ugx |shs )?(\\d[\\d,]*(?:\\.\\d+)?(?: ?(?:k|m|million))?)\\b(?! (?:people|guests))( ?(?:shillings|shs|ugx|/=))?`,
  'gi',
);

/**
 * Writes money as a budget. An amount is money if a word beside it says so or if it is large: "for 5000" and "300k",
 * but not 2000 bricks, nor a sheet of 3 m.
 */
const moneyAsBudget = (text: string): string =>
  text.replace(AMOUNT, (said: string, before?: string, currency?: string, amount = '', after?: string) => {
    const { max = 0 } = readBudget(`under ${amount}`);
    const least = before ? 1_000 : /\dm$/i.test(amount) ? 10_000_000 : 10_000;
    return currency || after || max >= least ? `under ${amount}` : said;
  });

const NUMBERS = Object.keys(NUMBERS_IN_WORDS).filter((word) => word !== 'one');
/** "Two trays", but not "sofa for three", "with two drawers", "three bedrooms" or "two hundred". */
const IN_WORDS = new RegExp(
  `(?<!\\bwith |ty[ -])\\b(${NUMBERS.join('|')}) (?=[a-z])(?!bed|seat|door|burner|drawer|hundred|thousand|million)`,
  'gi',
);
const inDigits = (text: string) =>
  text.replace(IN_WORDS, (_, word: string) => `${NUMBERS_IN_WORDS[word.toLowerCase()]} `);

const PEOPLE = /\b(?:for )?(\d+) (?:people|persons?|guests|visitors|adults|children|kids|pupils|students)\b/i;
/** How many are wanted, which is neither a size nor a measure: "cement 10 bags", but not "size 40" or "5 kg". */
const COUNT =
  /(?<!\bsize |[\d.,-])\b(\d{1,6})\b(?![.,-]\d| ?(?:kgs?|kilos?|gb?|ml|l|lit\w+|c?m|inch|years?|months?|weeks?|days?|gauge)\b)/i;
const PACKS = 'bags?|sacks?|box|boxes|crates?|packets?|bottles?|bars?|tins?|pairs?';
const PACK = new RegExp(`\\b(?:${PACKS}) of\\b`, 'gi');
/** "3 trays" are packs, "12 exercise books" are pieces. */
const COUNTED = `${PACKS}|packs?|trays?|cartons?|sets?|dozen`;
const COUNTS_PACKS = new RegExp(`\\d (?:${COUNTED})\\b`, 'i');

/** "30 bags of cement and 3,000 bricks" are two things, each with its own number. "Rice, 5 kg" is one. */
const BETWEEN_THINGS = new RegExp(
  `\\band\\b|[;+&]|,(?! *\\d+ ?(?:${COUNTED}|pieces?|kgs?|kilos?|gb?|ml|lit\\w+)? *(?:$|[^\\w ]|and\\b))`,
  'i',
);

/** What a sentence, or a part of it, says of goods. */
function readThing(world: World, said: string) {
  const { words, intent } = readSearch(said);
  const count = Number(COUNT.exec(said)?.[1]) || undefined;
  const isInPacks = COUNTS_PACKS.test(said);
  return {
    rest: said.trim(),
    units: isInPacks ? count : undefined,
    pieces: isInPacks ? undefined : count,
    /** Such as 5 kg. */
    amount: intent.quantity,
    /** The words that name goods. */
    words: goodsNamed(world, words.replace(COUNT, ' ').replace(PACK, ' ')),
  };
}

export type Thing = ReturnType<typeof readThing>;
export type Sentence = ReturnType<typeof readSentence>;

/** What somebody asks for, in whole sentences or in a few words. */
export function readSentence(world: World, text: string) {
  // "Airtime 20,000" says how much of it is wanted.
  const { max: budget, rest } = readBudget(/airtime/i.test(text) ? text : moneyAsBudget(text));
  const said = inDigits(rest)
    // The "m" of "I'm" is no metre of iron sheets.
    .replace(/['’](?:m|d|ll|ve|re)\b/gi, '')
    .replace(PEOPLE, ' ')
    .replace(/(\d),(?=\d{3}\b)/g, '$1');
  return {
    budget,
    people: Number(PEOPLE.exec(rest)?.[1]) || undefined,
    place: placeNamed(said),
    ...readThing(world, said),
    /** Each thing that it names. */
    things: said.split(BETWEEN_THINGS).map((part) => readThing(world, part)),
    /** The whole sentence without its money. */
    rest: rest.trim(),
  };
}
