/*
 * Appends two supplier records to the world's list for the given business. The first leaves kind,
 * name and listing to businessSupplier, while the second sets its own and is marked as restricted.
 */
import { businessSupplier, businessSuppliersIn, supplierAgreement } from '../records/businessSupplier';
import type { World } from '../server/World';

/** A wholesaler whom the business knows well, and a shop that can't sell now. */
export function addBusinessSuppliers(world: World, businessId: string): void {
  businessSuppliersIn(world).push(
    businessSupplier({
      businessId,
      preferred: true,
      agreements: [
        supplierAgreement({ terms: 'Every Monday before 9:00, paid at the end of the month.', startsOn: '2026-01-05' }),
      ],
    }),
    businessSupplier({
      businessId,
      kind: 'SHOP',
      name: 'Nakasero Fresh Market',
      listingId: 'tray-of-30-eggs--nakasero-fresh',
      query: { kind: 'SHOP', q: 'eggs' },
      availability: 'RESTRICTED',
    }),
  );
}
