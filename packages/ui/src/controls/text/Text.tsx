import { type ComponentProps, useContext } from 'react';
import { Text as NativeText } from 'react-native';
import { LargeLettersContext } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import { unbroken } from './unbroken';

/** Every text of the app: the theme font, amounts on one line, and a cap on how far the phone's font size may enlarge it. */
export function Text({ maxFontSizeMultiplier = 2, style, children, ...rest }: ComponentProps<typeof NativeText>) {
  const isLarge = useContext(LargeLettersContext);
  return (
    <NativeText maxFontSizeMultiplier={maxFontSizeMultiplier} style={[font, style]} {...rest}>
      {isLarge ? children : unbroken(children)}
    </NativeText>
  );
}

const font = { fontFamily: TOKENS.fontFamily };
