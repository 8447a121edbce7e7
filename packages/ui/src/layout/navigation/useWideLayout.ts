import { useWindowDimensions } from 'react-native';
import { BREAKPOINTS } from '../../theme/tokens';

/** @public */
export const WIDE_LAYOUT_MIN_WIDTH = BREAKPOINTS.wide;

/** This package draws for phones only: there is no wide layout, whatever the window. */
export function useWideLayout(): boolean {
  useWindowDimensions(); // callers are drawn again when the window changes
  return false;
}
