import { typedAmount } from '@marevo/ui';
import type { FilterDefinition, FilterValues } from '../../records/discovery/filterDefinition';

/** Sets what a filter sends, or removes its key if there is nothing to send. */
export function withValue(values: FilterValues, key: string, value: string | undefined): FilterValues {
  const { [key]: _, ...others } = values;
  return value ? { ...others, [key]: value } : others;
}

/** The values with typed prices in digits. One that can't be read becomes "NaN", which no check lets pass. */
export function readPrices(filters: readonly FilterDefinition[], values: FilterValues): FilterValues {
  const price = filters.find(({ key, type }) => key === 'price' && type === 'RANGE');
  return [price?.param_min, price?.param_max].reduce<FilterValues>((read, param) => {
    const typed = param && values[param];
    return typed ? withValue(read, param, typedAmount(typed, { cents: true }) ?? 'NaN') : read;
  }, values);
}

type OptionFilter = Pick<FilterDefinition, 'type'> & { param: string };

/** The chosen options. A single choice may hold a comma of its own. */
export function chosenOptions(values: FilterValues, { type, param }: OptionFilter): string[] {
  const entry = values[param] ?? '';
  return type === 'OPTIONS_SINGLE' ? [entry].filter(Boolean) : entry.split(',').filter(Boolean);
}

/** The values after a tap on an option, which chooses it or takes it back. */
export function withOptionPressed(values: FilterValues, filter: OptionFilter, option: string): FilterValues {
  const chosen = chosenOptions(values, filter);
  if (chosen.includes(option)) {
    return withValue(values, filter.param, chosen.filter((one) => one !== option).join(','));
  }
  const next = filter.type === 'OPTIONS' ? [...chosen, option] : [option];
  return withValue(values, filter.param, next.join(','));
}

/** How long the words of a text filter may be. */
export const textFilterLength = (param: string): number => (param === 'make' || param === 'model' ? 60 : 500);
