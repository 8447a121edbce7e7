const NARROW = 340;
const WIDE = 760;
const LARGE_TEXT = 1.4;

/** How many groups stand beside each other: one where the window is narrow or the letters are large. */
export function farmTileColumns(windowWidth: number, fontScale: number): 1 | 2 | 3 {
  if (windowWidth < NARROW || fontScale >= LARGE_TEXT) return 1;
  return windowWidth >= WIDE ? 3 : 2;
}
