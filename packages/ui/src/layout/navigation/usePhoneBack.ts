import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';
import { useIsCovered } from '../Covered';

/**
 * Takes presses of the phone's back button while the component is shown. The handler that came last is asked first. If
 * it returns false, the press goes to the one before it, and in the end to the phone, which leaves the app.
 */
export function usePhoneBack(onBack: () => boolean): void {
  const take = useEffectEvent(onBack);
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => take());
    return () => subscription.remove();
  }, []);
}

/**
 * Lets the phone's back button close something on this screen first, while that is in view and there is a way to close
 * it.
 */
export function useBackCloses(close: (() => void) | false | undefined): void {
  const isCovered = useIsCovered();
  usePhoneBack(() => {
    if (!close || isCovered) return false;
    close();
    return true;
  });
}
