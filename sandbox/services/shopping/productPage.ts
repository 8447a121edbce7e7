import type { Shopper } from '../../records/shopper';
import { stockAlert, stockAlertsIn } from '../../records/stockAlert';
import { type Choice, GOODS_FACTS, HEALTH_QUESTIONS } from '../../samples/goodsFacts';
import { statedOf } from '../../samples/offerFacts';
import type { Call } from '../../server/Family';
import { record } from '../../server/fields';
import type { World } from '../../server/World';
import { goesBack, NO_RETURN } from '../returns/piecesLeft';
import { conditionOf } from './conditionOf';
import { merchantOffer, photoOf } from './goods';
import { isCarried } from './isCarried';
import { ANIMALS_LATER, canBeOrdered, isLiveAnimal } from './liveAnimals';
import { productById, type Sale, salesIn } from './marketplace';
import { addsVat, vatIn } from './pricing';
import { buildPack, partRecord } from './specialGoods';

function stockOf({ product, offer: { stock } }: Sale) {
  if (isLiveAnimal(product)) return { state: 'UNAVAILABLE', label: ANIMALS_LATER };
  if (stock === 0) return { state: 'OUT_OF_STOCK', label: 'Sold out', restock_note: 'Expected again next week' };
  return stock < 5 ? { state: 'LOW_STOCK', label: `Only ${stock} left` } : { state: 'IN_STOCK', label: 'In stock' };
}

const returnPolicy = (categoryId: string) =>
  goesBack(categoryId.split('--')[0])
    ? { disclosure: 'The shop takes it back within 14 days if it is unused.' }
    : NO_RETURN;

function factsOf(world: World, sale: Sale) {
  const { product, offer } = sale;
  const stated = statedOf({ productId: product.id, offerId: offer.id });
  const isWithoutVat = vatIn(world).isAdded && addsVat(offer.shopId);
  return {
    brand: product.brand ?? stated.brand,
    description: isWithoutVat ? 'Price without VAT. The checkout adds it.' : stated.description,
    condition: conditionOf(sale),
    refurbished: stated.refurbished,
    specifications: stated.specifications ?? [],
    measurements: [],
    included_items: stated.included ?? [],
    excluded_items: [],
    warranty: stated.warranty && {
      status: 'WARRANTY_INCLUDED',
      summary: `${stated.warranty.months} months`,
      duration_label: `${stated.warranty.months} months`,
      provider_label: stated.warranty.by ? 'Another company' : 'The shop',
      provider_name: stated.warranty.by,
      coverage: stated.warranty.covers,
    },
    return_policy: isCarried({ productId: product.id }) ? returnPolicy(product.categoryId) : null,
    motors_compatibility: partRecord(product),
  };
}

/** What the page of a product shows: the offers of all shops, with what each states. */
export function productPage({ world, address }: Call, productId: unknown, customer: Shopper) {
  const product = productById(world, productId);
  const { isMedicine = false } = GOODS_FACTS[product.id] ?? {};
  const sales = salesIn(world, customer).filter((sale) => sale.product === product);
  return {
    product: {
      product_id: product.id,
      name: product.name,
      category_id: product.categoryId,
      subcategory_id: product.categoryId,
      attributes: { photo_url: photoOf(product) },
      requires_license: false,
    },
    merchants: sales.map((sale) => merchantOffer(sale, address)),
    offer_details: Object.fromEntries(
      sales.map((sale) => [
        sale.offer.id,
        {
          facts: factsOf(world, sale),
          availability: { ...stockOf(sale), orderable: canBeOrdered(sale) },
          stock_alert: stockAlertsIn(world).has(stockAlert(customer.customerId, sale.offer.id)),
          merchant_verified: true,
        },
      ]),
    ),
    ...(product.vertical === 'HEALTH' && {
      health_detail: { medicine: isMedicine, preferred_questions: HEALTH_QUESTIONS },
    }),
    ...(product.vertical === 'BUILD' && { build_purchase: buildPack(product) }),
  };
}

const optionsOf = ({ product, meal }: Sale): Choice[] => meal?.options ?? GOODS_FACTS[product.id]?.options ?? [];

const namesIn = (customization: unknown, { key }: Choice) =>
  [record(customization)[key]].flat().filter((one) => typeof one === 'string' && one !== '') as string[];

/** Why goods can't be put into a cart as they were chosen; nothing if they can. */
export function missingChoice(sale: Sale, customization?: unknown): string | undefined {
  const missing = optionsOf(sale).find((one) => one.required && namesIn(customization, one).length === 0);
  return missing && `${missing.label} is required. Choose it on the page of the product.`;
}

/** A buyer's choices in words, and what one piece costs with them today. */
export function chosenOptions(sale: Sale, customization: unknown) {
  const picked = optionsOf(sale).flatMap((option) => {
    const { label, values = [], prices } = option;
    return namesIn(customization, option).map((value) => ({
      label,
      value,
      extra: prices?.[values.indexOf(value)] ?? 0,
    }));
  });
  return {
    choices: picked.length > 0 ? picked.map(({ label, value }) => ({ label, value })) : undefined,
    price: picked.reduce((sum, { extra }) => sum + extra, sale.offer.price),
  };
}
