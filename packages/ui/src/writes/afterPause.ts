import { AppState } from 'react-native';

/**
 * Runs the action once its user has paused, or at once when the app is left: phones run no timers behind another app, and
 * cheap ones end this one there. Returns how to drop it.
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
