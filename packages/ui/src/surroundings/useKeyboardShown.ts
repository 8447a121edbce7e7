import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** Whether the on-screen keyboard is up. It is looked at afresh whenever `routeKey` changes. */
export function useKeyboardShown(routeKey?: string): boolean {
  const [shown, setShown] = useState(() => Keyboard.isVisible());
  // biome-ignore lint/correctness/useExhaustiveDependencies: A route that closes with its keyboard may never tell.
  useEffect(() => {
    setShown(Keyboard.isVisible());
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', () => setShown(true)),
      Keyboard.addListener('keyboardDidHide', () => setShown(false)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [routeKey]);
  return shown;
}
