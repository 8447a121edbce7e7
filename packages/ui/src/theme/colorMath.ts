type Channels = [red: number, green: number, blue: number];

const NAMED: Record<string, string> = { white: '#ffffff', black: '#000000' };

/**
 * The channels of a colour written with three or six hexadecimal digits. Text without such digits reads as black.
 * @public
 */
export function hexToRgb(hex: string): Channels {
  const digits = hex.replace('#', '');
  const wide = digits.length === 3 ? [...digits].map((digit) => digit + digit).join('') : digits;
  const value = Number.parseInt(wide, 16) || 0;
  return [(value >> 16) & 255, (value >> 8) & 255, value & 255];
}

/** `percent` of the first colour over the second. */
export function colorMix(first: string, percent: number, second: string): string {
  const share = percent / 100;
  const over = hexToRgb(NAMED[second] ?? second);
  const channels = hexToRgb(NAMED[first] ?? first).map((channel, index) => {
    const mixed = channel * share + (over[index] ?? 0) * (1 - share);
    return Math.round(Math.min(255, Math.max(0, mixed)));
  });
  return `#${channels.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
}

/**
 * Relative luminance as WCAG 2.0 defines it.
 * @public
 */
export function relativeLuminance(hex: string): number {
  const [red, green, blue] = hexToRgb(hex).map((channel) => {
    const c = channel / 255;
    return c <= 0.03928 ? c / 12.92 : ((c + 0.055) / 1.055) ** 2.4;
  }) as Channels;
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

export function contrastRatio(one: string, other: string): number {
  const a = relativeLuminance(one);
  const b = relativeLuminance(other);
  return (Math.max(a, b) + 0.05) / (Math.min(a, b) + 0.05);
}

export function meetsAA(foreground: string, background: string, large = false): boolean {
  return contrastRatio(foreground, background) >= (large ? 3 : 4.5);
}

export function pickAccessibleTextColor(background: string, [first, second]: readonly [string, string]): string {
  return contrastRatio(background, second) <= contrastRatio(background, first) ? first : second;
}
