/*
 * Lets the buyer open a price comparison below an offer, for its product and the quantity of its
 * quote. The open state lives in the offer's state, and the comparison is taken away while the
 * quote is not current. The key starts CompareCard afresh for another product or quantity, since
 * that card reads its product into state just once.
 */
import { PanelToggle } from '../shared/PanelToggle';
import { CompareCard } from './CompareCard';
import type { OfferPartProps } from './useOffer';

/** What other shops ask for the same product and quantity. Medicines are not compared. */
export function CompareShops({ offer: { state, change, isCurrent }, review }: OfferPartProps) {
  const { product_id: id, name } = review.offer;
  const { quantity } = review.quote;
  const isOpen = state.comparesShops === true;
  if (review.product.health_details || !id) return null;
  return (
    <>
      <PanelToggle
        isOpen={isOpen}
        onToggle={() => change({ comparesShops: !isOpen })}
        disabled={!isCurrent}
        labels={['Compare shop prices', 'Hide other shop prices']}
      />
      {isOpen && isCurrent && <CompareCard key={`${id} ${quantity}`} product={{ id, name, quantity }} />}
    </>
  );
}
