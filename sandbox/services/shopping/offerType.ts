/*
 * Describes an offer for its buyer by joining two lookups. The kind of goods hangs on the product
 * alone, so it is the same in whichever shop sells it, while grade and options are looked up for
 * the product and offer together.
 */
import { NON_PHYSICAL_GOODS } from '../../samples/nonPhysicalGoods';
import { statedOf } from '../../samples/offerFacts';
import type { Sale } from './marketplace';

/** What kind of offer it is, and what its buyer can choose. */
export function offerType({ product, offer }: Sale) {
  const { options, grade } = statedOf({ productId: product.id, offerId: offer.id });
  return {
    ...typeOf(product.id),
    condition_grade_label: grade?.label,
    condition_notes: grade?.notes,
    customization: options ? { options } : null,
  };
}

/**
 * A product without an entry counts as physical. Only a digital product gets a digital block and
 * only a service gets a service block, so a reader can tell the kinds apart by which block is
 * there.
 */
function typeOf(productId: string) {
  const goods = NON_PHYSICAL_GOODS[productId];
  if (!goods) return { product_type: 'PHYSICAL', product_type_label: 'Product', delivery_note: null };
  const { type: product_type, label: product_type_label } = goods;
  if (goods.type === 'DIGITAL') {
    const { delivery: delivery_label, description } = goods;
    return {
      product_type,
      product_type_label,
      delivery_note: 'You open it on the page of your order.',
      digital: { delivery_label, description },
    };
  }
  const { model, minutes, area, availability, includes, excludes, preparation, cancellation } = goods;
  return {
    product_type,
    product_type_label,
    delivery_note: 'The shop calls you to agree on a time.',
    service_model_label: model,
    service: {
      duration_minutes: minutes,
      service_area: area,
      availability,
      includes,
      excludes,
      preparation,
      cancellation_terms: cancellation,
    },
  };
}
