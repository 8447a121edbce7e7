const WORDS = ['one', 'two', 'three', 'four', 'five', 'six', 'seven', 'eight', 'nine', 'ten', 'eleven', 'twelve'];

/** Numbers as people write them: "two trays of eggs", "three bedroom house". */
export const NUMBERS_IN_WORDS: Record<string, number> = Object.fromEntries(WORDS.map((word, at) => [word, at + 1]));
