/** A count with its word: "1 lead", "3 leads", or "2 boxes" by a plural of its own. */
export const countOf = (count: number, one: string, many = `${one}s`): string => `${count} ${count === 1 ? one : many}`;
