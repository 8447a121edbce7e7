import { PARTS_ROOT } from '@marevo/ui/trade';
import type { PartDetails } from '../records/WholesaleOffer';

type VehiclePart = Pick<PartDetails, 'part_number' | 'vehicle_make' | 'vehicle_model' | 'vehicle_year'>;

/** A category or product of the catalogue: its ids from the root down. */
interface CatalogueEntry {
  path: readonly string[];
}

/** Where the search for goods begins. */
export const partsBuyingRoot = (partsOnly: boolean) => (partsOnly ? PARTS_ROOT : undefined);

const isGiven = (text: string | null | undefined): text is string => !!text?.trim();

/** What a buyer compares with the old part: its number, then the vehicle. */
export function partIdentification({ part_number, vehicle_make, vehicle_model, vehicle_year }: VehiclePart): string[] {
  const vehicle = [vehicle_make, vehicle_model, vehicle_year].filter(isGiven).join(' ');
  return [isGiven(part_number) ? `Part no. ${part_number.trim()}` : '', vehicle].filter(isGiven);
}

export const isSparePart = ({ path }: CatalogueEntry): boolean => path[0] === PARTS_ROOT;

export const partsBuckets = <Entry extends CatalogueEntry>(buckets: readonly (readonly Entry[])[]): Entry[][] =>
  buckets.map((bucket) => bucket.filter(isSparePart));

/** The words by which a spare part is found; none for other goods. */
export const partSearchTerms = (part: CatalogueEntry & VehiclePart): string[] =>
  isSparePart(part) ? [part.part_number, part.vehicle_make, part.vehicle_model, part.vehicle_year].filter(isGiven) : [];
