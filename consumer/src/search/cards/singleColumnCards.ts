const FRAME_WIDTH = 480;
const NARROW = 360;
const LARGE_TEXT = 1.5;

/** Whether cards need the whole width: on a narrow screen, and where large text leaves no room for two. */
export function singleColumnCards(windowWidth: number, fontScale: number, isWideLayout: boolean): boolean {
  const width = isWideLayout ? windowWidth : Math.min(windowWidth, FRAME_WIDTH);
  return width < NARROW || (width <= FRAME_WIDTH && fontScale >= LARGE_TEXT);
}
