import { useContext, useLayoutEffect } from 'react';
import { PageScrollContext } from '../surroundings/PageScrollContext';

/**
 * For a part that takes the place of another on the same screen: it starts at its top, not where that one was left. So does
 * each of its pages, where it has some.
 */
export function useStartAtTop(page?: string): void {
  const { goTo } = useContext(PageScrollContext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: Another page is a new start.
  useLayoutEffect(() => goTo(0), [goTo, page]);
}
