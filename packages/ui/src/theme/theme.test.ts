import { colorMix, contrastRatio, meetsAA, pickAccessibleTextColor } from './colorMath';
import { PALETTE } from './palette';
import { pudoPartnersTheme } from './pudoPartnersTheme';
import { customerTheme, deliveryPartnersTheme, merchantsTheme, operationsTheme } from './themes';
import { logoColors, readableOn, statusColors, tintBackground, tintForeground } from './tints';

it.each([
  ['#1E2528', 18, '#F7F5F0', '#d0d0cc'],
  ['#00A896', 80, '#000000', '#008678'],
  ['#fff', 50, 'black', '#808080'],
  ['#00A896', 100, '#ffffff', '#00a896'],
  ['#00A896', 0, '#FFFFFF', '#ffffff'],
  ['#00A896', 150, '#ffffff', '#007d62'],
  ['#00A896', -50, '#ffffff', '#ffffff'],
  ['nothing', 100, 'white', '#000000'],
])('%s mixed %i %% over %s', (first, percent, second, mixed) => {
  expect(colorMix(first, percent, second)).toBe(mixed);
});

it('measures contrast and keeps the first candidate on a tie', () => {
  expect(contrastRatio('#ffffff', '#000000')).toBeCloseTo(21);
  expect(contrastRatio(PALETTE.teal, PALETTE.teal)).toBe(1);
  expect([meetsAA('#767676', '#ffffff'), meetsAA('#777777', '#ffffff')]).toEqual([true, false]);
  expect(meetsAA('#777777', '#ffffff', true)).toBe(true);
  expect(pickAccessibleTextColor('#00A896', ['#FFFFFF', '#ffffff'])).toBe('#FFFFFF');
});

it('derives the colours of light and dark themes', () => {
  const light = { border: '#d0d0cc', neutralBg: '#e6e4e0', elevated: '#f7f6f1', textMuted: '#6c7070' };
  for (const theme of [operationsTheme, merchantsTheme, customerTheme, pudoPartnersTheme]) {
    expect(theme).toMatchObject({ ...light, onPrimaryAction: '#1E2528', onAlert: '#1E2528', info: '#2F6FDB' });
  }
  expect(deliveryPartnersTheme).toMatchObject({ border: '#454a4c', neutralBg: '#2f3638', textMuted: '#a9aaa8' });
  expect({ ...merchantsTheme, brand: 'operations' }).toEqual(operationsTheme);
  expect(customerTheme.chromeAccent).toBe('#73cfc5');
});

it.each([operationsTheme, deliveryPartnersTheme, customerTheme])(
  'keeps a text readable on a fill, and leaves it as it is where it is readable',
  (theme) => {
    for (const fill of [theme.neutralBg, tintBackground(theme.chromeAccent ?? theme.primaryAction, theme, 22)]) {
      expect(meetsAA(readableOn(fill, theme.textMuted, theme), fill)).toBe(true);
    }
    expect(readableOn(theme.surface, theme.textMuted, theme)).toBe(theme.textMuted);
  },
);

it('tints statuses, accents and the logo', () => {
  expect(statusColors(operationsTheme, 'success')).toMatchObject({ fg: '#1e6844', bg: '#ddebde', border: '#a0d2b4' });
  expect(statusColors(deliveryPartnersTheme, 'error')).toMatchObject({ fg: '#fba995', bg: '#392d2c' });
  expect(tintForeground(PALETTE.teal, operationsTheme)).toBe('#0d6d65');
  expect(tintBackground(PALETTE.teal, operationsTheme)).toBe('#cfe9e2');
  expect(logoColors(customerTheme.chrome, customerTheme).mark).toBe(customerTheme.chromeText);
  expect(logoColors(PALETTE.navy, operationsTheme).mark).toBe(PALETTE.teal);
});
