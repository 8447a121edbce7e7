import { normalizePhoneInput } from '@marevo/ui';
import type { CustomerDetails } from './customerCalls';

/**
 * What a search tells of a customer whom the list doesn't have: a whole number, or a name of several words. Half a number
 * would stay in the form, with the whole one typed behind it.
 */
export function searchedDetails(term: string): Partial<CustomerDetails> {
  if (normalizePhoneInput(term)) return { phone: term };
  const isName = /\S\s+\S/.test(term) && !/\d/.test(term);
  return isName ? { name: term.replace(/(^|\s)\S/g, (start) => start.toUpperCase()) } : {};
}
