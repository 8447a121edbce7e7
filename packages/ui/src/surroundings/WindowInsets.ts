import { createContext, useContext } from 'react';
import type { EdgeInsets } from 'react-native-safe-area-context';
import { useSafeInsets } from './useSafeInsets';

/** Set by a frame whose screens need not keep clear of the status bar, since its own header does. */
export const WindowInsetsContext = createContext<EdgeInsets | null>(null);

/** The insets for what covers the whole window, such as a dialog, wherever on a screen it is opened. */
export function useWindowInsets(): EdgeInsets {
  const ofScreen = useSafeInsets();
  return useContext(WindowInsetsContext) ?? ofScreen;
}
