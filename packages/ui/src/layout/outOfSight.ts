import { Platform, type ViewStyle } from 'react-native';

/**
 * Hides a part that keeps its size. The part also needs `aria-hidden`. In a browser the keyboard still reaches what is
 * merely transparent; a phone knows no `visibility`.
 */
export const OUT_OF_SIGHT = {
  ...(Platform.OS === 'web' ? { visibility: 'hidden' } : { opacity: 0 }),
  pointerEvents: 'none',
} as ViewStyle;
