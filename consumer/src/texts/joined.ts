/** Joins the parts that hold text, and leaves out the others. */
export const joined = (parts: readonly unknown[], between: string): string => parts.filter(isText).join(between);

const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';
