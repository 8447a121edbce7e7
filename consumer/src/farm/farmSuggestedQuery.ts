import { isRecord } from '@marevo/ui/client';
import { isRouteValue } from '../navigation/params/paramRules';
import { farmSearchQuery } from './farmSearchQuery';

const MAX_REQUEST_LENGTH = 200;

/** What a customer asks the farm assistant for, or nothing when it can't be asked. */
export const farmAssistantRequest = (text: unknown): string | undefined =>
  isRouteValue(text) && text.length <= MAX_REQUEST_LENGTH ? text.trim() : undefined;

/** The search that the assistant proposes. It may only pick words that the customer wrote. */
export function farmSuggestedQuery(request: string, reply: string): string | undefined {
  const query = farmSearchQuery(proposalIn(reply));
  if (!query) return undefined;
  const asked = request.trim().replace(/ +/g, ' ').toLowerCase();
  const start = asked.indexOf(query.toLowerCase());
  const isWhole = !isWordCharacter(asked.charAt(start - 1)) && !isWordCharacter(asked.charAt(start + query.length));
  return start >= 0 && isWhole ? query : undefined;
}

const isWordCharacter = (character: string) => /[a-z0-9]/.test(character);

function proposalIn(reply: string): unknown {
  try {
    const answer: unknown = JSON.parse(reply.trim());
    return isRecord(answer) && Object.keys(answer).length === 1 ? answer.query : undefined;
  } catch {
    return undefined;
  }
}
