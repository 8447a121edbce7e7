const SHORTEST_MISSPELT = 5;
const LONG = 8;

/** The word itself, and without each of its letters. */
const variantsOf = (word: string) => [
  { rest: word, letter: '' },
  ...[...word].map((letter, at) => ({ rest: word.slice(0, at) + word.slice(at + 1), letter })),
];

const areVowels = (...letters: string[]) => letters.every((letter) => 'aeiou'.includes(letter));

/**
 * One letter is wrong, missing, too many or in the wrong place: "suger", "hamer". Only vowels stand for each other,
 * unless the word is long: "calves" are no "cables".
 */
export function isMisspelt(said: string, word: string): boolean {
  const shortest = Math.min(said.length, word.length);
  if (shortest < SHORTEST_MISSPELT || said[0] !== word[0]) return false;
  const meant = [...variantsOf(word), ...variantsOf(word.replace(/s$/, ''))];
  const isSlip = (a: string, b: string) => !a || !b || a === b || areVowels(a, b) || shortest >= LONG;
  return variantsOf(said).some((one) =>
    meant.some(({ rest, letter }) => rest === one.rest && isSlip(letter, one.letter)),
  );
}
