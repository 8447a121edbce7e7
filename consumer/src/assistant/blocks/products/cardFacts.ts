/*
 * Collects short optional statements about an offer, in the order in which the card shows them. A
 * fact whose data is missing is skipped, so the result may be empty.
 */
import { formatUgx } from '@marevo/ui';
import { numberOf } from '../../../records/assistant/blockFields';
import type { ShopAssistantCard } from './ShopAssistantCard';

/** What else is known of an offer, besides its price. */
export function cardFacts(card: ShopAssistantCard): string[] {
  const [units, subtotal] = [numberOf(card.units_needed), numberOf(card.item_subtotal)];
  const [distance, delivered] = [numberOf(card.road_distance_km), numberOf(card.delivered_total)];
  const facts: string[] = [];
  if (card.pack_label) facts.push(`Pack: ${card.pack_label}`);
  // The distance is stated only when it was measured by road; another basis adds no fact.
  if (card.proximity_basis === 'ROAD' && distance !== undefined) facts.push(`${distance} km by road`);
  // Three units with a subtotal of 45000 give "3 needed = " and the formatted 45000. One unit adds
  // nothing.
  if (units !== undefined && units > 1 && subtotal !== undefined) {
    facts.push(`${units} needed = ${formatUgx(subtotal)}`);
  }
  if (delivered !== undefined) facts.push(`${formatUgx(delivered)} delivered`);
  if (card.budget_status === 'OVER') facts.push('Over your budget');
  if (card.budget_status === 'UNKNOWN') facts.push("Can't check against your budget");
  return facts;
}
