import { Platform } from 'react-native';

/** For a text that is the name of the control beside it: a screen reader would read it twice. */
export const ONLY_SEEN = { 'aria-hidden': Platform.OS === 'web', importantForAccessibility: 'no' } as const;
