import { type CustomizationOption, type CustomizationValue, chosenValues } from './customizationOption';

/** The choices after a press on one value of a group. */
export function pressChoice(
  option: CustomizationOption,
  value: CustomizationValue,
  pressed: string,
): CustomizationValue {
  const chosen = chosenValues(option, value);
  const isChosen = chosen.includes(pressed);
  if (option.type !== 'MULTI') {
    return { ...value, [option.key]: isChosen && !option.required ? '' : pressed };
  }
  const kept = isChosen ? chosen.filter((other) => other !== pressed) : [...chosen, pressed];
  return { ...value, [option.key]: option.max_select === 1 && !isChosen ? [pressed] : kept };
}

/** Whether a group has as many values as it takes. A group of one is never full: the next press replaces its value. */
export function isChoiceFull(option: CustomizationOption, chosen: string[]): boolean {
  const { type, max_select } = option;
  return type === 'MULTI' && max_select != null && max_select !== 1 && chosen.length >= max_select;
}
