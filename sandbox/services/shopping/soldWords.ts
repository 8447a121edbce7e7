import type { Product } from '../../records/product';
import { picturedCategories } from '../../samples/categoryPicture';
import { SHOPS, sampleProducts } from '../../samples/goods';
import { statedOf } from '../../samples/offerFacts';
import { sampleRestaurants } from '../../samples/restaurants';
import { sampleListings } from '../../samples/usedGoods';
import { isMisspelt } from './isMisspelt';
import { PLACES } from './placeNamed';

/** "Fertilizer" is also written "fertiliser". */
export const wordsOf = (text: string): string[] =>
  text
    .toLowerCase()
    .replaceAll('z', 's')
    .match(/[a-z0-9]+/g) ?? [];

const isPlural = (one: string, many: string) =>
  many === `${one}s` || many === `${one}es` || many === one.replace(/y$/, 'ies');
export const isSame = (one: string, other: string) => one === other || isPlural(one, other) || isPlural(other, one);

/** Words that people say around the things they want, as in "a plot in Wakiso". */
export const SAID_AROUND = wordsOf(
  'a an the and some of in for with at near me sale something any my i need want price prices ' +
    'to buy how much is are there cheap',
);

/** For whom something is: some medicines are for children, bicycles are for all. */
export const FOR_WHOM = wordsOf('adults baby child children kids');

/** All words by which people may ask for a product: "shoes size 42". */
export const wordsFor = ({ name, alsoCalled = '', variant }: Product): string =>
  [name, alsoCalled, ...Object.entries(variant?.options ?? {}).flat()].join(' ');

/** What a shop states of an offer, such as its strength, but not its pack: who wants a bottle wants no syrup. */
export function statedWords(productId: string, offerId: string): string {
  const { brand = '', specifications = [], part } = statedOf({ productId, offerId });
  return [
    brand,
    ...specifications.flatMap(({ key, value }) => (key === 'pack_size' ? [] : value)),
    ...Object.values(part?.facts ?? {}),
  ].join(' ');
}

const PRODUCTS = sampleProducts();

const USED_NAMES = sampleListings().map(({ title }) => title);
const RESTAURANTS = sampleRestaurants();
const DISH_NAMES = RESTAURANTS.flatMap(({ menu }) =>
  Object.values(menu).flatMap((dishes) => dishes.map(({ name }) => name)),
);

export const SOLD_WORDS = new Set(wordsOf([...PRODUCTS.map(wordsFor), ...USED_NAMES].join(' ')));

/** What a misspelt word may mean. The names of categories come first: "suger" is sugar, not super rice. */
const GOODS_WORDS = wordsOf(
  [
    ...PRODUCTS.map(({ categoryId }) => categoryId.replace(/.*--/, '')),
    ...PRODUCTS.map(wordsFor),
    ...USED_NAMES,
    ...DISH_NAMES,
  ].join(' '),
);

/** Things that nobody sells here, and whose names are close to others: a bench is no bunch of bananas. */
const NOT_SOLD = wordsOf('bench bus flat friend gates lever paste plane');

const SPELT_WELL = new Set([
  ...SAID_AROUND,
  ...NOT_SOLD,
  ...SOLD_WORDS,
  ...PRODUCTS.flatMap(({ id, offers }) => offers.flatMap((offer) => wordsOf(statedWords(id, offer.id)))),
  ...wordsOf([...picturedCategories(), ...[...PLACES, ...SHOPS, ...RESTAURANTS].map(({ name }) => name)].join(' ')),
]);

/** Whether a word stands in a name, also in one that no goods have: a "skirt" is no shirt, "Fort Portal" no fork. */
export const isSpeltWell = (word: string): boolean => SPELT_WELL.has(word) || SPELT_WELL.has(`${word}s`);

/** Two words of a name, by the one that some people make of them: "door lock" by "doorlock". */
const WRITTEN_APART = PRODUCTS.flatMap(({ name }) => {
  const words = wordsOf(name);
  return words.slice(1).map((word, before) => [`${words[before]}${word}`, `${words[before]} ${word}`] as const);
});

/** A word of a search as the shops write it. Half a word stays as it is. */
function asSold(word: string): string {
  if (isSpeltWell(word) || GOODS_WORDS.some((one) => one.startsWith(word))) return word;
  const [, apart] = WRITTEN_APART.find(([one]) => isSame(one, word)) ?? [];
  return apart ?? GOODS_WORDS.find((one) => isMisspelt(word, one)) ?? word;
}

/** The words of a search as the shops write them: "jerrycan" for "jerry can", and "sugar" for "suger". */
export function readWords(search: string): string {
  const read: string[] = [];
  for (const word of wordsOf(search)) {
    const joined = `${read.at(-1)}${word}`;
    if (GOODS_WORDS.some((one) => isSame(one, joined))) read.splice(-1, 1, joined);
    else read.push(asSold(word));
  }
  return read.join(' ');
}
