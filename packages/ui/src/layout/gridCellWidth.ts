interface GridSize {
  /** The laid out width; 0 before the first measurement. */
  width: number;
  gap: number;
  minColumnWidth: number;
  maxColumns: number;
}

/** The width of each cell of a grid with as many equal columns as fit. */
export function gridCellWidth({ width, gap, minColumnWidth, maxColumns }: GridSize): number | '100%' {
  if (width === 0) return '100%';
  const fitting = Math.floor((width + gap) / (minColumnWidth + gap));
  const columns = Math.max(1, Math.min(maxColumns, fitting));
  return (width - gap * (columns - 1)) / columns;
}
