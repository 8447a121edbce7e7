import { AnswerCache } from '@marevo/ui/client';
import { focusManager, QueryClient } from '@tanstack/react-query';
import { AppState } from 'react-native';

// Without a connection, a call fails and the screens say so. Otherwise it would wait silently, which helps nobody.
const networkMode = 'always';

/** Answers of the signed-in agent; emptied at each sign-in and sign-out. Assisted feature sets have their own. */
export const queryCache = new QueryClient({
  queryCache: new AnswerCache(),
  defaultOptions: { queries: { retry: false, gcTime: 0, networkMode }, mutations: { networkMode } },
});

/** In the background nothing is polled; on return the screens read again. */
export function followAppState(): () => void {
  const subscription = AppState.addEventListener('change', (state) => focusManager.setFocused(state === 'active'));
  return () => subscription.remove();
}
