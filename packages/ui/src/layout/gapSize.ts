import { type SpaceStep, TOKENS } from '../theme/tokens';

/** A gap given as a step of the spacing scale; 0 is no gap. */
export type Gap = SpaceStep | 0;

export const gapSize = (gap: Gap) => (gap === 0 ? 0 : TOKENS.space[gap]);
