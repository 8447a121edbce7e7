export type ResultsLayout = 'grid' | 'list';

/** The space beside the cards and between two columns. */
export const resultSpace = (embedded: boolean) => (embedded ? { side: 4, between: 6 } : { side: 12, between: 8 });

export function resultCardWidth(viewWidth: number, layout: ResultsLayout, embedded: boolean): number {
  const { side, between } = resultSpace(embedded);
  const room = viewWidth - 2 * side;
  return Math.max(1, layout === 'list' ? room : Math.floor((room - between) / 2));
}

interface Anchor {
  x: number;
  y: number;
  height: number;
}

const EDGE = 12;
const GAP = 6;
const HEAD = 48;
const ROW = 52;

/** Where the menu stands: below its button, or above it if there is no room below. */
export function sortMenuPlace({ x, y, height }: Anchor, window: { width: number; height: number }, sorts: number) {
  const width = Math.min(300, Math.max(0, window.width - 2 * EDGE));
  const maxHeight = Math.min(HEAD + ROW * sorts + EDGE, Math.max(120, window.height - 2 * EDGE));
  const below = y + height + GAP;
  return {
    width,
    maxHeight,
    left: Math.max(EDGE, Math.min(x, window.width - width - EDGE)),
    top: below + maxHeight <= window.height - EDGE ? below : Math.max(EDGE, y - maxHeight - GAP),
  };
}
