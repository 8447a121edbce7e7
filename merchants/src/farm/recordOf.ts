/** The value as a record; null for a list and for anything else. Farm answers are read strictly, field by field. */
export const recordOf = (value: unknown): Record<string, unknown> | null =>
  typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as Record<string, unknown>) : null;
