import { isRouteValue } from '../navigation/params/paramRules';

const MAX_LENGTH = 100;
const MAX_WORDS = 6;

/** The words to search farm products for, or nothing when the text can't be searched. */
export function farmSearchQuery(text: unknown): string | undefined {
  if (!isRouteValue(text) || text.length > MAX_LENGTH) return undefined;
  const query = text.trim().replace(/ +/g, ' ');
  const isSearchable = /^[a-z0-9][a-z0-9 .%+/-]*$/i.test(query) && /[a-z]/i.test(query);
  return isSearchable && query.split(' ').length <= MAX_WORDS ? query : undefined;
}
