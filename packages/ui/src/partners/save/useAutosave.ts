import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { messageOf } from '../../account/messageOf';
import { useOnReconnect } from '../../network/useOnReconnect';
import type { ApplicationWork } from './ApplicationWork';

const PAUSE_MS = 900;

/**
 * Saves a form by itself: when the user pauses, when the connection comes back, and at once when they leave it or the
 * app. After a change by somebody else it waits for the user. Returns why the last attempt failed.
 */
export function useAutosave(work: ApplicationWork, isReady: boolean): string | undefined {
  const { values, isChangedElsewhere } = useSyncExternalStore(work.subscribe, work.getView);
  const [failure, setFailure] = useState<string>();

  const save = useEffectEvent(async () => {
    if (!isReady || work.getView().isChangedElsewhere) return;
    try {
      await work.saveIfChanged();
      setFailure(undefined);
    } catch (error) {
      setFailure(messageOf(error));
    }
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the form starts the pause again
  useEffect(() => {
    if (!work.isUnsaved() || !isReady || isChangedElsewhere) return;
    const timer = setTimeout(() => void save(), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [work, values, isReady, isChangedElsewhere]);

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') void save();
    });
    return () => {
      subscription.remove();
      void save();
    };
  }, []);

  useOnReconnect(() => void save());

  return work.isUnsaved() ? failure : undefined;
}
