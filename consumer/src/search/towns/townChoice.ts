import type { DeliveryLocation } from '../../api/calls/savedLocations';
import type { ProductSearchReply } from '../../api/calls/search';

/** The town a search is limited to: its id, "NEARBY" for the customer's own, or undefined if the platform decides. */
export type TownChoice = string | undefined;

const AFTER_AREA = 'Delivery options are checked at checkout.';

/** Tells which area a product search used. */
export function searchAreaLabel(scope: ProductSearchReply['scope']): string | undefined {
  if (!scope?.label) return undefined;
  return `${scope.expanded ? 'Search expanded to' : 'Search area:'} ${scope.label}. ${AFTER_AREA}`;
}

/** Whether other towns were left out of the search, and may have what is missing. */
export const searchedOneTown = (town: TownChoice, scope: ProductSearchReply['scope']): boolean =>
  !scope?.expanded && (town !== undefined || !!scope?.label);

/** Where the customer's orders go, in a few words. */
export function shoppingLocationLabel(location?: DeliveryLocation | null): string {
  if (location?.active?.label) return `Deliver to: ${location.active.label}`;
  return location?.basis === 'WARD' ? 'Your area' : 'Choose place';
}
