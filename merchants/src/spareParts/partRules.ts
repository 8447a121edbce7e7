import { PARTS_ROOT } from '@marevo/ui/trade';
import type { PartDetails } from '../records/WholesaleOffer';

type VehiclePart = Pick<PartDetails, 'part_number' | 'vehicle_make' | 'vehicle_model' | 'vehicle_year'>;

/** A category or product of the catalogue: its ids from the root down. */
interface CatalogueEntry {
  path: readonly string[];
}

/** The category in which the search for goods begins; undefined for all goods. */
export const partsBuyingRoot = (partsOnly: boolean) => (partsOnly ? PARTS_ROOT : undefined);

/** What is given, as texts: some shops write a year or a part's number as a number. */
const given = (facts: readonly (string | number | null | undefined)[]): string[] =>
  facts.map((fact) => String(fact ?? '').trim()).filter(Boolean);

/** What a buyer compares with the old part: its number, then the vehicle. */
export function partIdentification({ part_number, vehicle_make, vehicle_model, vehicle_year }: VehiclePart): string[] {
  const numbers = given([part_number]).map((number) => `Part no. ${number}`);
  return given([...numbers, given([vehicle_make, vehicle_model, vehicle_year]).join(' ')]);
}

export const isSparePart = ({ path }: CatalogueEntry): boolean => path[0] === PARTS_ROOT;

/** @public */
export const partsBuckets = <Entry extends CatalogueEntry>(buckets: readonly (readonly Entry[])[]): Entry[][] =>
  buckets.map((bucket) => bucket.filter(isSparePart));

/** The words by which a spare part is found; none for other goods. */
export const partSearchTerms = (part: CatalogueEntry & VehiclePart): string[] =>
  isSparePart(part) ? given([part.part_number, part.vehicle_make, part.vehicle_model, part.vehicle_year]) : [];
