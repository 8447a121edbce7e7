import type { ListingVariant } from '../../records/goods/listings';

interface VariantChoice {
  /** The variant that this value leads to. Left out if the value can't be chosen. */
  variant?: ListingVariant;
  /** Why the value can't be chosen, or what is special about it. */
  note?: string;
}

/** What choosing another colour or size leads to. With `exactOnly`, all else must stay as it is. */
export function choiceFor(
  variants: readonly ListingVariant[],
  current: ListingVariant,
  key: string,
  value: string,
  exactOnly = false,
): VariantChoice {
  const wanted = { ...current.options, [key]: value };
  const exact = variants.find(({ options }) => Object.keys(wanted).every((one) => options[one] === wanted[one]));
  if (exact && (exact.orderable || exact.selected)) return { variant: exact };

  const other = exactOnly ? undefined : variants.find((one) => one.options[key] === value && one.orderable);
  if (other) return { variant: other, note: exact && 'out of stock in this combination' };
  return { note: exact ? exact.availability_label.toLowerCase() : 'not available' };
}
