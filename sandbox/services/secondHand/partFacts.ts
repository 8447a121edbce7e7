import type { PersonalListing } from '../../records/personalListing';
import { isUsedPart } from '../../samples/categories';

type Kind = [mode: 'VEHICLE' | 'SIZE' | 'SPECIFICATION' | 'GENERAL', primary: string[]];

/** How parts are told from each other, by the beginning of their category. */
const KINDS: Record<string, Kind> = {
  'tyres-tubes': ['SIZE', ['part_size']],
  'oils-lubricants': ['SPECIFICATION', ['part_specification']],
  'motorcycle-accessories-helmets': ['GENERAL', ['part_size']],
  'car-accessories': ['GENERAL', ['part_source']],
};

const FITTED: Kind = ['VEHICLE', ['vehicle_make', 'model', 'part_number']];

/** What matters for parts of this category. */
export const partKind = (categoryId: string): Kind => KINDS[categoryId.split('--')[0] ?? ''] ?? FITTED;

/** What the seller of a spare part states of its fit; nothing for other things. */
export function partFacts({ categoryId, facts }: PersonalListing) {
  if (!isUsedPart(categoryId)) return undefined;
  const [mode, primary_fields] = partKind(categoryId);
  return { evidence: 'SELLER_DECLARED', fit_verified: false, profile: { mode, primary_fields }, facts };
}
