import type { World } from '../../server/World';
import { matches } from './goods';
import { isMisspelt } from './isMisspelt';
import { productsIn } from './marketplace';
import { FOR_WHOM, isSame, isSpeltWell, readWords, wordsFor, wordsOf } from './soldWords';

/** Words that don't tell which goods somebody wants, although they stand in names of goods or look like them. */
export const SAID_ANYWHERE = wordsOf(
  'a an the and or of in for with at to on near sale first year your one some all ' +
    'better brand break check cook floor handle leave levels manage party point power running set speed ' +
    'start store touch while write',
);

/** The words of a sentence that name goods of the shops, as the shops write them. */
export function goodsNamed(world: World, sentence: string): string[] {
  const products = productsIn(world);
  const known = [...products.map(({ categoryId }) => categoryId.replace(/.*--/, '')), ...products.map(wordsFor)];
  const sold = [...new Set(wordsOf(known.join(' ')))].filter((word) => !SAID_ANYWHERE.includes(word));
  const named = [...new Set(wordsOf(readWords(sentence)))]
    .filter((said) => !SAID_ANYWHERE.includes(said))
    .flatMap(
      (said) =>
        sold.find((word) => isSame(word, said)) ??
        sold.find((word) => !isSpeltWell(said) && isMisspelt(said, word)) ??
        [],
    );
  const things = named.filter((word) => !FOR_WHOM.includes(word));
  return things.length > 0 && products.some((one) => matches(wordsFor(one), named.join(' '))) ? named : things;
}
