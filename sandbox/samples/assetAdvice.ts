/*
 * Puts together the advice for a buyer: the fixed list for vehicles or for property, followed by
 * extra lines that depend on the kind of thing or on the tenure.
 */
import type { AssetVertical } from '../records/assetListing';

/** What to do before buying. */
const CHECKLISTS: Record<AssetVertical, string[]> = {
  MOTORS: [
    'See the vehicle in daylight and compare its chassis number with the logbook.',
    'Have a mechanic inspect it. A test drive is not an inspection.',
    'Ask whether money is still owed on it.',
    'Pay only through Marevo, and only after you have seen the papers.',
  ],
  PROPERTY: [
    'Visit the land with the seller and a neighbour.',
    'Have the title searched at the land office.',
    'Let a surveyor open the boundaries.',
    'Ask who lives on the land or uses it.',
    'Pay only through Marevo, and only after the agreement is signed.',
  ],
};

/**
 * Both fields may be left out: they become empty strings, which match no case. Leasehold property
 * gets its five usual lines and one more, six in all.
 */
export const checklistFor = (vertical: AssetVertical, { kind = '', tenure = '' }) => [
  ...CHECKLISTS[vertical],
  ...(kind === 'CONSTRUCTION_EQUIPMENT' ? ['Have the hours of use read from the machine itself.'] : []),
  ...(tenure === 'LEASEHOLD' ? ['Check how many years of the lease are left.'] : []),
  ...(tenure === 'CUSTOMARY' ? ['Ask the local council who has grazing or burial rights.'] : []),
];
