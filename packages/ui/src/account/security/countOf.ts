/** A number with its noun, such as "1 hour" and "2 hours". */
export const countOf = (count: number, noun: string) => `${count} ${noun}${count === 1 ? '' : 's'}`;
