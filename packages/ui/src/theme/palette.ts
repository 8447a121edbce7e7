/** The brand colours. Screens take theirs from the theme, never from here. */
export const PALETTE = {
  teal: '#00A896',
  navy: '#0A192F',
  coral: '#FF6B4A',
  paper: '#F7F5F0',
  ink: '#1E2528',
} as const;

export const WHITE = '#ffffff';
export const WARM_STONE = '#EFEBE3';
export const INK = PALETTE.ink;

/** The status colours of every theme that does not bring its own. */
export const STATUS = { success: '#1E9E5A', warning: '#C98200', info: '#2F6FDB' } as const;
