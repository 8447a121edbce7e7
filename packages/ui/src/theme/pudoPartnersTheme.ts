import { buildTheme, type Theme } from './buildTheme';
import { colorMix } from './colorMath';
import { PALETTE } from './palette';

const { teal, coral, paper, ink } = PALETTE;

/** The colours of the agents' app. They stand apart from those of other apps, which its start doesn't need. */
export const pudoPartnersTheme: Theme = buildTheme({
  brand: 'pudo-partners',
  surface: paper,
  chrome: ink,
  chromeText: paper,
  primaryAction: teal,
  alert: coral,
  text: ink,
  chromeAccent: colorMix(teal, 80, '#000000'),
});
