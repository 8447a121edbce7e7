import { useCallback, useEffect, useRef } from 'react';

/** Returns a function that tells whether the screen is still there. Call it before a late answer leads the user on. */
export function useIsMounted(): () => boolean {
  const open = useRef(true);
  useEffect(() => {
    open.current = true;
    return () => {
      open.current = false;
    };
  }, []);
  return useCallback(() => open.current, []);
}
