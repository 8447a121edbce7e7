import { accentOf } from '../../theme/accentOf';
import type { Theme } from '../../theme/buildTheme';
import { tintBackground, tintChrome, tintForeground } from '../../theme/tints';
import type { NavTone } from './navItem';

export function navColors(theme: Theme, tone: NavTone = 'chrome') {
  const accent = accentOf(theme);
  if (tone === 'surface') {
    return {
      bar: theme.surface,
      divider: theme.border,
      active: tintForeground(accent, theme, 35),
      inactive: theme.textMuted,
      indicator: tintBackground(accent, theme, 18),
    };
  }
  return {
    bar: theme.chrome,
    divider: tintChrome(theme.chromeText, theme, 16),
    active: theme.chromeText,
    inactive: tintChrome(theme.chromeText, theme, 90),
    indicator: tintChrome(accent, theme, 30),
  };
}
