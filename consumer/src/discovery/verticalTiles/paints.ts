import { PALETTE, WHITE } from '@marevo/ui';

/** The colours of the drawings. They stand on white in every theme. */
export const PAINTS = {
  ...PALETTE,
  white: WHITE,
  orange: '#F58A3C',
  yellow: '#F9C233',
  amber: '#E5A21B',
  bun: '#E8A04C',
  patty: '#7A4426',
  leaf: '#5DAE4B',
  leafDark: '#3F8F3A',
  brick: '#C75B3E',
  roof: '#A8452F',
  wall: '#F6E2C3',
  glass: '#CFEDEA',
} as const;
