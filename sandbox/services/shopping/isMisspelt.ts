const SHORTEST_MISSPELT = 5;

/** The word without each of its letters or, if it is short, without each of its vowels. */
function lessOneLetter(word: string, isShort: boolean): string[] {
  return [...word].flatMap((letter, at) =>
    isShort && !'aeiou'.includes(letter) ? [] : word.slice(0, at) + word.slice(at + 1),
  );
}

/**
 * One letter is wrong, missing, too many or in the wrong place: "suger", "cemnt". In words of up to five letters it has
 * to be a vowel: "steak" is no "steam".
 */
export function isMisspelt(said: string, word: string): boolean {
  const shortest = Math.min(said.length, word.length);
  if (shortest < SHORTEST_MISSPELT || said[0] !== word[0]) return false;
  const variants = (one: string) => [one, ...lessOneLetter(one, shortest === SHORTEST_MISSPELT)];
  const meant = [...variants(word), ...variants(word.replace(/s$/, ''))];
  return variants(said).some((one) => meant.includes(one));
}
