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

export const checklistFor = (vertical: AssetVertical, { kind = '', tenure = '' }) => [
  ...CHECKLISTS[vertical],
  ...(kind === 'CONSTRUCTION_EQUIPMENT' ? ['Have the hours of use read from the machine itself.'] : []),
  ...(tenure === 'LEASEHOLD' ? ['Check how many years of the lease are left.'] : []),
  ...(tenure === 'CUSTOMARY' ? ['Ask the local council who has grazing or burial rights.'] : []),
];

/** Professionals who can help with a listing: code, what they do, why it helps. */
export const HELP: Record<AssetVertical, [code: string, action: string, reason: string][]> = {
  MOTORS: [
    ['VEHICLE_INSPECTOR', 'Check a vehicle', 'Finds faults that a test drive does not show'],
    ['VEHICLE_VALUER', 'Value a vehicle', 'Tells whether the price is fair'],
    ['VEHICLE_TRANSPORTER', 'Move a vehicle', 'Brings it to you'],
  ],
  PROPERTY: [
    ['LAND_SURVEYOR', 'Open the boundaries', 'Shows what you would really buy'],
    ['PROPERTY_LAWYER', 'Check the papers', 'Finds claims on the property'],
    ['BUILDING_INSPECTOR', 'Check the building', 'Finds damage before you pay'],
    ['PROPERTY_VALUER', 'Value the property', 'Tells whether the price is fair'],
  ],
};
