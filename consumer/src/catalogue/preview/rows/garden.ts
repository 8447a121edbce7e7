/*
 * Groups three separate root branches, for pets, gardens and farms, into one exported list. Each
 * root is a complete tree with its own id prefix, and no entry refers to another root. A consumer
 * therefore has to walk the whole array, since reading just the first element would yield pets and
 * drop the other two. The roots differ in shape: the farm root holds nothing but groups with
 * leaves, while the other two also have entries without children directly beneath them.
 */
import type { CategoryBranch } from '../CategoryBranch';

/**
 * Root labels can depart from their ids: 'agricultural-supplies' is shown as 'Farm Supplies' and
 * 'pet-animal-supplies' as 'Pets & Animals', so code that matches branches should use the id.
 * Similar goods sit under different parents and stay distinct through their prefixes:
 * 'pet-animal-supplies--poultry-supplies', 'agricultural-supplies--poultry-equipment' and the leaf
 * 'animal-feeds--poultry-feeds' are three entries. Moving a group to another root means changing
 * its id prefix, but its leaves can keep theirs, as they start with the group's own last part. The
 * farm groups are kept in alphabetical order of id; the pet and garden entries are not.
 */
export const GARDEN_CATEGORIES: readonly CategoryBranch[] = [
  {
    id: 'pet-animal-supplies',
    name: 'Pets & Animals',
    categories: [
      {
        id: 'pet-animal-supplies--dog-food-and-supplies',
        categories: ['dog-food-and-supplies--dog-food', 'dog-food-and-supplies--leads-and-collars'],
      },
      {
        id: 'pet-animal-supplies--cat-food-and-supplies',
        categories: ['cat-food-and-supplies--cat-food', 'cat-food-and-supplies--cat-litter'],
      },
      'pet-animal-supplies--bird-supplies',
      'pet-animal-supplies--fish-tanks',
      'pet-animal-supplies--pet-medicines',
      'pet-animal-supplies--kennels-and-cages',
      'pet-animal-supplies--livestock-supplies',
      'pet-animal-supplies--poultry-supplies',
    ],
  },
  {
    id: 'garden-and-outdoor',
    categories: [
      'garden-and-outdoor--gardening-tools',
      'garden-and-outdoor--hoses-and-watering',
      {
        id: 'garden-and-outdoor--plants-and-pots',
        categories: [
          'plants-and-pots--house-plants',
          'plants-and-pots--flower-pots',
          'plants-and-pots--flower-seeds-and-bulbs',
          'plants-and-pots--tree-seedlings',
        ],
      },
      'garden-and-outdoor--lawn-mowers',
      'garden-and-outdoor--grills-and-barbecue',
      'garden-and-outdoor--garden-decor',
      'garden-and-outdoor--tents-and-shade',
    ],
  },
  {
    id: 'agricultural-supplies',
    name: 'Farm Supplies',
    categories: [
      {
        id: 'agricultural-supplies--animal-feeds',
        categories: [
          'animal-feeds--poultry-feeds',
          'animal-feeds--pig-feeds',
          'animal-feeds--cattle-feeds-and-supplements',
          'animal-feeds--fish-feeds',
        ],
      },
      {
        id: 'agricultural-supplies--beekeeping-and-fish-farming',
        categories: [
          'beekeeping-and-fish-farming--beehives-and-equipment',
          'beekeeping-and-fish-farming--fish-farming-equipment',
        ],
      },
      {
        id: 'agricultural-supplies--farm-machinery',
        categories: ['farm-machinery--tractors-implements', 'farm-machinery--maize-mills-and-processing-machines'],
      },
      {
        id: 'agricultural-supplies--farm-tools',
        categories: [
          ['farm-tools--hoes-pangas-and-slashers', 'Hoes, Pangas & Slashers'],
          'farm-tools--wheelbarrows-and-carts',
        ],
      },
      {
        id: 'agricultural-supplies--fertilizers',
        categories: [
          'fertilizers--chemical-fertilizers',
          'fertilizers--organic-fertilizers-and-manure',
          'fertilizers--foliar-feeds',
        ],
      },
      {
        id: 'agricultural-supplies--harvest-and-storage',
        categories: ['harvest-and-storage--tarpaulins', 'harvest-and-storage--storage-bags-and-silos'],
      },
      {
        id: 'agricultural-supplies--irrigation-sprayers',
        name: 'Irrigation & Sprayers',
        categories: ['irrigation-sprayers--knapsack-sprayers', 'irrigation-sprayers--irrigation-kits-and-pumps'],
      },
      {
        id: 'agricultural-supplies--pesticides-herbicides',
        name: 'Pesticides & Herbicides',
        categories: [
          'pesticides-herbicides--insecticides',
          'pesticides-herbicides--herbicides',
          'pesticides-herbicides--fungicides',
        ],
      },
      {
        id: 'agricultural-supplies--poultry-equipment',
        categories: ['poultry-equipment--feeders-and-drinkers', 'poultry-equipment--incubators-and-brooders'],
      },
      {
        id: 'agricultural-supplies--seeds-seedlings',
        name: 'Seeds & Seedlings',
        categories: [
          'seeds-seedlings--maize-and-cereal-seeds',
          'seeds-seedlings--vegetable-seeds',
          'seeds-seedlings--bean-and-legume-seeds',
          'seeds-seedlings--seedlings-and-cuttings',
        ],
      },
      {
        id: 'agricultural-supplies--veterinary-supplies',
        categories: [
          'veterinary-supplies--veterinary-medicines',
          'veterinary-supplies--dewormers-and-acaricides',
          'veterinary-supplies--veterinary-equipment',
        ],
      },
    ],
  },
];
