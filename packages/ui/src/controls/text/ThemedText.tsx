import { type ComponentProps, memo } from 'react';
import type { TextStyle } from 'react-native';
import type { Theme } from '../../theme/buildTheme';
import { useTheme } from '../../theme/ThemeProvider';
import { readableOn, tintForeground } from '../../theme/tints';
import { type TypeVariant, textStyle } from '../../theme/typeScale';
import { Text } from './Text';

export type TextTone = 'default' | 'muted' | 'accent' | 'alert';

interface ThemedTextProps extends ComponentProps<typeof Text> {
  variant?: TypeVariant;
  tone?: TextTone;
  /** The fill behind the text, if that is not the page's surface: the tone stays readable on it. */
  on?: string;
}

const HEADERS: readonly TypeVariant[] = ['display', 'title', 'heading'];

/** A text in a variant of the type scale and a tone of the theme. */
export const ThemedText = memo(function ThemedText({
  variant = 'body',
  tone = 'default',
  on,
  style,
  accessibilityRole = HEADERS.includes(variant) ? 'header' : undefined,
  // Android says nothing of an alert by itself.
  accessibilityLiveRegion = accessibilityRole === 'alert' ? 'assertive' : undefined,
  ...rest
}: ThemedTextProps) {
  const theme = useTheme();
  const plain = toneColor(theme, tone);
  const color = on ? readableOn(on, plain, theme) : plain;
  return (
    <Text
      accessibilityRole={accessibilityRole}
      accessibilityLiveRegion={accessibilityLiveRegion}
      style={[textStyle(variant), WHOLE_ENDS, { color }, style]}
      {...rest}
    />
  );
});

/** Otherwise browsers may leave "g" of "175 g" alone on the last line. Phones do this by themselves, and ignore the style. */
const WHOLE_ENDS = { textWrapStyle: 'pretty' } as TextStyle;

function toneColor(theme: Theme, tone: TextTone): string {
  if (tone === 'muted') return theme.textMuted;
  if (tone === 'accent') return tintForeground(theme.primaryAction, theme);
  if (tone === 'alert') return tintForeground(theme.alert, theme);
  return theme.text;
}
