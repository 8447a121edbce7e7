export interface RowsNear {
  /** The first row near the screen, and the one behind the last. */
  from: number;
  to: number;
  /** How much room the rows above and below these take. */
  above: number;
  below: number;
}

/** Which rows lie between two edges, measured from the top of the list. */
export function rowsNear(heights: readonly number[], [top, bottom]: readonly [number, number]): RowsNear {
  const near: RowsNear = { from: 0, to: 0, above: 0, below: 0 };
  let start = 0;
  heights.forEach((height, index) => {
    const end = start + height;
    if (end <= top) {
      near.from = index + 1;
      near.above = end;
    } else if (start >= bottom) {
      near.below += height;
    } else {
      near.to = index + 1;
    }
    start = end;
  });
  return { ...near, to: Math.max(near.from, near.to) };
}
