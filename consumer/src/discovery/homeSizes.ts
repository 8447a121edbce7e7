const within = (low: number, high: number, value: number) => Math.min(high, Math.max(low, value));

/** The diameter of a marketplace's circle in a column this wide. */
export const homeCircle = (columnWidth: number): number => within(0, 84, columnWidth - 2);

const CARD_GAP = 8;

/** The width of a card in a rail this wide: two fit, and a part of the third shows that there is more. */
export function homeCardWidth(railWidth: number): number {
  const glimpse = within(24, 40, railWidth * 0.08);
  return within(1, 200, Math.floor((railWidth - 2 * CARD_GAP - glimpse) / 2));
}

/** The width of a card in a grid of two columns. */
export const homeGridCardWidth = (gridWidth: number): number => Math.max(1, Math.floor((gridWidth - CARD_GAP) / 2));
