import { useCallback, useEffect, useRef } from 'react';

/** Answers whether the screen is still there. Ask it after a wait, before an answer leads the user anywhere. */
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
