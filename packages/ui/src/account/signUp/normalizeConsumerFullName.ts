const MAX_LENGTH = 100;

export const collapseSpaces = (text: string) => text.trim().replace(/\s+/g, ' ');

/** The name with single spaces; null when it can't be a person's name. */
export function normalizeConsumerFullName(text: string): string | null {
  const name = collapseSpaces(text);
  return name.length >= 2 && name.length <= MAX_LENGTH && /\p{L}/u.test(name) ? name : null;
}
