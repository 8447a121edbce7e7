import type { Product } from '../../records/product';
import { GOODS_FACTS, HEALTH_QUESTIONS } from '../../samples/goodsFacts';

/** What the seller of a spare part states of its fit. */
export function partRecord({ id }: Pick<Product, 'id'>) {
  const part = GOODS_FACTS[id]?.part;
  return (
    part && {
      evidence: 'SELLER_DECLARED',
      fit_verified: false,
      profile: { mode: part.mode, primary_fields: part.primary },
      facts: part.facts,
    }
  );
}

export const buildPack = ({ id }: Product) => ({ pack: GOODS_FACTS[id]?.pack ?? null });

/** How a bought spare part is marked as one; other goods have no such mark. */
export function partPurchase(productId: string) {
  const compatibility = partRecord({ id: productId });
  return compatibility && { motors_purchase: { compatibility } };
}

/** What a line of the cart says beyond name and price: of a spare part, a building material or a health product. */
export function specialPurchase(product: Product) {
  const { specifications = [], isMedicine = false } = GOODS_FACTS[product.id] ?? {};
  const part = partPurchase(product.id);
  if (part) return part;
  if (product.vertical === 'BUILD') return { build_purchase: buildPack(product) };
  if (product.vertical !== 'HEALTH') return {};
  const facts = HEALTH_QUESTIONS.flatMap(({ key, label }) =>
    specifications.filter((one) => one.key === key).map(({ value }) => ({ label, value })),
  );
  return { health_purchase: { facts, prescription_category: isMedicine } };
}
