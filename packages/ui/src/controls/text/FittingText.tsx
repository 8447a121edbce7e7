import type { ComponentProps } from 'react';
import { ThemedText } from './ThemedText';

/** A figure that shrinks where it would not fit: an amount broken within its digits reads as another amount. */
export function FittingText(props: ComponentProps<typeof ThemedText>) {
  return <ThemedText adjustsFontSizeToFit numberOfLines={2} minimumFontScale={0.4} {...props} />;
}
