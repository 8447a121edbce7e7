import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

/** Answers whether no other screen has come in front. Ask it after a wait, before an answer leads the user anywhere. */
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
