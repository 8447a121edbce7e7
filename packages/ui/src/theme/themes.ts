import { buildTheme, type Theme } from './buildTheme';
import { colorMix } from './colorMath';
import { PALETTE, WARM_STONE } from './palette';

const { teal, navy, coral, paper, ink } = PALETTE;

export const operationsTheme: Theme = buildTheme({
  brand: 'operations',
  surface: paper,
  chrome: navy,
  chromeText: paper,
  primaryAction: teal,
  alert: coral,
  text: ink,
});

export const merchantsTheme: Theme = { ...operationsTheme, brand: 'merchants' };

export const deliveryPartnersTheme: Theme = buildTheme({
  brand: 'delivery-partners',
  surface: ink,
  chrome: ink,
  chromeText: paper,
  primaryAction: coral,
  alert: coral,
  text: paper,
  chromeAccent: colorMix(teal, 80, '#000000'),
});

export const customerTheme: Theme = buildTheme({
  brand: 'consumer',
  surface: paper,
  chrome: teal,
  chromeText: ink,
  primaryAction: coral,
  alert: coral,
  text: ink,
  chromeAccent: colorMix(teal, 55, '#ffffff'),
  conversationSurface: WARM_STONE,
});
