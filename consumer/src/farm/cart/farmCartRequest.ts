import { isRecord } from '@marevo/ui/client';
import { hasOnly } from '../../navigation/params/paramRules';
import { validFarmDetailCity, validFarmListingId } from '../farmParams';
import { FARM_CART_MAX_LINES, type FarmCartRequestLine, farmCartQuantity } from './farmCartState';

/** Only the form of the group's id is checked, since the group may be newer than this app. */
export const validFarmCartLine = (line: unknown): line is FarmCartRequestLine =>
  isRecord(line) &&
  hasOnly(line, 'listingId', 'groupId', 'cityId', 'quantity') &&
  validFarmListingId(line.listingId) &&
  farmCartQuantity(line.quantity) &&
  (line.groupId === undefined || (typeof line.groupId === 'string' && /^farm-[a-z0-9-]{1,70}$/.test(line.groupId))) &&
  (line.cityId === undefined || validFarmDetailCity(line.cityId));

/** The lines of a cart that is to be checked. */
export function parseFarmCartRequest(body: unknown): FarmCartRequestLine[] {
  const lines = isRecord(body) && hasOnly(body, 'lines') ? body.lines : undefined;
  if (
    !Array.isArray(lines) ||
    lines.length === 0 ||
    lines.length > FARM_CART_MAX_LINES ||
    !lines.every(validFarmCartLine) ||
    new Set(lines.map(({ listingId }) => listingId)).size !== lines.length
  ) {
    throw new Error('Choose valid quantities in your Farm cart.');
  }
  return lines.map(({ listingId, quantity, groupId, cityId }) => ({
    listingId,
    quantity,
    ...(groupId !== undefined && { groupId }),
    ...(cityId !== undefined && { cityId }),
  }));
}
