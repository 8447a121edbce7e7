import { useEffect, useRef } from 'react';

/** Reads again as soon as the user is back: in front of the screen, online again, or both. */
export function useReadOnReturn(isBack: boolean, refetch: (how: { cancelRefetch: boolean }) => unknown): void {
  const wasBack = useRef(isBack);
  useEffect(() => {
    if (isBack && !wasBack.current) void refetch({ cancelRefetch: false });
    wasBack.current = isBack;
  }, [isBack, refetch]);
}
