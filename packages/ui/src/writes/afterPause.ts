import { AppState } from 'react-native';

/**
 * Runs the action once the user has paused, or at once when they leave the app: behind another app, phones run no
 * timers, and cheap phones end this one. Returns a function that drops the action.
 */
export function afterPause(action: () => void, ms: number): () => void {
  const drop = () => {
    clearTimeout(timer);
    leaving.remove();
  };
  const end = () => {
    drop();
    action();
  };
  const timer = setTimeout(end, ms);
  const leaving = AppState.addEventListener('change', (state) => {
    if (state !== 'active') end();
  });
  return drop;
}
