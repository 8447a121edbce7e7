import { type ReactNode, useEffect, useState } from 'react';
import { useKeyboardShown } from '../surroundings/useKeyboardShown';
import { IntoView } from './IntoView';

interface FoundInViewProps {
  /** Differs for each search. Left out, "" or 0 if nothing was searched for: the page then stays where it is. */
  search?: string | number;
  /** The answer to this search is shown. */
  isFound: boolean;
  /** Nothing was found. The line that says so is enough, and the search box stays in sight for another word. */
  isEmpty?: boolean;
  /** A card with other choices is open above: what is found comes into view once it is closed. */
  isChoosing?: boolean;
  children: ReactNode;
}

/** The first row of goods, with picture, name and price. */
const FIRST_ROW = 400;

/**
 * What a search has found: once for each search, its first goods come into view, also when its user comes back to the same
 * one. Nothing moves for what is read later, such as in another order, nor while something else is being typed or chosen.
 */
export function FoundInView({ search = '', isFound, isEmpty = false, isChoosing = false, children }: FoundInViewProps) {
  const [seen, setSeen] = useState<string | number>('');
  const isBusy = useKeyboardShown() || isChoosing;
  useEffect(() => {
    if (!search || (isFound && !isBusy)) setSeen(search);
  }, [isFound, isBusy, search]);
  return (
    isFound && (
      <IntoView on={seen} comesLate reach={isEmpty ? undefined : FIRST_ROW}>
        {children}
      </IntoView>
    )
  );
}
