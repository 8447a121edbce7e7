import type { Theme } from './buildTheme';

/** The second accent, or the colour of the main action if a theme has none. */
export const accentOf = (theme: Theme): string => theme.chromeAccent ?? theme.primaryAction;
