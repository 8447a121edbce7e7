import type { CustomizationOption, CustomizationValue } from './customizationOption';

/** What the first incomplete group still needs, as a sentence; nothing when the choices are complete. */
export function customizationProblem(options: CustomizationOption[], value: CustomizationValue): string | undefined {
  for (const option of options) {
    const problem = groupProblem(option, value[option.key]);
    if (problem) return problem;
  }
  return undefined;
}

function groupProblem(option: CustomizationOption, entry?: string | string[]): string | undefined {
  const { label, type, required, min_select, max_select } = option;
  if (type === 'MULTI') {
    const count = Array.isArray(entry) ? entry.length : 0;
    if (count < (min_select ?? 0)) return `${label}: choose at least ${min_select}`;
    if (max_select != null && count > max_select) return `${label}: choose at most ${max_select}`;
    return undefined;
  }
  const filled = typeof entry === 'string' && entry.trim() !== '';
  return required && !filled ? `${label} is required` : undefined;
}
