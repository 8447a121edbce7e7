export { Text } from './controls/text/Text';
export { ThemedText } from './controls/text/ThemedText';
export { useBreakpoint, useIsWide } from './layout/breakpoints';
export { GridCellContext } from './layout/GridCellContext';
export { buildTheme, type Theme } from './theme/buildTheme';
export {
  colorMix,
  contrastRatio,
  hexToRgb,
  meetsAA,
  pickAccessibleTextColor,
  relativeLuminance,
} from './theme/colorMath';
export { INK, PALETTE, STATUS, WARM_STONE, WHITE } from './theme/palette';
export { ThemeProvider, useTheme } from './theme/ThemeProvider';
export {
  customerTheme,
  deliveryPartnersTheme,
  merchantsTheme,
  operationsTheme,
  pudoPartnersTheme,
} from './theme/themes';
export { logoColors, statusColors, tintBackground, tintChrome, tintForeground } from './theme/tints';
export { BREAKPOINTS, TOKENS } from './theme/tokens';
export { FONT_SIZE, TYPE, textStyle } from './theme/typeScale';
export { useReducedMotion } from './theme/useReducedMotion';
