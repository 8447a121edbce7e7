/*
 * Gives a business two things it owns: a cooker with its cost and service dates, and a van that
 * leaves all but its name and category to the record's usual values.
 */
import { businessAsset, businessAssetsIn } from '../records/businessAsset';
import type { World } from '../server/World';

export function addBusinessAssets(world: World, businessId: string): void {
  businessAssetsIn(world).push(
    businessAsset(businessId, {
      id: 'gas-cooker',
      name: 'Gas cooker with six burners',
      category: 'RESTAURANT',
      status: 'IN_USE',
      cost: '1850000.00',
      acquiredOn: '2025-03-12',
      nextService: '2026-01-15',
    }),
    businessAsset(businessId, { id: 'delivery-van', name: 'Toyota HiAce for deliveries', category: 'VEHICLE' }),
  );
}
