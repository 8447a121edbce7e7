import type { CustomizationOption, CustomizationValue } from '@marevo/ui';

/** The buyer's choices, with those filled in that leave no choice: one value, required and at no extra price. */
export function effectiveChoices(options: readonly CustomizationOption[], chosen: CustomizationValue) {
  const choices = { ...chosen };
  for (const { key, type, required, values, prices } of options) {
    const [only, other] = values ?? [];
    if (type === 'CHOICE' && required && only && other === undefined && !prices?.[0] && !choices[key]) {
      choices[key] = only;
    }
  }
  return choices;
}
