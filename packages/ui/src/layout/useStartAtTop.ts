import { useContext, useLayoutEffect } from 'react';
import { PageScrollContext } from '../surroundings/PageScrollContext';

/** For a part that takes the place of another on the same screen: it starts at its top, not where that one was left. */
export function useStartAtTop(): void {
  const { goTo } = useContext(PageScrollContext);
  useLayoutEffect(() => goTo(0), [goTo]);
}
