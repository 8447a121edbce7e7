import { type CustomizationOption, type CustomizationValue, chosenValues, extraPrice } from './customizationOption';

/** What the chosen values add to the price, in UGX. */
export function customizationExtra(options: CustomizationOption[], value: CustomizationValue): number {
  return options
    .filter(({ type }) => type !== 'TEXT')
    .flatMap((option) => chosenValues(option, value).map((chosen) => extraPrice(option, chosen)))
    .reduce((sum, price) => sum + price, 0);
}
