import { useEffect, useEffectEvent } from 'react';
import { BackHandler, type NativeSyntheticEvent } from 'react-native';
import type { useDialogBack as onPhone } from './useDialogBack';

/** An open dialog takes the press of the back button, even if it stays open. */
export const useDialogBack: typeof onPhone = ({ visible = true, onRequestClose }) => {
  const take = useEffectEvent(() => {
    onRequestClose?.({} as NativeSyntheticEvent<unknown>);
    return true;
  });
  useEffect(() => {
    if (!visible) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => take());
    return () => subscription.remove();
  }, [visible]);
};
