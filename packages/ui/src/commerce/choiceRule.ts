import type { CustomizationOption } from './customizationOption';

/** How many values a group takes, in the words that stand behind its label. */
export function choiceRule({ type, required, min_select, max_select }: CustomizationOption): string {
  if (type !== 'MULTI') return required ? 'required' : 'optional';
  const least = min_select ?? 0;
  const most = max_select ?? 0;
  if (least > 0 && most > 0) return least === most ? `choose ${most}` : `choose ${least}-${most}`;
  if (most > 0) return `up to ${most}`;
  return least > 0 ? `choose at least ${least}` : 'optional';
}
