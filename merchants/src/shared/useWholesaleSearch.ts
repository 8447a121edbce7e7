import { useEffect, useState } from 'react';

const LONGEST = 80;
const PAUSE_MS = 300;

const searchWords = (typed: string) => typed.trim().slice(0, LONGEST).replace(/\s+/g, ' ');

/** What to search for while somebody types: the words of the last pause. */
export function useWholesaleSearch(typed: string) {
  const words = searchWords(typed);
  const [query, setQuery] = useState(words);
  const pending = words !== query;

  useEffect(() => {
    if (!pending) return undefined;
    const timer = setTimeout(() => setQuery(words), words === '' ? 0 : PAUSE_MS);
    return () => clearTimeout(timer);
  }, [words, pending]);

  return { query, pending, submit: () => setQuery(words) };
}
