import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

/** Returns a function that tells whether this screen is in front. Ask it before a late answer leads anywhere. */
export function useIsInFront(): () => boolean {
  const inFront = useRef(false);
  useFocusEffect(
    useCallback(() => {
      inFront.current = true;
      return () => {
        inFront.current = false;
      };
    }, []),
  );
  return useCallback(() => inFront.current, []);
}
