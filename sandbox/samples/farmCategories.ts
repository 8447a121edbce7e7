import type { Row } from './categories';

/** The farm groups in which merchants have categories. */
export const FARM: Row[] = [
  [
    'farm-crops',
    'Crops & Food',
    [
      ['fresh-produce-fruits-vegetables--fruits', 'Fruits'],
      ['fresh-produce-fruits-vegetables--vegetables', 'Vegetables'],
      ['fresh-produce-fruits-vegetables--matooke-and-plantain', 'Matooke & Plantain'],
    ],
  ],
  [
    'farm-seeds',
    'Seeds & Seedlings',
    [
      ['seeds-seedlings--maize-and-cereal-seeds', 'Maize & Cereal Seeds'],
      ['seeds-seedlings--vegetable-seeds', 'Vegetable Seeds'],
    ],
  ],
  [
    'farm-fertilizer',
    'Fertilizer & Manure',
    [
      ['fertilizers--chemical-fertilizers', 'Chemical Fertilizers'],
      ['fertilizers--organic-fertilizers-and-manure', 'Organic Fertilizers & Manure'],
    ],
  ],
  [
    'farm-crop-protection',
    'Crop Chemicals',
    [
      ['pesticides-herbicides--insecticides', 'Insecticides'],
      ['pesticides-herbicides--herbicides', 'Herbicides'],
    ],
  ],
  [
    'farm-feeds',
    'Animal Feeds',
    [
      ['animal-feeds--poultry-feeds', 'Poultry Feeds'],
      ['animal-feeds--pig-feeds', 'Pig Feeds'],
    ],
  ],
  [
    'farm-animal-health',
    'Animal Medicines',
    [
      ['veterinary-supplies--dewormers-and-acaricides', 'Dewormers & Acaricides'],
      ['veterinary-supplies--veterinary-equipment', 'Veterinary Equipment'],
    ],
  ],
  [
    'farm-tools',
    'Farm Tools',
    [
      ['farm-tools--hoes-pangas-and-slashers', 'Hoes, Pangas & Slashers'],
      ['farm-tools--wheelbarrows-and-carts', 'Wheelbarrows & Carts'],
    ],
  ],
  [
    'farm-water',
    'Water & Sprayers',
    [
      ['irrigation-sprayers--knapsack-sprayers', 'Knapsack Sprayers'],
      ['irrigation-sprayers--irrigation-kits-and-pumps', 'Irrigation Kits & Pumps'],
    ],
  ],
  ['farm-machines', 'Farm Machines', [['farm-machinery--maize-mills-and-processing-machines', 'Maize Mills']]],
  [
    'farm-equipment',
    'Farm Equipment',
    [
      ['poultry-equipment--feeders-and-drinkers', 'Feeders & Drinkers'],
      ['beekeeping-and-fish-farming--beehives-and-equipment', 'Beehives & Equipment'],
    ],
  ],
  [
    'farm-storage',
    'Harvest & Storage',
    [
      ['harvest-and-storage--tarpaulins', 'Tarpaulins'],
      ['harvest-and-storage--storage-bags-and-silos', 'Storage Bags & Silos'],
    ],
  ],
];

/** Farm groups that stand in no tree of categories: clients find their goods by the group. */
export const FARM_PRODUCE: Row[] = [
  [
    'farm-animals',
    'Animals',
    [
      ['farm-produce--cattle', 'Cattle'],
      ['farm-produce--goats', 'Goats'],
      ['farm-produce--pigs', 'Pigs'],
    ],
  ],
  [
    'farm-poultry',
    'Chickens & Birds',
    [
      ['farm-produce--chickens', 'Chickens'],
      ['farm-produce--chicks', 'Chicks'],
    ],
  ],
  [
    'farm-fish',
    'Fish',
    [
      ['farm-produce--fresh-fish', 'Fresh Fish'],
      ['farm-produce--fingerlings', 'Fingerlings'],
    ],
  ],
  [
    'farm-meat',
    'Meat',
    [
      ['meat-poultry-fish--beef-and-goat', 'Beef & Goat'],
      ['meat-poultry-fish--chicken', 'Chicken'],
    ],
  ],
  [
    'farm-eggs-milk',
    'Eggs & Milk',
    [
      ['farm-produce--eggs', 'Eggs'],
      ['farm-produce--milk', 'Milk'],
    ],
  ],
];
