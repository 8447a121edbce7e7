export interface Pair<Row> {
  first: Row;
  second?: Row;
}

/** Rows side by side, for a grid of two columns. */
export const pairsOf = <Row>(rows: readonly Row[]): Pair<Row>[] =>
  rows.flatMap((first, index) => (index % 2 === 0 ? [{ first, second: rows[index + 1] }] : []));
