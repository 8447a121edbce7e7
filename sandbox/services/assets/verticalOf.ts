/*
 * Lets only the exact strings MOTORS and PROPERTY through and refuses any other value.
 */
import type { AssetVertical } from '../../records/assetListing';
import { Refusal } from '../../server/Refusal';

/** The marketplace that a client names. */
export function verticalOf(value: unknown): AssetVertical {
  if (value === 'MOTORS' || value === 'PROPERTY') return value;
  throw new Refusal(400, 'Choose vehicles or property.');
}
