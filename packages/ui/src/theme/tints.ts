import type { Theme } from './buildTheme';
import { colorMix, contrastRatio, meetsAA } from './colorMath';
import { PALETTE } from './palette';

export type StatusTone = 'neutral' | 'success' | 'warning' | 'info' | 'error';

/** Text, fill, outline and full-strength colour of a status. */
export function statusColors(theme: Theme, tone: StatusTone) {
  if (tone === 'neutral') {
    return { fg: theme.text, bg: theme.neutralBg, border: theme.border, solid: theme.textMuted };
  }
  const solid = tone === 'error' ? theme.alert : theme[tone];
  return {
    fg: colorMix(solid, 55, theme.text),
    bg: colorMix(solid, 12, theme.surface),
    border: colorMix(solid, 40, theme.surface),
    solid,
  };
}

/** A pale fill of the colour. */
export function tintBackground(color: string, theme: Theme, percent = 16): string {
  return colorMix(color, percent, theme.surface);
}

/** The colour moved towards the text colour, so that it reads as text. */
export function tintForeground(color: string, theme: Theme, percent = 55): string {
  return colorMix(color, percent, theme.text);
}

/** The colour as it can be read on this fill: moved towards the text colour only as far as needed. */
export function readableOn(fill: string, color: string, theme: Theme): string {
  let percent = 100;
  while (percent > 0 && !meetsAA(tintForeground(color, theme, percent), fill)) percent -= 10;
  return tintForeground(color, theme, percent);
}

export function tintChrome(color: string, theme: Theme, percent: number): string {
  return colorMix(color, percent, theme.chrome);
}

/**
 * Colours of the logo mark on the background `knockout`.
 * @public
 */
export function logoColors(knockout: string, theme: Theme) {
  const mark = contrastRatio(PALETTE.teal, knockout) >= 3 ? PALETTE.teal : theme.chromeText;
  return { mark, knockout, spark: PALETTE.coral };
}
