import { PALETTE } from './palette';

const elevation = (shadowOpacity: number, shadowRadius: number, height: number, depth: number) => ({
  shadowOpacity,
  shadowRadius,
  shadowOffset: { width: 0, height },
  elevation: depth,
});

/** Lengths are density-independent pixels, times milliseconds. */
export const TOKENS = {
  fontFamily: 'Plus Jakarta Sans',
  monoFamily: 'monospace',
  space: { 1: 4, 2: 8, 3: 12, 4: 16, 5: 24, 6: 32, 7: 48, 8: 64 },
  radius: { sm: 4, md: 8, lg: 12, xl: 16, pill: 999 },
  shadowColor: PALETTE.navy,
  elevation: {
    flat: elevation(0, 0, 0, 0),
    resting: elevation(0.06, 3, 1, 1),
    raised: elevation(0.14, 18, 8, 6),
  },
  touchTarget: 44,
  motion: { fast: 120, base: 200, slow: 320 },
  width: { form: 560, reading: 720, page: 1200, max: 1440 },
} as const;

export type SpaceStep = keyof typeof TOKENS.space;

/** Window widths at which layouts change. */
export const BREAKPOINTS = { medium: 640, wide: 700, expanded: 1024, large: 1280, xlarge: 1600 } as const;
