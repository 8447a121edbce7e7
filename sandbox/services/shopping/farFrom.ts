import { FOR_WHOM, isSame, SAID_AROUND, wordsOf } from './soldWords';

const NO_THINGS = [...SAID_AROUND, ...FOR_WHOM];

const one = (word: string) => word.replace(/s$/, '');

/** Phones are in "android-smartphones"; their chargers and repairs are not. */
export const isCalled = (categoryId: string, word: string) =>
  categoryId
    .replaceAll('z', 's')
    .split('-and-')
    .some((name) => one(name).endsWith(one(word)));

/** What a name is about: "White chalk, 100 pieces" is chalk, "Solar lamp" a lamp, and "Tray of 30 eggs" eggs. */
const thingsIn = (name: string) =>
  (name.replace(/^\w+ of \d+ /, '').split(/,| \d| for | with | tablets/)[0] ?? name)
    .split(' and ')
    .map((part) => wordsOf(part).at(-1) ?? '');

interface Sold {
  name: string;
  alsoCalled?: string;
  categoryId: string;
}

/** How far something is from what a search names, if it only belongs to it, as a chain does to a bicycle. */
export const JUST_BELONGS = 2;

/** How far something is from what a search names, by its name and by its category. 0: it is the thing itself. */
export function farFrom(search: string, { name, alsoCalled = '', categoryId }: Sold): number {
  const wanted = wordsOf(search).filter((word) => !NO_THINGS.includes(word));
  const things = [...thingsIn(name), ...wordsOf(alsoCalled)];
  const isThing = wanted.some((word) => things.some((thing) => isSame(thing, word)));
  const isOfKind = wanted.some((word) => isCalled(categoryId, word));
  return JUST_BELONGS - Number(isThing) - Number(isOfKind);
}
