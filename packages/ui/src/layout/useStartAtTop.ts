import { useContext, useLayoutEffect } from 'react';
import { PageScrollContext } from '../surroundings/PageScrollContext';

/**
 * For a part that takes the place of another one on the same screen: the page starts at its top, not where the other
 * one was left. So does each `page` of the part, if it has several.
 */
export function useStartAtTop(page?: string): void {
  const { goTo } = useContext(PageScrollContext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: Another page is a new start.
  useLayoutEffect(() => goTo(0), [goTo, page]);
}
