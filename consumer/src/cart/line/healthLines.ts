import type { CartItem } from '../../api/calls/cart';

type Line = Pick<CartItem, 'health_purchase'>;

/** What the customer should know of a health product in the cart. */
export const healthCartFacts = ({ health_purchase }: Line): string[] =>
  (health_purchase?.facts ?? [])
    .filter(({ value }) => typeof value === 'string' && value.trim() !== '')
    .map(({ label, value }) => `${label}: ${value}`);

/** Whether a photo of a prescription may go with one of the lines. */
export const hasOptionalPrescription = (lines: readonly Line[]): boolean =>
  lines.some(({ health_purchase }) => health_purchase?.prescription_category === true);

/** Health products are never exchanged for another shop's, nor are goods with choices, which that shop wouldn't get. */
export function canOfferCheckoutAlternative(
  lines: readonly (Line & Pick<CartItem, 'merchant_product_id' | 'customization'>)[],
  merchantProductId: string,
): boolean {
  const same = lines.filter(({ merchant_product_id }) => merchant_product_id === merchantProductId);
  return same.length > 0 && same.every((line) => line.health_purchase == null && !line.customization?.length);
}
