import type { World } from '../../server/World';
import { isSame, wordsFor, wordsOf } from './goods';
import { productsIn } from './marketplace';

/** Words that don't tell which goods somebody wants, although they stand in names of goods or look like them. */
const SAID_ANYWHERE = wordsOf(
  'a an the and or of in for with at to on near sale first year your one some all ' +
    'better brand break cook floor party point power speed start store touch while write',
);

const SHORTEST_MISSPELT = 5;
const lessOneLetter = (word: string) => [...word].map((_, at) => word.slice(0, at) + word.slice(at + 1));

/** One letter is wrong, missing, too many or in the wrong place: "suger", "cemnt". */
function isMisspelt(said: string, word: string): boolean {
  if (Math.min(said.length, word.length) < SHORTEST_MISSPELT || said[0] !== word[0]) return false;
  const shorter = [word, ...lessOneLetter(word)];
  return [said, ...lessOneLetter(said)].some((one) => shorter.includes(one));
}

/** The words of a sentence that name goods of the shops, as the shops write them. */
export function goodsNamed(world: World, sentence: string): string[] {
  const products = productsIn(world);
  const known = [...products.map(({ categoryId }) => categoryId.replace(/.*--/, '')), ...products.map(wordsFor)];
  const sold = [...new Set(wordsOf(known.join(' ')))].filter((word) => !SAID_ANYWHERE.includes(word));
  return [...new Set(wordsOf(sentence))]
    .filter((said) => !SAID_ANYWHERE.includes(said))
    .flatMap((said) => sold.find((word) => isSame(word, said)) ?? sold.find((word) => isMisspelt(said, word)) ?? []);
}
