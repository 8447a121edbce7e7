import { colorMix, pickAccessibleTextColor } from './colorMath';
import { INK, STATUS, WHITE } from './palette';

interface ThemeBase {
  brand: 'operations' | 'merchants' | 'delivery-partners' | 'consumer' | 'pudo-partners';
  surface: string;
  chrome: string;
  chromeText: string;
  primaryAction: string;
  alert: string;
  text: string;
  /** The second accent. Use `primaryAction` if a theme has none. */
  chromeAccent?: string;
  /** The background of chats. Use `surface` if a theme has none. */
  conversationSurface?: string;
  success?: string | null;
  warning?: string | null;
  info?: string | null;
}

/** One app's colours: made once, shared by all screens, never changed. */
export interface Theme extends ThemeBase {
  border: string;
  neutralBg: string;
  elevated: string;
  textMuted: string;
  onPrimaryAction: string;
  onAlert: string;
  success: string;
  warning: string;
  info: string;
}

export function buildTheme<Base extends ThemeBase>(base: Base): Base & Theme {
  const { text, surface } = base;
  return {
    ...base,
    border: colorMix(text, 18, surface),
    neutralBg: colorMix(text, 8, surface),
    elevated: colorMix(surface, 94, WHITE),
    textMuted: colorMix(text, 64, surface),
    onPrimaryAction: pickAccessibleTextColor(base.primaryAction, [INK, WHITE]),
    onAlert: pickAccessibleTextColor(base.alert, [INK, WHITE]),
    success: base.success ?? STATUS.success,
    warning: base.warning ?? STATUS.warning,
    info: base.info ?? STATUS.info,
  };
}
