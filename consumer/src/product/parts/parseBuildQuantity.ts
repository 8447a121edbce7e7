/** A typed number of items from 1 to 999. */
export function parseBuildQuantity(typed: string): number | null {
  const quantity = /^\d{1,3}$/.test(typed) ? Number(typed) : 0;
  return quantity >= 1 ? quantity : null;
}
