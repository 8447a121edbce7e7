/** The cursor of the next page; none at the end, and none when the server repeats itself. */
export function nextDiscoveryCursor(
  cursor: string | null | undefined,
  used: readonly (string | null | undefined)[],
): string | undefined {
  return cursor && !used.includes(cursor) ? cursor : undefined;
}

/** The rows of all pages, each once. Rows without a key are left out. */
export function uniqueDiscoveryRows<Row>(rows: readonly Row[], keyOf: (row: Row) => string | null | undefined): Row[] {
  const seen = new Set<string>();
  return rows.filter((row) => {
    const key = keyOf(row);
    if (!key || seen.has(key)) return false;
    seen.add(key);
    return true;
  });
}
