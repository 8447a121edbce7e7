import type { RegularBuyers, WholesaleRelationship } from '../records/RegularBuyer';

/** Whether the buyer gets what the shop gives its regular buyers. */
export const isActive = ({ status, suspended_by_operations }: WholesaleRelationship) =>
  status === 'ACTIVE' && !suspended_by_operations;

const isNew = ({ status, suspended_by_operations }: WholesaleRelationship) =>
  status === 'REQUESTED' && !suspended_by_operations;

/** How a buyer stands with the shop, in a word. */
export function buyerStateText({ status, suspended_by_operations }: WholesaleRelationship): string {
  if (suspended_by_operations) return 'Restricted by Marevo';
  if (status === 'REQUESTED') return 'New request';
  return status === 'ACTIVE' ? 'Regular buyer' : 'Regular buyer access off';
}

interface BuyerSearch {
  /** Words from a buyer's name or area. */
  words: string;
  /** Leaves out regular buyers who can't have a special price. */
  activeOnly: boolean;
}

const byName = new Intl.Collator();

/**
 * The buyers that a search finds: those who ask to be regular ones, all others on the list, and those who could become
 * one.
 */
export function findBuyers(buyers: RegularBuyers, { words, activeOnly }: BuyerSearch) {
  const searched = words.trim().toLowerCase();
  const isFound = (...texts: (string | null)[]) => texts.some((text) => text?.toLowerCase().includes(searched));
  const found = buyers.relationships
    .filter((one) => isFound(one.buyer, one.buyer_area) && (!activeOnly || isActive(one)))
    .sort((one, other) => byName.compare(one.buyer, other.buyer));
  return {
    requests: found.filter(isNew),
    others: found.filter((one) => !isNew(one)),
    recent: buyers.buyers_without_relationship.filter((one) => isFound(one.business_name, one.buyer_area)),
  };
}
