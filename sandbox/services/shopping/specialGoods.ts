import type { Product } from '../../records/product';
import { FARM, FARM_PRODUCE } from '../../samples/farmCategories';
import { GOODS_FACTS, HEALTH_QUESTIONS } from '../../samples/goodsFacts';
import { statedOf } from '../../samples/offerFacts';
import type { Sale } from './marketplace';
import { NUMBERS_IN_WORDS } from './numbersInWords';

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

const UNITS: Record<string, string> = { kg: 'KG', g: 'G', litre: 'L', litres: 'L', ml: 'ML' };

/** "Maize seed 2 kg" comes in packs of 2 kg. */
export function packInName({ name }: Pick<Product, 'name'>) {
  const [, quantity, unit = ''] = /(\d+) (kg|g|litres?|ml)\b/.exec(name) ?? [];
  return quantity ? { quantity: Number(quantity), unit: UNITS[unit] } : null;
}

const PIECES = /(?:^|of |UGX |, (?:a )?)([\d,]+|pair|four|five)\b(?! (?:kg|ml|tonne|inches|gauge)\b)/;
const IN_WORDS: Record<string, number> = { pair: 2, ...NUMBERS_IN_WORDS };

/** How many pieces a pack holds, as its name says: "Exercise books, 12 pieces". Airtime is counted by the shilling. */
export function piecesIn({ name }: Pick<Product, 'name'>): number {
  const [, count = '1'] = PIECES.exec(name) ?? [];
  return IN_WORDS[count] ?? Number(count.replace(',', ''));
}

export const buildPack = (product: Product) => ({ pack: packInName(product) });

function farmPurchase(product: Product) {
  const { categoryId: category_id } = product;
  const group = [...FARM, ...FARM_PRODUCE].find(([, , below = []]) => below.some(([id]) => id === category_id));
  return { version: 1, category_id, group_id: group?.[0], pack: packInName(product) };
}

/** How a bought spare part is marked as one; other goods have no such mark. */
export function partPurchase(productId: string) {
  const compatibility = partRecord({ id: productId });
  return compatibility && { motors_purchase: { compatibility } };
}

/** Whether a photo of a prescription may go with a product. */
export const isPrescribed = ({ categoryId }: Product) => categoryId.startsWith('prescription-medicines--');

/** What a line of the cart says beyond name and price: of a spare part, a building material, farm goods or a health product. */
export function specialPurchase({ product, offer }: Sale) {
  const { specifications = [] } = statedOf({ productId: product.id, offerId: offer.id });
  const part = partPurchase(product.id);
  if (part) return part;
  if (product.vertical === 'BUILD') return { build_purchase: buildPack(product) };
  if (product.vertical === 'FARM') return { farm_goods_purchase: farmPurchase(product) };
  if (product.vertical !== 'HEALTH') return {};
  const facts = HEALTH_QUESTIONS.flatMap(({ key, label }) =>
    specifications.filter((one) => one.key === key).map(({ value }) => ({ key, label, value })),
  );
  return { health_purchase: { facts, prescription_category: isPrescribed(product) } };
}
