import { useCallback, useEffect, useRef } from 'react';
import { AppState } from 'react-native';

/**
 * Asks at once and whenever the user comes back, never while the app leaves: a prompt without a screen to stand on
 * would block all later ones. Returns the function that asks again.
 */
export function useAskWhenActive(ask: () => Promise<void>): () => Promise<void> {
  const open = useRef(0);

  const askNow = useCallback(async () => {
    open.current++;
    await ask().finally(() => {
      open.current--;
    });
  }, [ask]);

  useEffect(() => {
    // The phone's PIN prompt may itself send the app to the background. If the user refuses it, the return to the app
    // must not bring it up again.
    let leftForPrompt = false;
    if (AppState.currentState !== 'background') void askNow();
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'background') leftForPrompt = open.current > 0;
      if (state === 'active' && !leftForPrompt) void askNow();
    });
    return () => subscription.remove();
  }, [askNow]);

  return askNow;
}
