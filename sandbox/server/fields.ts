/** A text field of a body, trimmed; empty when it is missing or no text. */
export function text(value: unknown): string {
  return typeof value === 'string' ? value.trim() : '';
}

export function record(value: unknown): Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as Record<string, unknown>) : {};
}
