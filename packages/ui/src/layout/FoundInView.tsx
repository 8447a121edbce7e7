import { type ReactNode, useEffect, useState } from 'react';
import { useKeyboardShown } from '../surroundings/useKeyboardShown';
import { IntoView } from './IntoView';

interface FoundInViewProps {
  /** Another one for each search, and none, "" or 0 where nothing was searched for: the page then stays where it is. */
  search?: string | number;
  /** What is shown is the answer to this search. */
  isFound: boolean;
  children: ReactNode;
}

/** The first row of goods, with picture, name and price. */
const FIRST_ROW = 400;

/**
 * What a search has found: once for each search, its first goods come into view, also when its user comes back to the same
 * one. Nothing moves for what is read later, such as in another order, nor while the next words are being typed.
 */
export function FoundInView({ search = '', isFound, children }: FoundInViewProps) {
  const [seen, setSeen] = useState<string | number>('');
  const isTyping = useKeyboardShown();
  useEffect(() => {
    if (!search || (isFound && !isTyping)) setSeen(search);
  }, [isFound, isTyping, search]);
  return (
    isFound && (
      <IntoView on={seen} comesLate reach={FIRST_ROW}>
        {children}
      </IntoView>
    )
  );
}
