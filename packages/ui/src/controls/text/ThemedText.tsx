import type { ComponentProps } from 'react';
import type { Theme } from '../../theme/buildTheme';
import { useTheme } from '../../theme/ThemeProvider';
import { tintForeground } from '../../theme/tints';
import { type TypeVariant, textStyle } from '../../theme/typeScale';
import { Text } from './Text';

export type TextTone = 'default' | 'muted' | 'accent' | 'alert';

interface ThemedTextProps extends ComponentProps<typeof Text> {
  variant?: TypeVariant;
  tone?: TextTone;
}

const HEADERS: readonly TypeVariant[] = ['display', 'title', 'heading'];

/** A text in a variant of the type scale and a tone of the theme. */
export function ThemedText({
  variant = 'body',
  tone = 'default',
  style,
  accessibilityRole = HEADERS.includes(variant) ? 'header' : undefined,
  ...rest
}: ThemedTextProps) {
  const color = toneColor(useTheme(), tone);
  return <Text accessibilityRole={accessibilityRole} style={[textStyle(variant), { color }, style]} {...rest} />;
}

function toneColor(theme: Theme, tone: TextTone): string {
  if (tone === 'muted') return theme.textMuted;
  if (tone === 'accent') return tintForeground(theme.primaryAction, theme);
  if (tone === 'alert') return tintForeground(theme.alert, theme);
  return theme.text;
}
