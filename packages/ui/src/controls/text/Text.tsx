import type { ComponentProps } from 'react';
import { Text as NativeText } from 'react-native';
import { TOKENS } from '../../theme/tokens';
import { unbroken } from './unbroken';

/** Every text of the app: the theme font, amounts on one line, and a cap on how far the phone's font size may enlarge it. */
export function Text({ maxFontSizeMultiplier = 2, style, children, ...rest }: ComponentProps<typeof NativeText>) {
  return (
    <NativeText maxFontSizeMultiplier={maxFontSizeMultiplier} style={[font, style]} {...rest}>
      {unbroken(children)}
    </NativeText>
  );
}

const font = { fontFamily: TOKENS.fontFamily };
