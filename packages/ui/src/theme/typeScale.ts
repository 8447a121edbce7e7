import type { TextStyle } from 'react-native';
import { TOKENS } from './tokens';

const tabular: TextStyle = { fontVariant: ['tabular-nums'] };

export const TYPE = {
  display: { fontSize: 32, lineHeight: 40, fontWeight: '800', letterSpacing: -0.5 },
  title: { fontSize: 24, lineHeight: 32, fontWeight: '700', letterSpacing: -0.3 },
  heading: { fontSize: 18, lineHeight: 26, fontWeight: '700', letterSpacing: -0.1 },
  subheading: { fontSize: 15, lineHeight: 22, fontWeight: '600' },
  body: { fontSize: 15, lineHeight: 22, fontWeight: '400' },
  bodySmall: { fontSize: 13, lineHeight: 19, fontWeight: '400' },
  label: { fontSize: 13, lineHeight: 18, fontWeight: '600' },
  caption: { fontSize: 12, lineHeight: 16, fontWeight: '500' },
  overline: { fontSize: 11, lineHeight: 14, fontWeight: '700', letterSpacing: 0.8, textTransform: 'uppercase' },
  metric: { fontSize: 30, lineHeight: 36, fontWeight: '700', letterSpacing: -0.5, ...tabular },
  button: { fontSize: 15, lineHeight: 20, fontWeight: '600' },
  numeric: { fontSize: 15, lineHeight: 22, fontWeight: '600', ...tabular },
} as const satisfies Record<string, TextStyle>;

export type TypeVariant = keyof typeof TYPE;

/** The text style of a variant, with the theme font. */
export function textStyle(variant: TypeVariant): TextStyle {
  return { fontFamily: TOKENS.fontFamily, ...TYPE[variant] };
}
