import { useSyncExternalStore } from 'react';
import { keptForm } from './KeptForm';

/**
 * The fields of something that is not sent yet. They outlive the screen, until the server has them: whoever comes back
 * goes on where they stopped. The key names what they are for, and whoever types.
 */
export function useKeptForm<Fields extends object>(key: readonly unknown[], empty: Fields) {
  const { subscribe, getView, change, clear, clearSent, forgetFailure, send } = keptForm(JSON.stringify(key));
  const { fields, ...view } = useSyncExternalStore(subscribe, getView);
  return {
    ...view,
    values: { ...empty, ...fields } as Fields,
    isTouched: fields !== undefined,
    change: change as (next: Partial<Fields>) => void,
    clear,
    forgetFailure,
    /** For `onDone` of a write that sent these values: what was typed since stays. */
    clearSent: clearSent as (sent: Partial<Fields>) => string | undefined,
    /** For something new under a request key, which no read has to look for. */
    send,
  };
}
