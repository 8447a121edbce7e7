import type { ComponentProps } from 'react';
import { Text as NativeText } from 'react-native';
import { TOKENS } from '../../theme/tokens';

/** Every text of the app: the theme font, and a cap on how far the phone's font size may enlarge it. */
export function Text({ maxFontSizeMultiplier = 2, style, ...rest }: ComponentProps<typeof NativeText>) {
  return <NativeText maxFontSizeMultiplier={maxFontSizeMultiplier} style={[font, style]} {...rest} />;
}

const font = { fontFamily: TOKENS.fontFamily };
