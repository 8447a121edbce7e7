import { type ComponentProps, memo } from 'react';
import { ThemedText } from './ThemedText';
import { unbroken } from './unbroken';

/**
 * A text that shrinks where it would not fit, such as a figure: an amount broken within its digits reads as another
 * amount. Give it `numberOfLines={1}` to keep several words on one line.
 */
export const FittingText = memo(function FittingText(props: ComponentProps<typeof ThemedText>) {
  const { children, numberOfLines, ...rest } = props;
  const text = unbroken(children, numberOfLines === 1);
  // A phone shrinks a text until it has no more lines than this, and breaks words on the way: a single word gets one
  // line.
  const lines = String(text).includes(' ') ? 2 : 1;
  return (
    <ThemedText adjustsFontSizeToFit numberOfLines={lines} minimumFontScale={0.4} {...rest}>
      {text}
    </ThemedText>
  );
});
