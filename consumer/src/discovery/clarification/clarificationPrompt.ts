import type { ProductSearchReply } from '../../api/calls/search';
import type { CatalogueNode } from '../../records/CatalogueTree';

export interface ClarificationPrompt {
  reason: string;
  /** At least one, as the server wrote them. */
  choices: string[];
}

/** What the server asks about an unclear search, with the choices that would change the search. */
export function searchClarification(
  reply: ProductSearchReply | null | undefined,
  q: string,
): ClarificationPrompt | undefined {
  const asked = reply?.match?.clarification;
  if (!asked?.choices) return undefined;
  const searched = keyOf(q);
  const seen = new Set(['', searched]);
  const choices = asked.choices.filter((choice): choice is string => {
    if (typeof choice !== 'string') return false;
    const key = keyOf(choice);
    if (seen.has(key) || keyOf(clarificationQuery(choice, reply)) === searched) return false;
    seen.add(key);
    return true;
  });
  return choices.length > 0 ? { reason: asked.reason, choices } : undefined;
}

/** The search for a choice. It keeps the budget, the amount and the brand that the customer has typed. */
export function clarificationQuery(choice: string, reply: ProductSearchReply | null | undefined): string {
  const { max, basis } = reply?.intent?.budget ?? reply?.budget ?? {};
  const { amount, unit } = reply?.intent?.quantity ?? {};
  const isBrandUnknown = reply?.match?.clarification?.reason === 'BRAND_NOT_FOUND';
  const brand = isBrandUnknown ? undefined : reply?.intent?.brand;
  return [
    isPositive(max) && `under ${max}${basis === 'DELIVERED_TOTAL' ? ' including delivery' : ''}`,
    isPositive(amount) && `${amount} ${unit === 'UNIT' ? 'units' : (unit ?? '').toLowerCase()}`.trim(),
    brand && `brand ${brand}`,
    choice.trim(),
  ]
    .filter(Boolean)
    .join(' ');
}

/** The form in which choices, searches and names of categories are compared. */
export const keyOf = (text: string): string => text.trim().toLowerCase();

const isPositive = (value: unknown): value is number => Number.isFinite(value) && (value as number) > 0;

/** The categories by their names. A name that several of them have tells nothing, and is left out. */
export function clarificationPictures(nodes: readonly CatalogueNode[]): Map<string, CatalogueNode> {
  const found = new Map<string, CatalogueNode>();
  const ambiguous = new Set<string>();
  const walk = (node: CatalogueNode) => {
    const key = keyOf(node.name);
    if (found.delete(key)) ambiguous.add(key);
    else if (!ambiguous.has(key)) found.set(key, node);
    for (const child of node.children) walk(child);
  };
  for (const node of nodes) walk(node);
  return found;
}
