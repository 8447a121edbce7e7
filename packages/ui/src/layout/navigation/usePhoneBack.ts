import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';
import { useIsCovered } from '../Covered';

/**
 * Takes presses of the phone's back button while the component is shown. The one that came last is asked first; a
 * handler that answers false leaves the press to the one before it, and in the end to the phone, which leaves the app.
 */
export function usePhoneBack(onBack: () => boolean): void {
  const take = useEffectEvent(onBack);
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => take());
    return () => subscription.remove();
  }, []);
}

/** The phone's back button closes something on this screen first, for as long as it is seen and there is a way to close it. */
export function useBackCloses(close: (() => void) | false | undefined): void {
  const isCovered = useIsCovered();
  usePhoneBack(() => {
    if (!close || isCovered) return false;
    close();
    return true;
  });
}
