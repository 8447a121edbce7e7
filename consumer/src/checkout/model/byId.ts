const { compare } = new Intl.Collator();

/** In the order of an id, so that the server's order of a list does not count. */
export const byId = <Row>(rows: readonly Row[], idOf: (row: Row) => unknown): Row[] =>
  [...rows].sort((one, other) => compare(String(idOf(one)), String(idOf(other))));
